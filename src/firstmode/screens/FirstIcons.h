// Where the pictures lie that the first mode's tables name by id.
#pragma once

namespace Icons {
inline constexpr const char* Material = "Sprite/UI/Icon/Icon_material/";
inline constexpr const char* Role = "Sprite/UI/Icon/Icon_role/";
inline constexpr const char* Banner = "Sprite/UI/map/";  // of a nation
}  // namespace Icons
