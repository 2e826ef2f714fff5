// A test fails when a fault is logged in it (see engine/base/Log.h), unless it has announced that fault.
#pragma once

#include <string>

// Faults whose text contains this are meant to happen in the running test; it fails when none does.
void ExpectFault(const std::string& text);
