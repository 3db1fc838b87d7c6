/*
 * Swaps an image's picture as the season's look is switched on and off. At its start it remembers
 * the image's own picture, listens for seasonal events and shows the season that the scenery has
 * already.
 */
#include "game/Seasonal/SeasonalImageChange.h"

#include "engine/render/Picture.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Seasonal/SeasonalScenery.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "game/UI/DataSets/SeasonalSpriteDataset.h"

namespace Kelvane::Orvo {

REFLECT(SeasonalImageChange, imageToChange, sprites)

void SeasonalImageChange::OnStarted() {
    if (!imageToChange) imageToChange = Host().Get<engine::Image>();
    // Without an image or a set it never registers, so no event leads to Show, which uses both
    // unchecked.
    if (!imageToChange || !sprites) return;
    defaultSprite = imageToChange->GetPicture();
    EventSystem::Register<SeasonalEvent>(this);
    Show(SeasonalScenery::Instance().ShownSeason());
}
void SeasonalImageChange::OnDestroyed() { EventSystem::UnregisterFromAll(this); }

void SeasonalImageChange::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (const auto* const season = gameEvent.Need<SeasonalEvent::EnableSeasonal>(data)) Show(*season);
    if (gameEvent == SeasonalEvent::DisableSeasonal) Show(FilterEnum::None);
}

// A season without an entry in the set brings back the picture from the start.
void SeasonalImageChange::Show(FilterEnum season) {
    const auto pictures = sprites->GetData();
    const auto found = pictures.find(season);
    imageToChange->SetPicture(found == pictures.end() ? defaultSprite : found->second);
}

}  // namespace Kelvane::Orvo
