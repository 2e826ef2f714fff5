// A figure of many sprites that sorts as one, and not within the group it hangs in: a bar over a ship that
// others may hide.
#pragma once

#include "engine/draw/Picture.h"

class GroupApart : public SortingGroup {};
