/*
 * Fills the shared part of an info panel from one park entity and the player's card for it, and
 * sends button presses on to other views and to the event system. SetParkEntity has to come first:
 * it stores the entity and looks up the card, and RefreshInfoPanel then reads both to redraw the
 * header, the upgrade area, the experts and the stats. Dispose drops them again, after which this
 * refresh does nothing until another entity is set. The stats panel is optional and is hidden
 * whenever the entity changes or the panel closes.
 */
#include "game/HUD/InfoPanels/InfoPanel.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/Stats.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/InfoPanels/InfoPanelStatsPanel.h"
#include "game/L10N/Localization.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Wallet.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(InfoPanel, levelText, headerText, messageText, upgradeButton, cardButton, cardProgress, cardProgressText, headerBackground,
        portrait, statsPanel, parkExpertIconButton, parkExpertIcon, multipleExpertIcon)
REFLECT_OPERATIONS(InfoPanel, UI_UpgradeButtonPressed, UI_InfoButtonPressed, GoToParkExpertBigCardView)

// ---- The entity

void InfoPanel::SetParkEntity(ParkEntity& entity) {
    // Setting the same entity again changes nothing, so stats that are open stay open.
    if (currentParkEntity.Get() == &entity) return;
    currentParkEntity = &entity;
    currentCard = CardInventory::Instance()->GetOwnedCardById(entity.card->identificationName);
    if (statsPanel) statsPanel->Hide();
}

void InfoPanel::RefreshInfoPanel() {
    // SetParkExpertInfluenceIcon uses currentParkEntity without a test of its own, so this check
    // has to stay in front of it.
    const ParkEntity* const entity = currentParkEntity.Get();
    if (!entity) return;
    SetText(levelText, std::to_string(entity->Level()));
    SetText(headerText, entity->GetParkEntityName());
    ShowUpgrade();
    SetHeaderBackgroundColor(entity->card->cardRarity);
    if (portrait) portrait->SetPicture(entity->card->GetImage());
    SetParkExpertInfluenceIcon();
    RefreshDetailedStatsValues();
}

// Who can't upgrade yet sees how much of it there is.
void InfoPanel::ShowUpgrade() {
    // There are three outcomes: a card that can be upgraded shows the upgrade button, another card
    // with levels shows the card button with its progress, and without an owned card neither
    // button is shown.
    const bool canUpgrade = currentCard && currentCard->CanUpgrade();
    const bool hasLevel = currentCard && currentCard->entityData->HasLevel();
    SetShown(upgradeButton, canUpgrade);
    SetShown(cardButton, hasLevel && !canUpgrade);
    if (!hasLevel || canUpgrade) return;
    const BaseCardData& card = *currentCard->entityData;
    const bool takesFameAlone = SystemManager::IsPlayingWaterPark(), isBest = currentCard->IsMaxLevel();
    // A negative amount becomes 0 before the cast, since as an unsigned number it would turn into
    // a huge one.
    const uint64_t present =
        takesFameAlone ? Wallet::Instance()->GetFameCurrency() : static_cast<uint64_t>(std::max(0, currentCard->amount));
    const uint64_t needed = takesFameAlone ? card.GetCostToMerge() : static_cast<uint64_t>(std::max(1, card.GetAmountToMerge()));
    const Localization& texts = *Localization::Instance();
    SetText(cardProgressText, isBest ? Localized("view__card__max_level")
                                     : texts.StringFormatGameCurrency(present) + " / " + texts.StringFormatGameCurrency(needed));
    if (!cardProgress) return;
    // With 3 of 10 the bar fills to 0.3, and with 12 of 10 it stays at 1. At the highest level the
    // counts don't matter and the bar is full.
    cardProgress->SetProgressBarFill(isBest ? 1 : std::min(1.f, static_cast<float>(present) / static_cast<float>(needed)));
    cardProgress->SetProgressBarColor(engine::Theme::Current().FindColor(isBest ? "sun" : "sea").value_or(engine::Color::WHITE));
}

// A rarity without a colour of its own gets sea, and a colour that the theme lacks becomes white.
void InfoPanel::SetHeaderBackgroundColor(CardRarityEnum rarity) {
    const auto name = [rarity] {
        switch (rarity) {
            case CardRarityEnum::Common:
                return "common";
            case CardRarityEnum::Rare:
                return "rare";
            case CardRarityEnum::Epic:
                return "epic";
            case CardRarityEnum::Legendary:
                return "legendary";
            default:
                return "sea";
        }
    };
    if (headerBackground) headerBackground->SetColor(engine::Theme::Current().FindColor(name()).value_or(engine::Color::WHITE));
}

void InfoPanel::CloseInfoPanel() {
    if (statsPanel) statsPanel->Hide();
    Host().SetActive(false);
}
void InfoPanel::Dispose() {
    // The highlight has to stop while the entity is still known; the next line forgets it.
    if (currentParkEntity) currentParkEntity->StopHighlightAnimation();
    currentParkEntity = nullptr;
    currentCard = nullptr;
}

// ---- Experts

void InfoPanel::SetParkExpertInfluenceIcon() {
    influencingExperts.clear();
    for (const StatEnum stat : Stats::All())
        for (const auto& modifier : currentParkEntity->TryGetStatModifiers(stat)) {
            // Modifiers whose owner is not an expert give null here and are left out.
            auto* const owner = dynamic_cast<ParkExpert*>(modifier->GetOwner());
            const auto expert = owner ? engine::Shared(owner) : nullptr;
            // An expert may influence several stats but goes in once. Without this test one expert
            // with two modifiers would count as two, and the icon for several experts would
            // appear.
            if (expert && std::ranges::find(influencingExperts, expert) == influencingExperts.end()) influencingExperts.push_back(expert);
        }
    SetShown(parkExpertIconButton, !influencingExperts.empty());
    if (!parkExpertIcon || influencingExperts.empty()) return;
    const bool isOne = influencingExperts.size() == 1;
    parkExpertIcon->SetPicture(isOne ? engine::Assets::Load<engine::Picture>(influencingExperts[0]->GetStickerResourcePath())
                                     : multipleExpertIcon);
}
void InfoPanel::GoToParkExpertBigCardView() {
    // A single expert is opened directly; with several, None goes along and the collection opens
    // without picking one of them.
    const ExpertIdEnum expert = influencingExperts.size() == 1 ? influencingExperts[0]->expertId : ExpertIdEnum::None;
    ParkExpertsView::Open({.viewMode = ParkExpertsViewMode::Collection, .expertId = expert});
}

// ---- The detailed stats

void InfoPanel::ShowStats() { statsPanel->ShowEntity(*currentParkEntity); }
// Works as a switch. ShowStats uses the stats panel and the current entity unchecked, so the panel
// is tested here and an entity must have been set before.
void InfoPanel::UI_InfoButtonPressed() {
    if (!statsPanel) return;
    statsPanel->IsShown() ? statsPanel->Hide() : ShowStats();
}
bool InfoPanel::CloseDetails() {
    if (!statsPanel || !statsPanel->IsShown()) return false;
    statsPanel->Hide();
    return true;
}
void InfoPanel::RefreshDetailedStatsValues() {
    if (statsPanel) statsPanel->RefreshDetailedStatsValues();
}

// ---- Where its buttons lead

void InfoPanel::MoveEntityButtonPressed() {
    if (!currentParkEntity) return;
    EventSystem::Dispatch<ParkEditorEvent::BeginConstructionOnParkEntity>(
        ParkEntityConstructionEventParameter{.parkEntityUnderConstruction = engine::Shared(currentParkEntity.Get())});
}
void InfoPanel::ColorSelectionButtonPressed() {
    EventSystem::Dispatch<GameStateEvent::ColorVariationState>();
    ModalPanelsManager::Instance()->RequestImmediateDisplay(
        {.viewID = View::ColorVariationSelectionHUDView,
         .viewParameters = ColorSelectionViewCommandObject{ColorSelectionViewCommand::InitializeView, currentParkEntity}});
}
void InfoPanel::MiniGameButtonPressed() {
    if (currentParkEntity) MiniGamesManager::OpenSelection(MiniGamesManager::GetGame(currentParkEntity->card->identificationName));
}

// The panel closes by the events.
void InfoPanel::UI_UpgradeButtonPressed() {
    if (!currentParkEntity) return;
    // The entity and its card are handed over before the events go out, because a close that ends
    // in Dispose clears currentParkEntity.
    ParkEntityInfoView::Show({.cardData = currentParkEntity->card, .parkEntity = currentParkEntity, .allowUpgrade = true});
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    EventSystem::Dispatch<UIEvent::BuildButtonPressed>(false);
}

}  // namespace Kelvane::Orvo
