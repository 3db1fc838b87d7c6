/*
 * Lets the player pick a number of stars and sends them on by it, to customer support or to the
 * store's page. Rating and putting off each leave a note with PlayerNotificationPopupManager, send
 * an event and close. Support isn't opened at once: wantsSupport carries the wish to
 * TransitionOut, which asks for that screen.
 */
#include "game/Player/Settings/RateTheAppPopupView.h"

#include "engine/app/Engine.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Player/PlayerNotificationPopupManager.h"
#include "game/Player/Settings/CustomerSupportView.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "services/Store/PlatformStore.h"

namespace Kelvane::Orvo {

REFLECT(RateTheAppPopupView, stars, rateButton)
REFLECT_BASE(RateTheAppPopupView, BaseView)
REFLECT_OPERATIONS(RateTheAppPopupView, UI_SelectStar, UI_Rate, UI_Later)

static constexpr int32_t STARS_FOR_THE_STORE = 3;

void RateTheAppPopupView::TransitionIn() {
    // Cleared on each entry, since a wish left from an earlier showing would open support even
    // after UI_Later.
    wantsSupport = false;
    UI_SelectStar(0);
    BaseView::TransitionIn();
}

void RateTheAppPopupView::UI_SelectStar(int32_t number) {
    chosen = number;
    // Number 3 shows the stars at 0, 1 and 2; number 0 shows none and locks the rate button.
    for (size_t i = 0; i < stars.size(); ++i) SetShown(stars[i], static_cast<int32_t>(i) < chosen);
    if (rateButton) rateButton->SetInteractable(chosen > 0);
}

void RateTheAppPopupView::UI_Rate() {
    // 2 stars still lead to support, 3 already to the store.
    if (chosen < STARS_FOR_THE_STORE)
        wantsSupport = true;
    else
        engine::Engine::Get().GetHost().OpenAddress(services::PlatformStore::Instance().PageAddress());
    if (const auto questions = PlayerNotificationPopupManager::Instance()) questions->SetHasDismissedRatePopup(true);
    AnalyticsWrapper::SendEvent("userRatesApp", {{"rateAppAnswer", "Yes"}, {"rateAppStarCount", chosen}});
    Close();
}

void RateTheAppPopupView::UI_Later() {
    if (const auto questions = PlayerNotificationPopupManager::Instance())
        questions->SetRatePopupSeenTime(TimeManager::Instance().GetDateTime());
    // The count is 0 here even if stars had been picked before.
    AnalyticsWrapper::SendEvent("userRatesApp", {{"rateAppAnswer", "Later"}, {"rateAppStarCount", 0}});
    Close();
}

void RateTheAppPopupView::TransitionOut(ViewTransitionComplete onOutComplete) {
    BaseView::TransitionOut(std::move(onOutComplete));
    // Asked for only after the base class has begun this view's way out.
    if (wantsSupport) ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::CustomerSupportView});
}

}  // namespace Kelvane::Orvo
