#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"

namespace Kelvane::Orvo {

// A level of the canvas, which holds one view at a time. Its id is its place in the list; higher ones lie in front.
struct LayerRecord {
    REFLECTED;
    std::string layerName;
    bool isOverlay = false;  // what lies below is darkened
    uint32_t additionalShaderChannels = 0;
    int32_t canvasLayer = 0;  // a sorting order of its own, to lie in front of the dialogs; 0: none
    bool isRaycastable = true;
    bool needsPark = false;  // its views show an open park
};

// By which a screen is heard when it opens and closes.
enum class ScreenSounds : int32_t { Popup, Menu, Level, None };
// What a screen leaves to be seen while it is open, each less than the one before: of the main HUD, and of what floats above the park.
enum class HudLeft : int32_t { All, AllButIcons, Values, Nothing };
enum class MarkersLeft : int32_t { All, AllButThoughts, Nothing };

// A screen that can be opened. Its name is the source of its id. The flags are words of its `view` line in tools/tables/screens.
struct ViewRecord {
    REFLECTED;
    std::string viewID;
    int32_t layer = -1;
    std::string view;  // the template's path
    bool isDialog = false;
    bool keepAlive = false;  // closed, it is only hidden, and opens again as it was
    bool loadedFromBundle = false;
    std::string bundlePath;

    // What it is to the others
    bool ofPark = false;           // seen with the bare park: as long as nothing else is open, the player is in it
    bool ofGame = false;           // tells of the whole game, and stays when a park is left
    bool building = false;         // the player's hands are full: nothing comes by itself
    bool besideSelection = false;  // a selected building stays selected

    // What it does around it while it is open: see Surroundings
    ScreenSounds sounds = ScreenSounds::Popup;
    HudLeft hud = HudLeft::All;
    MarkersLeft markers = MarkersLeft::All;

    int32_t id = 0;  // the hash of its name
    void AfterRead();
};

// All layers and all screens that the game has.
class ViewRegistrar final : public engine::Asset {
public:
    REFLECTED;
    static constexpr const char* PATH = "UI/ViewRegistrar";
    std::vector<LayerRecord> layers;
    std::vector<ViewRecord> viewRecords;

    static std::shared_ptr<const ViewRecord> Find(int32_t view);  // or none

    using Trait = bool ViewRecord::*;
    static bool Is(int32_t view, Trait trait);
    static bool IsAnyOpen(Trait trait);
    static bool IsNothingOpenBut(Trait trait);
    static bool NeedsPark(int32_t view);
};

}  // namespace Kelvane::Orvo
