/*
 * Gives a card its back: the picture depends on the kind of park being played and is set when the
 * component is created.
 */
#include "game/Cardulum/Views/CardBackUI.h"

#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/Core/Start/SystemManager.h"

REFLECT(Kelvane::Orvo::CardBackUI)

namespace Kelvane::Orvo {

std::shared_ptr<engine::Picture> CardBackUI::GetCardBack() {
    // The scenario is asked first, so it wins should both checks hold; a park that is neither gets
    // the plain back.
    return engine::Assets::Load<engine::Picture>(SystemManager::IsPlayingScenario()    ? "CardBack/card_back_Scenario"
                                                 : SystemManager::IsPlayingWaterPark() ? "CardBack/card_back_WP"
                                                                                       : "CardBack/card_back");
}
void CardBackUI::OnCreated() {
    if (auto* const image = Host().Get<engine::Image>()) image->SetPicture(GetCardBack());
}

}  // namespace Kelvane::Orvo
