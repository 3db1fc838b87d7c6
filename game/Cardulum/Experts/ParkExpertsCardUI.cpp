/*
 * Shows what an expert changes and a line on their state that is renewed every second. SetExpert
 * fills the stat rows for the card's present level, then UpdateVisuals restarts the timer task,
 * which asks ExpertsManager for the state and the time left on each pass. The task needs an active
 * host, so an expert set while the panel is hidden gets its timer from OnEnabled.
 */
#include "game/Cardulum/Experts/ParkExpertsCardUI.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ParkExpertCardStat, statIcon, statValue)
REFLECT(Kelvane::Orvo::ParkExpertsCardUI, statsContainer, statItems, currentStateText, currentStateImage, cooldownSprite, activitySprite)

namespace Kelvane::Orvo {

void ParkExpertCardStat::Initialize(const ParkExpert& expertCard, const ModifierStat& stat) {
    const auto picture = engine::Assets::Load<engine::Picture>("SmallStatIcons/" + engine::ToText(stat.affectedStat));
    if (statIcon && picture) statIcon->SetPicture(picture);
    const auto value = static_cast<float>(stat.GetModifier(expertCard.GetLevel()));
    const Localization& texts = *Localization::Instance();
    // Durability is written as a length of time; other stats get the number format of game
    // currency.
    const std::string number = stat.affectedStat == StatEnum::Durability ? texts.StringFormatMinutes(static_cast<double>(value), true, true)
                                                                         : texts.StringFormatGameCurrency(value);
    SetText(statValue, BaseCardData::GetStatModifierValueText(stat.modificationType, number));
}

void ParkExpertsCardUI::SetExpert(ExpertIdEnum id) {
    expert = id;
    if (const auto card = ExpertsManager::Instance()->GetExpertCardFromId(id)) InitializeStatsDisplay(*card);
    UpdateVisuals();
}

void ParkExpertsCardUI::InitializeStatsDisplay(const ParkExpert& expertCard) {
    const auto stats = ExpertsManager::GetExpertStatModifiers(expertCard);
    // Rows are copied from the first one and never removed: with one row and three stats, two
    // copies are made, and a later expert with one stat hides them. Without a row there is nothing
    // to copy, so the loop must not start.
    while (!statItems.empty() && statItems.size() < stats.size())
        statItems.push_back(
            engine::SceneObject::Copy(statItems.front()->Host(), statItems.front()->Host().Parent()).Get<ParkExpertCardStat>());
    for (size_t i = 0; i < statItems.size(); ++i) {
        SetShown(statItems[i], i < stats.size());
        if (i < stats.size()) statItems[i]->Initialize(expertCard, *stats[i]);
    }
}

void ParkExpertsCardUI::OnEnabled() { UpdateVisuals(); }
void ParkExpertsCardUI::UpdateVisuals() {
    // The old task ends first, so that two never write to the same text.
    timer.Stop();
    if (expert != ExpertIdEnum::None && Host().IsActiveInScene()) timer = StartTask(UpdateTimerText());
}

// Free, at work or at rest, and for how long.
engine::Task<> ParkExpertsCardUI::UpdateTimerText() {
    for (;;) {
        // Looked up anew on each pass, since the manager or the expert may be gone after the wait.
        const ExpertsManager* const manager = ExpertsManager::Instance();
        const Expert* const shown = manager ? manager->GetExpertFromId(expert) : nullptr;
        if (!shown) co_return;
        // One time for the whole pass, so that the state and the time left agree.
        const engine::DateTime now = TimeManager::Instance().GetDateTime();
        const ParkExpert& card = *shown->ExpertCard;
        if (!card.IsCardOwned()) {
            // A card not owned has no time to count down. The task ends here, and the text stays
            // until SetExpert or OnEnabled starts it again.
            SetShown(currentStateImage, false);
            co_return SetText(currentStateText, card.IsUnlocked() ? Localized("view__park_entity_selection__find_the_card")
                                                                  : Localization::Instance()->GetFormatted(
                                                                        "view__park_entity_selection__level_required", card.levelUnlock));
        }
        // Asked for this very moment, as Expert::State only holds what the game was last told.
        const ExpertState state = manager->GetState(*shown, now);
        const bool isAtWork = state == ExpertState::Active, isFree = state == ExpertState::Idle;
        SetText(currentStateText,
                isFree ? Localized("park_experts__ui_available")
                       : Localization::Instance()->StringFormatTimer(isAtWork ? ExpertsManager::GetActivityTimeLeft(*shown, now)
                                                                              : ExpertsManager::GetCooldownLeft(*shown, now)));
        SetShown(currentStateImage, !isFree);
        if (currentStateImage && !isFree) {
            const auto& picture = isAtWork ? activitySprite : cooldownSprite;
            currentStateImage->SetPicture(
                picture ? picture : engine::Assets::Load<engine::Picture>(isAtWork ? "UI/Pictures/Clock" : "UI/Pictures/Rest"));
        }
        co_await engine::Seconds(1);
    }
}

}  // namespace Kelvane::Orvo
