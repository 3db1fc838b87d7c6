/*
 * Holds the cards the player owns, from loading them at the park's start to saving them at its
 * end. Load fills the inventory from the saved record or, where there is none, from the defaults
 * of a scenario or water park. Cards enter through AddCard, which enters them in the list, in the
 * map by name and on the card's own data, so that the three agree. Saves go through lateSave,
 * which exists only once Load has begun. Season passes are cards as well, and a valid one for the
 * current season sets a flag on the account.
 */
#include "game/Cardulum/Cards/CardInventory.h"

#include <algorithm>

#include "game/Analytics/AnalyticsEvent.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventorySaveData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/SeasonPass.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkStartUp.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/SaveManager/LateSave.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Social/SocialTypes.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {
namespace {

// This card has rules of its own in a scenario: only a VIP gets it, either with the default cards
// or later in Load.
constexpr const char* UTILITIES_COLLECTOR = "Utilities_Collector";

// The flag exists only so that the registration runs during static initialisation. Inside
// CardInventory's methods the name cards means the member, not this.
const bool cards = ParkStartUp::Add(
    ParkStage::Systems, 10, Parks::All,
    [](ParkManager&) {
        const SystemManager& system = *SystemManager::Instance();
        // The tables come first, because loading the inventory looks up each saved card in them.
        // The BYO cards come after the load, so that saved ones keep their amount and level and
        // only the missing ones are given.
        CardDatabase::Instance()->Initialize(system.GameDataProvider(), system.GameDataProviderNoFallback());
        CardInventory::Create()->Initialize();
        CardInventory::Instance()->AddBYOCardsToPlayerInventory();
        BaseCoasterData::ComputeAllCoasterStats(CoasterTypeEnum::None);
    },
    [] {
        // The inventory goes first, since it finishes its save there while the card tables still
        // stand.
        CardInventory::Instance()->Dispose();
        CardDatabase::Dispose();
        CardDatabase::Instance()->NonStaticDispose();
    });

// A ride that the game ended with between two files lies there and stands here.
const bool box = ParkStartUp::Add(ParkStage::EntitiesLoaded, 5, Parks::Own,
                                  [](ParkManager&) { CardInventory::Instance()->CheckBoxConsistency(*Park::Instance()); });

}  // namespace

// ---- Its life

void CardInventory::Initialize() {
    Load();
    // Whether the card is due is asked each time the event comes, not once at registration.
    SocialPlatformsManager::GivePhotoBoothCard().Add({this, [this](bool showCeremony) {
                                                          if (ShouldGivePhotoBoothCard()) GivePhotoBoothCard(showCeremony);
                                                      }});
    ParkEntitySelectionView::SetNeedCardsReorderingNextTime();
    ParkEntitySelectionView::SetNeedRedBadgesComputationNextTime();
}

void CardInventory::Load() {
    unknownCards = engine::Make<CardInventorySaveData>();
    // Made before the record is read, because the branch without a record may save at once, and
    // SaveCardInventory closes the game while this is null.
    lateSave = engine::Make<LateSave>(engine::Callback<>(this, &CardInventory::WriteRecord));
    const auto record = CardInventorySaveData::LoadSaveData();
    if (!record) {
        // A park that is neither a scenario nor a water park gets no default cards here, and
        // nothing is saved.
        if (LoadDefaultCards()) SaveCardInventory();
        return;
    }
    LoadCards(*record);
    LoadBox(*record);
    // The size is only a quick test for missing cards. LoadWaterParkDefaultCards checks each card
    // itself and skips those already owned.
    if (SystemManager::IsPlayingWaterPark() && cards.size() < CardDatabase::Catalogue().allCardDatabase.size()) {
        LoadWaterParkDefaultCards();
        SaveCardInventory();
    }

    // A total can't be negative, so a negative one without a value in the UL field is taken as
    // wrapped at 32 bits. Adding 2^32 restores it: -294967296 becomes 4000000000. This must happen
    // before the total is read from the record, and the corrected one is then saved.
    const bool hasOverflowed = record->upgradedCardsTotalValueUL == 0 && record->upgradedCardsTotalValue < 0;
    if (hasOverflowed) record->upgradedCardsTotalValue += 4294967296.0f;
    upgradedCardsTotalValue = record->GetUpgradedCardsTotalValue();
    if (hasOverflowed) SaveCardInventory();

    // Makes up for a player who became a VIP after the scenario's default cards were given: those
    // leave the collector out for others.
    if (!SystemManager::IsPlayingScenario() || !Account::Instance()->IsVIP() || Contains(UTILITIES_COLLECTOR)) return;
    const auto collector = CardDatabase::GetCardByIdentificationName(UTILITIES_COLLECTOR);
    if (collector && collector->availableOnStart) AddCard(engine::Make<OwnedCard>(collector, 1));
}

// What today's tables lack may be there again tomorrow. A card has its number for a name while the tables lack that: then it may be there
// twice.
void CardInventory::LoadCards(const CardInventorySaveData& record) {
    // The three lists belong together by index, so amounts and levels must be at least as long as
    // parkIDs.
    for (size_t i = 0; i < record.parkIDs.size(); ++i) {
        const auto card = CardDatabase::GetCardByIdentificationName(CardDatabase::GetPrefabIdentificationName(record.parkIDs[i]));
        // For a card owned already only the amount grows, by one less than was saved: 3 adds 2,
        // while 1 or 0 adds nothing. The saved level is not used in that case.
        if (card && card->IsCardOwned()) {
            card->ownedCard->amount += std::max(0, record.amounts[i] - 1);  // the first was given for what stands in the park
        } else if (card) {
            AddCard(engine::Make<OwnedCard>(card, record.amounts[i], record.levels[i]));
        } else {
            DebugTools::LogError("Saved Inventory contains a card not found in the Database: \"" + record.parkIDs[i] + "\"");
            // Kept apart from the owned cards, so GetOwnedCardById does not find it.
            unknownCards->AddCard(record.parkIDs[i], record.amounts[i], record.levels[i]);
        }
    }
}

// True means that the mode has defaults, not that a card was added. If both modes applied, the
// water park's pass would skip what the scenario's had given.
bool CardInventory::LoadDefaultCards() {
    const bool isScenario = SystemManager::IsPlayingScenario(), isWaterPark = SystemManager::IsPlayingWaterPark();
    if (isScenario) LoadScenarioDefaultCards();
    if (isWaterPark) LoadWaterParkDefaultCards();
    return isScenario || isWaterPark;
}
void CardInventory::LoadScenarioDefaultCards() {
    for (const auto& card : CardDatabase::Catalogue().allCardDatabase)
        if (card->availableOnStart && (card->identificationName != UTILITIES_COLLECTOR || Account::Instance()->IsVIP()))
            AddCard(engine::Make<OwnedCard>(card, 1));
}
void CardInventory::LoadWaterParkDefaultCards() {
    for (const auto& card : CardDatabase::Catalogue().allCardDatabase)
        if (card->cardType != CardTypeEnum::Color && !card->IsCardOwned()) AddCard(engine::Make<OwnedCard>(card, 1));
}

void CardInventory::SaveCardInventory() {
    // Before Load the inventory is empty, and writing it would replace the player's saved cards
    // with nothing. The game closes instead.
    if (!lateSave) return SystemManager::Instance()->CloseGame("error_save_before_load", "CardInventory:SaveCardInventory");
    lateSave->Request();
}
void CardInventory::WriteRecord() { CardInventorySaveData::CreateSaveDataObject(*this)->Save(); }

// The cards stay until the last holder goes: what leaves the park after this still asks for their names.
void CardInventory::Dispose() {
    // Lets an outstanding save be completed before the park goes. It is null if Load never ran.
    if (lateSave) lateSave->Finish();
    ParkEntitySelectionView::SetNeedCardsReorderingNextTime();
    ParkEntitySelectionView::SetNeedRedBadgesComputationNextTime();
}

// ---- The cards

bool CardInventory::AddCard(const std::shared_ptr<OwnedCard>& cardToAdd) {
    if (!cardToAdd || !cardToAdd->entityData) {
        DebugTools::LogError("Can't add card, no card data");
        return false;
    }
    const std::shared_ptr<BaseCardData>& card = cardToAdd->entityData;
    // An owned card is refused, not merged. Callers that may meet one check first, as LoadCards
    // does, or rely on the false.
    if (card->IsCardOwned()) {
        DebugTools::LogError("Can't add card, the card is already added to the inventory");
        return false;
    }
    cards.push_back(cardToAdd);
    cardById[card->identificationName] = cardToAdd;
    card->ownedCard = cardToAdd;
    if (const auto* const pass = dynamic_cast<const SeasonPass*>(card.get())) ActivateSeasonPass(*pass);
    // Sent last, so that listeners already find the card owned and in the map.
    EventSystem::Dispatch<CardInventoryEvent::CardAdded>(card);
    return true;
}

void CardInventory::ReceiveNewCard(const std::shared_ptr<BaseCardData>& card, int32_t amount) {
    // Nothing below may run for a refused card. After a success card->ownedCard is set, which the
    // badge check relies on.
    if (!AddCard(engine::Make<OwnedCard>(card, amount))) return;
    AnalyticsEvent::ReceivedNewCard(*card);
    ParkEntitySelectionView::SetNeedCardsReorderingNextTime();
    if (card->ownedCard->IsNewCard()) ParkEntitySelectionView::AddRedBadges(*card, 1);
    if (card->seasonal != FilterEnum::None) EventSystem::Dispatch<PictureFrameUnlockEvents::Seasonal>(card->seasonal);
}

std::shared_ptr<OwnedCard> CardInventory::GetOwnedCardById(const std::string& identificationName) const {
    const auto found = cardById.find(identificationName);
    return found == cardById.end() ? nullptr : found->second;
}

// Gives one of each BYO coaster the player lacks. Owned ones are skipped here, since AddCard would
// log an error for each.
void CardInventory::AddBYOCardsToPlayerInventory() {
    for (const auto& coaster : CardDatabase::Catalogue().byoCoasterDatabase)
        if (!coaster->IsCardOwned()) AddCard(engine::Make<OwnedCard>(coaster, 1));
}

void CardInventory::AddUpgradeValue(uint64_t upgradeCost) { upgradedCardsTotalValue += ConvertToParkValue(upgradeCost); }

// ---- The season's pass

static bool IsActive(const SeasonPass& card, engine::DateTime atTime) {
    // IsValid reports why a pass fails through these two. Only its yes or no matters here, so they
    // are dropped.
    int32_t errorCode = 0;
    std::string error;
    return card.IsValid(atTime, *SeasonalManager::Instance(), errorCode, error);
}
// Can only switch the flag on: a pass that is expired or for another season leaves it as it was.
// Switching it off is left to RefreshSeasonPass.
void CardInventory::ActivateSeasonPass(const SeasonPass& card) {
    if (card.PassSeason() == SeasonalManager::Instance()->CurrentSeason() && IsActive(card, TimeManager::Instance().GetDateTime()))
        Account::Instance()->SetHasSeasonPass(true);
}
bool CardInventory::HasSeasonPass(engine::DateTime atTime, FilterEnum season) const {
    return std::ranges::any_of(cards, [&](const auto& card) {
        // The cast gives null for cards that are no passes, which the next line skips. The season
        // is compared before the costlier question of validity.
        const auto* const pass = dynamic_cast<const SeasonPass*>(card->entityData.get());
        return pass && pass->PassSeason() == season && IsActive(*pass, atTime);
    });
}
void CardInventory::RefreshSeasonPass() const {
    const FilterEnum season = SeasonalManager::Instance()->CurrentSeason();
    // Between seasons the flag is left alone. Within one it is set either way, so a pass that has
    // run out clears it.
    if (season != FilterEnum::None) Account::Instance()->SetHasSeasonPass(HasSeasonPass(TimeManager::Instance().GetDateTime(), season));
}

}  // namespace Kelvane::Orvo
