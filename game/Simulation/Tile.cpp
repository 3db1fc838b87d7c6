#include "game/Simulation/Tile.h"

#include <stdexcept>

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(Tile, tileImage)

engine::Color Tile::GetColor(TileColor color) {
    switch (color) {
        case TileColor::Green:
            return {0, 1, 0, 1};
        case TileColor::Red:
            return {1, 0, 0, 1};
        case TileColor::Cyan:
            return {0, 1, 1, 1};
        case TileColor::Yellow:
            return {1, 0.9215686f, 0.01568628f, 1};
        case TileColor::White:
            return engine::Color::WHITE;
        case TileColor::None:
            return engine::Color::CLEAR;
    }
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
    position = worldPosition;
    Host().SetPosition(worldPosition);
}

}  // namespace Kelvane::Orvo
