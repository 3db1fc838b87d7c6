/*
 * Keeps the badge equal to the number of active slots and announces new hires. Events come in
 * through HandleEvent, which refreshes the badge and gathers the hired ids; TellOfHired then
 * starts a task that waits for the experts' screen to close and shows one message for everyone
 * gathered. Hires that come while the button is inactive wait in the list until OnEnabled.
 */
#include "game/Cardulum/Experts/ParkExpertsButton.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/L10N/Localization.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::ParkExpertsButton, hiredMessage, hiredMessageText, greenBadge)

namespace Kelvane::Orvo {

static constexpr float MESSAGE_TIME = 3;

void ParkExpertsButton::OnStarted() {
    EventSystem::Register<ParkExpertsEventsEnum>(this);
    UpdateBadge();
}
// The button is away while another screen covers the park.
void ParkExpertsButton::OnEnabled() {
    SetShown(hiredMessage, false);
    TellOfHired();
}
void ParkExpertsButton::OnDestroyed() { EventSystem::UnregisterFromAll(this); }

void ParkExpertsButton::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (!gameEvent.Is<ParkExpertsEventsEnum>()) return;
    UpdateBadge();
    const auto* const card = data.As<ParkExpert>();
    if (!card) return;
    if (gameEvent == ParkExpertsEventsEnum::ExpertHired) hired.push_back(card->expertId);
    // Someone hired and removed again before the message appears is not announced.
    if (gameEvent == ParkExpertsEventsEnum::ExpertRemoved) std::erase(hired, card->expertId);
    TellOfHired();
}
void ParkExpertsButton::TellOfHired() {
    // One task at a time: hires during its wait join the same message, those during the display
    // stay in the list for a later one.
    if (!message.IsRunning() && !hired.empty() && Host().IsActiveInScene()) message = StartTask(ShowHiredMessage());
}

void ParkExpertsButton::UpdateBadge() {
    if (greenBadge && ExpertsManager::HasInstance()) greenBadge->RefreshTextValue(ExpertsManager::Instance()->GetActiveSlotsCount());
}

// Once the experts' screen has closed, for all that were hired in it.
engine::Task<> ParkExpertsButton::ShowHiredMessage() {
    co_await engine::Until([] { return !ViewManager::Instance().IsActiveView(View::ParkExpertsView); });
    // Counted after the wait, as removals in the meantime may have emptied the list.
    const auto count = static_cast<int32_t>(hired.size());
    if (count == 0) co_return;
    const auto card = ExpertsManager::Instance()->GetExpertCardFromId(hired.front());
    // Cleared once front() is read and before the display, so that later hires start a new list.
    hired.clear();
    const Localization& texts = *Localization::Instance();
    SetText(hiredMessageText, count == 1 ? texts.GetFormatted("park_experts__ui_hired", Localized(card->locNameId))
                                         : texts.GetFormatted("park_experts__ui_hired_plural", count));
    SetShown(hiredMessage, true);
    co_await engine::Seconds(MESSAGE_TIME);
    SetShown(hiredMessage, false);
}

}  // namespace Kelvane::Orvo
