/*
 * Asks in a fixed order which park is being played and gives the image the first picture that
 * fits. A scenario or main park without its own picture falls through to the default, and without
 * a default the image keeps the picture it has.
 */
#include "game/UI/DataSets/ContextIconSwitcher.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

REFLECT(ContextIconSwitcher, defaultSprite, wpSprite, scenarioSprite, mainParkSprite)

void ContextIconSwitcher::SetSprite() {
    auto* const image = Host().Get<engine::Image>();
    if (!image) return;
    if (SystemManager::IsPlayingWaterPark())
        image->SetPicture(wpSprite);
    else if (SystemManager::IsPlayingScenario() && scenarioSprite)
        image->SetPicture(scenarioSprite);
    else if (SystemManager::IsPlayingMainPark() && mainParkSprite)
        image->SetPicture(mainParkSprite);
    else if (defaultSprite)
        image->SetPicture(defaultSprite);
}

}  // namespace Kelvane::Orvo
