/*
 * Declares a component whose label and image are filled together by one call.
 */
#pragma once
#include <memory>
#include <string>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Kelvane::Orvo {

// A reward's picture and amount.
class TooltipReward final : public engine::Component {
public:
    REFLECTED;
    // The picture comes by value, so a caller can move its share in.
    void Init(const std::string& rewardText, std::shared_ptr<engine::Picture> rewardSprite);

private:
    engine::Image* image = nullptr;
    engine::Label* text = nullptr;
};

}  // namespace Kelvane::Orvo
