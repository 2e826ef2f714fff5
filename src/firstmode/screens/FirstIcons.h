#pragma once

#include "config/IconPaths.h"
