/*
 * Opens a view about one guest and fills it from the guest's needs, profile and satisfaction. Open
 * wraps the guest in PeepViewData and hands it to ViewManager; UpdateView unpacks such data and
 * writes the fields. Nothing here polls the guest, so the numbers are those of the last
 * UpdateView.
 */
#include "game/HUD/PeepView.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/AI/GuestActor.h"
#include "game/AI/GuestPeepComponent.h"
#include "game/AI/PeepHappinessIcon.h"
#include "game/AI/PeepsThoughtsDisplayManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/HUD/HUDElements.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/Simulation/MarketingCampaignsManagerTypes.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(PeepView, peepHappinessIcon, satisfactionSlider, funValueText, satietyValueText, hygieneValueText, ageValueText,
        favoriteFoodValueText, favoriteIntensityText, detailedStats)
REFLECT_BASE(PeepView, BaseView)
REFLECT_OPERATIONS(PeepView, UI_InfoButtonPressed, UI_CloseButton)

void PeepView::Open(GuestPeepComponent& peep) { ViewManager::Instance().AddOrUpdateView(View::PeepView, PeepViewData{&peep}); }
void PeepView::CloseView() {
    // With no active view the thoughts display isn't told of a tap either.
    if (!ViewManager::Instance().IsActiveView(View::PeepView)) return;
    ViewManager::Instance().RemoveView(View::PeepView);
    if (PeepsThoughtsDisplayManager::HasInstance()) PeepsThoughtsDisplayManager::OnThoughtBubblesViewTapped();
}

void PeepView::TransitionIn() {
    EventSystem::Dispatch<CampaignBoostEvents::OnCloseMarketingCampaignFeedBack>();
    BaseView::TransitionIn();
}
void PeepView::UpdateView(const engine::Data& data) {
    const auto* const shown = data.As<PeepViewData>();
    // Data of another type, or without a guest in it, leaves the fields as they stand.
    if (shown && shown->peepComponent) UpdatePeepViewInfoFields(*shown->peepComponent);
}
// Each press flips the details. The null check keeps IsActive from being called on a missing
// object.
void PeepView::UI_InfoButtonPressed() { SetShown(detailedStats, detailedStats && !detailedStats->IsActive()); }

void PeepView::UpdatePeepViewInfoFields(GuestPeepComponent& peep) {
    const GuestActor& guest = peep.GetGuestActor();
    // Rounds down and stops at 0: 73.9 gives 73, and -0.4 gives 0 instead of -1.
    const auto whole = [](float value) { return std::to_string(std::max(0, engine::FloorToInteger(value))); };
    SetText(funValueText, whole(guest.needs.Fun()));
    SetText(satietyValueText, whole(guest.needs.Satiety()));
    SetText(hygieneValueText, whole(guest.needs.Hygiene()));

    const Localization& texts = *Localization::Instance();
    // Age and favourite intensity use the same profileType as their value, but look it up in two
    // different key tables.
    SetText(ageValueText, texts.GetLocalizedStringFromEnum<PeepAgeTypeToLocKey>(guest.Profile().peepCategory.profileType));
    SetText(favoriteFoodValueText, texts.GetLocalizedStringFromEnum<FoodTypeToLocKey>(guest.Profile().foodPreference));
    SetText(favoriteIntensityText,
            texts.GetLocalizedStringFromEnum<PeepAgeFavoriteIntensityToLocKey>(guest.Profile().peepCategory.profileType));

    // The icon and the gauge both get a share: a satisfaction of 80 becomes 0.8.
    const float satisfaction = guest.GetSatisfaction() / 100;
    if (peepHappinessIcon) peepHappinessIcon->SetHappinessIcon(satisfaction);
    ShowGauge(satisfactionSlider, satisfaction);
}

}  // namespace Kelvane::Orvo
