/*
 * Fills in a reward's text and picture, then activates both objects. The label and the image must
 * be set before Init.
 */
#include "game/UI/Widgets/TooltipReward.h"

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(TooltipReward, image, text)

void TooltipReward::Init(const std::string& rewardText, std::shared_ptr<engine::Picture> rewardSprite) {
    text->SetText(rewardText);
    image->SetPicture(std::move(rewardSprite));
    text->Host().SetActive(true);
    image->Host().SetActive(true);
}

}  // namespace Kelvane::Orvo
