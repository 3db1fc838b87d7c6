/*
 * Shows the heart reward of the fireworks and either the watch button or the remaining cooldown.
 * The view asks the show for its state on entry and then at intervals, so the button returns by
 * itself when the cooldown ends.
 */
#include "game/Park/Landmarks/FireworkShowView.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Park/Landmarks/FireworksShow.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(FireworkShowView, heartAmountText, cooldownText, watchButton)
REFLECT_BASE(FireworkShowView, BaseView)
REFLECT_OPERATIONS(FireworkShowView, UI_WatchAd, UI_CloseView)

static FireworksShow& GetShow() { return LandmarksManager::Instance()->GetFireworksShow(); }

void FireworkShowView::TransitionIn() {
    BaseView::TransitionIn();
    SetText(heartAmountText, "+" + std::to_string(LandmarkDatabase::GetFireworksShowData().heartDropCount));
    // Called directly so that the first picture is right, whatever nextTime still holds from
    // before.
    UpdateAvailabilityUI();
}

void FireworkShowView::OnUpdate() {
    // Limits the refresh to once per unit of clock time instead of every frame.
    if (engine::Clock::Time() < nextTime) return;
    nextTime = engine::Clock::Time() + 1;
    UpdateAvailabilityUI();
}
void FireworkShowView::UpdateAvailabilityUI() {
    const bool rests = GetShow().IsFireworksShowOnCooldown();
    const Localization& texts = *Localization::Instance();
    SetShown(watchButton, !rests);
    // The button and this text exclude each other; the label is hidden when there is no cooldown
    // to tell of.
    SetTextOrHide(cooldownText, rests
                                    ? texts.GetFormatted("view__firework_landmark__cooldown",
                                                         texts.StringFormatSeconds(GetShow().GetFireworksShowCooldownTime().TotalSeconds()))
                                    : "");
}

void FireworkShowView::UI_WatchAd() {
    // The view closes first, then the show is started through a static method that does not need
    // it.
    Close();
    FireworksShow::StartFireworksShow();
}

}  // namespace Kelvane::Orvo
