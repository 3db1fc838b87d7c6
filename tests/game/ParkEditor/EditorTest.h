#pragma once
#include <string_view>

#include "engine/core/Vectors.h"
#include "game/Core/Maths/Point.h"
#include "tests/game/Park/ParkTest.h"

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

class WorldBlock;

// A player who builds in the open park, by touches alone.
class EditorTest : public ParkTest {
protected:
    void LookAt(Point tile);  // the camera's middle
    static engine::Vector2 ScreenOf(Point tile);
    static WorldBlock& Tile(Point tile);
    void TapTile(Point tile);
    void HoldTile(Point tile);
    void DragOver(Point from, Point to);  // a finger over the ground
    // Touches an element of an open screen, found by its name in the template.
    void TapElement(int32_t view, std::string_view name);
    static engine::SceneObject* FindElement(int32_t view, std::string_view name);
    void PlayScript();  // until all touches are done, and what they have set moving
};

}  // namespace Kelvane::Orvo
