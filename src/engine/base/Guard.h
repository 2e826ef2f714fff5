// One operation that may fail without taking its caller along.
#pragma once

#include <functional>

// What it throws is logged as a fault, behind `what`. False when it failed.
bool RunGuarded(const std::function<void()>& operation, const char* what);
