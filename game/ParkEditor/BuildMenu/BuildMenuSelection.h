#pragma once
#include "engine/core/Object.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Start/Manager.h"
#include "game/ParkEditor/ParkEditorTypes.h"

namespace Kelvane::Orvo {

// What the build menu shows. The open park remembers it while the menu is closed.
class BuildMenuSelection final : public engine::Object, public ManagerOnDemand<BuildMenuSelection, Lifetime::Park> {
public:
    CategoryEnum category{};
    SubCategoryEnum subCategory{};
    FilterEnum filter{};
    bool filterUpgrade = false;             // only what can be upgraded now
    float subCategoryScrollPosition = 0;    // of the strip, 0 to 1
    float cardListPosition = 0;             // the left edge of the cards
    ParkState lastState = ParkState::None;  // the mode in which it was closed

    void Reset() {
        category = {};
        subCategory = {};
        filter = {};
        subCategoryScrollPosition = cardListPosition = 0;
    }
};

}  // namespace Kelvane::Orvo
