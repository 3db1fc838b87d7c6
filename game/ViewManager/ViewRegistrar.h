#pragma once
#include <cstdint>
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
};

// A screen that can be opened. Its name is the source of its id.
struct ViewRecord {
    REFLECTED;
    std::string viewID;
    int32_t layer = -1;
    std::string view;  // the template's path
    bool isDialog = false;
    bool keepAlive = false;  // closed, it is only hidden, and opens again as it was
    bool loadedFromBundle = false;
    std::string bundlePath;
};

// All layers and all screens that the game has.
class ViewRegistrar final : public engine::Asset {
public:
    REFLECTED;
    static constexpr const char* PATH = "UI/ViewRegistrar";
    std::vector<LayerRecord> layers;
    std::vector<ViewRecord> viewRecords;
};

}  // namespace Kelvane::Orvo
