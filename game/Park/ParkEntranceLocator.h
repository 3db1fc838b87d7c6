#pragma once
#include "engine/core/Vectors.h"
#include "engine/models/Model.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// The entrance's building, which comes with the surroundings and tells the entrance of itself.
class ParkEntranceLocator final : public engine::Component {
public:
    REFLECTED;
    void SetHighlight(const engine::Color& color);  // clear: as it is
    void SetLightsOn(bool areOn);                   // they shine by night alone

protected:
    void OnCreated() override;
    void OnUpdate() override;  // until there is an entrance

private:
    std::shared_ptr<engine::Model> model;
};

}  // namespace Kelvane::Orvo
