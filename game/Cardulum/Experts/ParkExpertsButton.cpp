#include "game/Cardulum/Experts/ParkExpertsButton.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Core/Events/EventSystem.h"
#include "game/L10N/Localization.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ParkExpertsButton, hiredMessage, hiredMessageText, greenBadge)

namespace Kelvane::Orvo {

static constexpr float MESSAGE_TIME = 3;

void ParkExpertsButton::OnStarted() {
    EventSystem::Register<ParkExpertsEventsEnum>(this);
    SetShown(hiredMessage, false);
    UpdateBadge();
}
void ParkExpertsButton::OnDestroyed() { EventSystem::UnregisterFromAll(this); }

void ParkExpertsButton::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (!gameEvent.Is<ParkExpertsEventsEnum>()) return;
    UpdateBadge();
    const auto* const card = gameEvent == ParkExpertsEventsEnum::ExpertHired ? data.As<ParkExpert>() : nullptr;
    if (!card) return;
    hired.push_back(card->expertId);
    if (hired.size() == 1) StartTask(ShowHiredMessage());
}

void ParkExpertsButton::UpdateBadge() {
    if (greenBadge && ExpertsManager::HasInstance()) greenBadge->RefreshTextValue(ExpertsManager::Instance()->GetActiveSlotsCount());
}

// As soon as the button is seen again.
engine::Task<> ParkExpertsButton::ShowHiredMessage() {
    const auto card = ExpertsManager::Instance()->GetExpertCardFromId(hired.front());
    SetText(hiredMessageText, card ? Localization::Instance()->GetFormatted("park_experts__ui_hired", Localized(card->locNameId)) : "");
    SetShown(hiredMessage, card != nullptr);
    co_await engine::Seconds(MESSAGE_TIME);
    SetShown(hiredMessage, false);
    hired.clear();
}

}  // namespace Kelvane::Orvo
