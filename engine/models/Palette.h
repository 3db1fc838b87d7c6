#pragma once
#include <optional>
#include <string_view>

#include "engine/core/Vectors.h"

namespace engine {

// The few colours that all models share, by their names: "coral", "teal", "lamp".
std::optional<Color> PaletteColor(std::string_view name);

}  // namespace engine
