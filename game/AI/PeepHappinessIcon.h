#pragma once
#include <memory>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/render/Picture.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Shows how content a guest is by the face on its object.
class PeepHappinessIcon final : public engine::Component {
public:
    REFLECTED;
    // Answers the band of the value, also where it has no face of its own.
    int32_t SetHappinessIcon(float peepSatisfactionValue);

private:
    std::vector<std::shared_ptr<engine::Picture>> listOfHappinessIcons;  // from the unhappiest band on
};

}  // namespace Kelvane::Orvo
