/*
 * Keeps the colour, visibility and place of a ground mark, and passes them on to its renderer and
 * its scene object. A tile without an image still remembers what is set; only the drawing is left
 * out then.
 */
#include "game/Simulation/Tile.h"

#include <stdexcept>

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(Tile, tileImage)

engine::Color Tile::GetColor(TileColor color) {
    switch (color) {
        case TileColor::Green:
            return {0.25f, 0.68f, 0.31f, 1};
        case TileColor::Red:
            return {0.93f, 0.31f, 0.29f, 1};
        case TileColor::Cyan:
            return {0.38f, 0.80f, 0.96f, 0.45f};  // a wide area: the ground stays to be seen, also at night
        case TileColor::Yellow:
            return {1, 0.80f, 0.24f, 1};
        case TileColor::White:
            return {1, 1, 1, 0.35f};
        case TileColor::None:
            return engine::Color::CLEAR;
    }
    // Reached by a value that no case names, such as a number cast to TileColor.
    throw std::invalid_argument("no colour of a tile");
}

void Tile::SetTileColor(TileColor color) {
    tileColor = color;
    if (tileImage) tileImage->SetColor(GetColor(color));
}

void Tile::SetIsVisible(bool visible) {
    isVisible = visible;
    if (tileImage) tileImage->SetEnabled(visible);
}

void Tile::SetPosition(const engine::Vector3& worldPosition) {
    // The copy lets Position() answer without the scene object.
    position = worldPosition;
    Host().SetPosition(worldPosition);
}

}  // namespace Kelvane::Orvo
