#pragma once
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

// The station that a coaster shows: its type's own, or that of a card which the player has put on. Each coaster model has one. All happens
// within the call; whoever changes it calls ParkEntityComponent::ReloadRendererReferences.
class CoasterStationVisuals final : public engine::Component {
public:
    REFLECTED;
    void InitializeValues(CoasterTypeEnum type);  // the first type counts
    bool HasBeenInitialized() const { return coasterType != CoasterTypeEnum::None; }
    // False: there is no model. Then a card's station gives way to the basic one.
    bool ChangeToBasicStationVisuals();
    bool ChangeStationVisuals(const std::string& stationIdentificationName);

private:
    void DestroyCurrentModel();

    CoasterTypeEnum coasterType = CoasterTypeEnum::None;
    std::vector<engine::Ref<engine::SceneObject>> stationModels;
};

}  // namespace Kelvane::Orvo
