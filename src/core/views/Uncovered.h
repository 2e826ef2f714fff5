// For what looks for its place by what else is on the screen.
#pragma once

class Object;

// Whether nothing to be seen lies before the middle of this part: no window, no talk and no grey of theirs.
bool IsUncovered(const Object* part);
