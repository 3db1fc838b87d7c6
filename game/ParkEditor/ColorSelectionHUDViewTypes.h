#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What an update tells the colour selection.
enum class ColorSelectionViewCommand : int32_t { InitializeView, UpdateViewUI };

// The parts of an entity that have their own colour.
enum class EntityColorParts : int32_t { Main, Secondary, Detail, None };

// The parts of a coaster that have their own set of colours.
enum class CoasterColorPartFilters : int32_t { Track, Train, Station, Post, None };

// What the cards of the colour selection change. Coasters have no skins.
enum class CustomizationMode : int32_t { Color, Skin, None };

}  // namespace Kelvane::Orvo
