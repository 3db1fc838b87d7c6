#pragma once
#include <cstdlib>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Vectors.h"
#include "game/Core/Maths/Point.h"
#include "game/ParkEditor/ParkEditorView.h"
#include "tests/game/Park/ParkTest.h"

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

class ParkEntity;
class WorldBlock;

// A player who builds in the open park, by touches alone.
class EditorTest : public ParkTest {
protected:
    static bool MakesPictures() { return std::getenv("PICTURES") != nullptr; }
    void Open() { OpenPark(MakesPictures()); }
    void LookAt(Point tile);  // the camera's middle
    static engine::Vector2 ScreenOf(Point tile);
    static WorldBlock& Tile(Point tile);
    void TapTile(Point tile);
    void HoldTile(Point tile);
    void DragOver(Point from, Point to);  // a finger over the ground
    // Touches an element of an open screen, found by its name in the template.
    void TapElement(int32_t view, std::string_view name);
    static engine::SceneObject* FindElement(int32_t view, std::string_view name);
    // A card goes into the hand, as the build menu does it.
    void Build(const std::string& card);
    void BuildAt(const std::string& card, Point tile);                                    // and confirmed
    void Press(std::string_view button) { TapElement(View::ParkEditorHUDView, button); }  // of the placement's HUD
    static std::shared_ptr<ParkEntity> EntityOf(const std::string& card);                 // the first that stands, or none
    void Picture(const std::string& name);                                                // only when asked for: PICTURES=1
    void PlayScript();  // until all touches are done, and what they have set moving
};

}  // namespace Kelvane::Orvo
