#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Cardulum/Cards/CardInventoryTypes.h"
#include "game/Cardulum/Packs/CardCeremonyTypes.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

class LateSave;
class OwnedCard;
class Park;
class ParkEntity;
struct BaseCardData;
struct CardInventorySaveData;
struct ParkEntitySaveData;
struct SeasonPass;

// The player's cards in the open park, and what they have built from them and put away again. None outside a park.
class CardInventory final : public engine::Object, public Manager<CardInventory, Lifetime::Park> {
public:
    // ---- Its life: read once the park's card catalogue stands, and written out before that goes.
    void Initialize();
    void SaveCardInventory();  // one write for all that asks within a frame
    void Dispose();

    // ---- The cards, in the order in which they came
    const std::vector<std::shared_ptr<OwnedCard>>& Cards() const { return cards; }
    bool AddCard(const std::shared_ptr<OwnedCard>& cardToAdd);                                 // false for a card that is owned already
    void ReceiveNewCard(const std::shared_ptr<BaseCardData>& card, int32_t amount);            // adds one that the player will notice
    std::shared_ptr<OwnedCard> GetOwnedCardById(const std::string& identificationName) const;  // or none
    bool Contains(const std::string& identificationName) const { return GetOwnedCardById(identificationName) != nullptr; }

    // When the season changes the catalogue calls both: the coasters to build are the player's from the start, and the account is told
    // whether the player holds the season's pass.
    void AddBYOCardsToPlayerInventory();
    void RefreshSeasonPass() const;

    // ---- The box: what was put away instead of being sold. It keeps its name, price, colours and skin, and is built again for nothing.
    using BoxedEntity = std::shared_ptr<const ParkEntitySaveData>;
    // Called before the entity's Dispose, which takes its price. False when its card is not owned or it lies in the box already.
    bool AddParkEntityInBox(const ParkEntity& parkEntityToBox);
    void RemoveParkEntityFromBox(const ParkEntity& boxedParkEntity);                     // it stands in the park again
    void CheckBoxConsistency(const Park& park);                                          // what stands there too leaves the box
    BoxedEntity PeekParkEntityDataFromBox(const std::string& identificationName) const;  // the one that was boxed first, or none
    int32_t GetParkEntityAmountAvailableFromBox(const std::string& identificationName) const;
    const std::vector<BoxedEntity>& GetAllBoxedParkEntities() const { return boxedEntities; }  // in the order of boxing
    bool IsBoxEmpty() const { return boxedEntities.empty(); }
    int32_t GetTotalBoxCount() const { return static_cast<int32_t>(boxedEntities.size()); }

    // ---- Its share of the park's value, in the water park in another currency than its prices
    uint64_t TotalPlacingCostInTheBox() const;
    uint64_t UpgradedCardsTotalValue() const { return upgradedCardsTotalValue; }
    void AddUpgradeValue(uint64_t upgradeCost);  // a card was upgraded for so much

    // ---- Ceremonies. What they show is the player's before. They come once a park is on the screen and no other one is, also after this
    // park was left.
    static void StartOpenPackCeremony(std::shared_ptr<CardPack> pack, const PackCeremonyOptions& options = {});  // of a pack that is open
    static void StartUpgradeCardCeremony(std::shared_ptr<OwnedCard> card, engine::Callback<OwnedCard&> onClosed = {});
    static void StartTradeCardCeremony(std::shared_ptr<CardPack> pack);
    static bool CeremonyLock();  // one is on the screen

    // ---- Cards that are neither bought nor drawn from a pack
    static bool GiveCard(const std::string& cardID, int32_t amount);  // from another player. False, with nothing given, for an unknown card
    // The trading fair draws before the player pays: none when nothing of that rarity can come.
    static std::shared_ptr<BaseCardData> DrawTradingFairCard(CardRarityEnum cardRarity);
    static void GiveTradingFairCard(const std::shared_ptr<BaseCardData>& card, int32_t amount);
    // For connecting the social network, once. It is the player's at once, as all others are; its ceremony waits for a quiet moment.
    bool IsPhotoBoothCardOwned() const;
    bool ShouldGivePhotoBoothCard() const;
    void GivePhotoBoothCard(bool showCeremony);
    void GiveSkinCards();  // those won in scenarios, in the same way
    // At most once a run and a month, unless forced. Whether the player is entitled to it, the caller knows.
    static void GiveMonthlyVIPPack(bool delayed, bool force);

    // ---- Questions about the collection
    int32_t GetUnseenCardCountOfType(CardTypeEnum cardType) const;
    bool HasSeasonPass(engine::DateTime atTime, FilterEnum season) const;
    bool OwnsFamilyRides() const { return OwnsFlatRide(FilterEnum::Family); }
    bool OwnsThrillRides() const { return OwnsFlatRide(FilterEnum::Thrill); }
    // Whether the player has every card that the pack would give. True for an unknown pack, with an error line.
    bool IsOwnedCardsOfPack(const std::string& packId) const;
    int32_t GetNumberOfColorCardsOwned() const;
    bool IsOwningEnoughColors() const;  // as many as there are without a season
    bool IsOwningEntertainerItem() const;
    bool IsOwningSeasonalItems(FilterEnum season) const;  // at least one
    int32_t GetNumberOfLastSeasonCard() const;            // for the offers that look at it
    // Props that don't count for collections may be missing. False where there is none at all.
    bool IsOwningAllSeasonalProps(FilterEnum season) const;
    bool IsOwningAllFilterProps(FilterEnum filter, bool exceptHiddenAchievements) const;
    // `onlyAvailableCards`: those that the player could get today. The last two leave out a filter and a name.
    bool IsOwningAllCardsFromRarity(CardRarityEnum rarity, bool onlyAvailableCards, FilterEnum excludedFilter = FilterEnum::None,
                                    const std::string& excludedLocNameID = {}) const;
    static std::shared_ptr<BaseCardData> GetCardOfAchievementUnlock(const std::string& achievementId);  // or none

private:
    friend CardInventorySaveData;
    void Load();
    void LoadCards(const CardInventorySaveData& record);
    void LoadBox(const CardInventorySaveData& record);
    bool LoadDefaultCards();  // of parks that begin with some
    void LoadScenarioDefaultCards();
    void LoadWaterParkDefaultCards();
    static void ActivateSeasonPass(const SeasonPass& card);  // it was added
    bool OwnsFlatRide(FilterEnum filter) const;
    static uint64_t ConvertToParkValue(uint64_t price);
    void RemoveParkEntityFromBox(const std::string& identificationName, int32_t instanceNumber);
    void OnBoxChanged();  // saves, and redraws the edit mode's count
    void WriteRecord();

    std::vector<std::shared_ptr<OwnedCard>> cards;
    std::unordered_map<std::string, std::shared_ptr<OwnedCard>> cardById;
    std::vector<BoxedEntity> boxedEntities;
    uint64_t upgradedCardsTotalValue = 0;
    std::shared_ptr<CardInventorySaveData> unknownCards;  // that today's tables lack, also in the box: kept for the file
    std::shared_ptr<LateSave> lateSave;                   // none before the file was read: nothing may be written over it
};

}  // namespace Kelvane::Orvo
