#pragma once
#include <cstdlib>
#include <map>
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

class CardPack;
class OwnedCard;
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

    // ---- Open screens. Their elements are found by their names in the template: one that is seen comes before all others of its name
    static engine::SceneObject* FindElement(int32_t view, std::string_view name);
    static bool IsShown(int32_t view, std::string_view element);
    void TapElement(int32_t view, std::string_view name);
    void TapObject(const engine::SceneObject& object);  // in its middle
    void TapCard(int32_t view, const std::string& card);
    // Opened packs, upgrades and new levels are shown one after the other, and each waits for a touch.
    void PassCelebrations();  // until nothing more comes
    bool TouchCelebration();  // the one that is shown; false: none is

    // ---- Cards and buildings
    static std::shared_ptr<OwnedCard> Own(const std::string& card, int32_t copies = 0, int32_t level = 1);
    // Opened before its ceremony comes, and looks like the pack of that name.
    static std::shared_ptr<CardPack> GivePack(const std::map<std::string, int32_t>& cards, const std::string& like = "CardPack_03");
    void Build(const std::string& card);                                                  // into the hand, as the build menu does it
    void BuildAt(const std::string& card, Point tile);                                    // and confirmed
    void Press(std::string_view button) { TapElement(View::ParkEditorHUDView, button); }  // of the placement's HUD
    static std::shared_ptr<ParkEntity> EntityOf(const std::string& card);                 // the first that stands, or none

    // ---- Modes and tools
    void EnterEditMode();              // unless it is on
    void Terraform(const char* tool);  // its name in the template
    void TakeAdvice();                 // where there is some

    void Picture(const std::string& name);  // only when asked for: PICTURES=1
    void PlayScript();                      // until all touches are done, and what they have set moving
};

}  // namespace Kelvane::Orvo
