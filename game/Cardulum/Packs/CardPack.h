#pragma once
#include <array>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Cardulum/Cards/SeasonalMatch.h"

namespace Kelvane::Orvo {

class CardInventory;
class IGameDataProvider;
struct BaseCardData;

constexpr CardRarityEnum RARITIES_BY_WORTH[]{CardRarityEnum::Legendary, CardRarityEnum::Special, CardRarityEnum::Epic, CardRarityEnum::Rare,
                                             CardRarityEnum::Common};  // the numbers are in no order

// Some copies of a card in a pack.
struct Card {
    std::shared_ptr<BaseCardData> entityData;
    int32_t amount = 0;
    // Once the pack is open: what is kept of them, what the others brought, and how many the player had before
    int32_t remainingAmount = 0, convertedCoins = 0, amountBefore = 0;
    bool isNew = false;  // the player had no such card

    // Pays for the copies that the player could never use.
    int32_t ConvertExceedsToCoins();
};

// A pack of cards: the row that says what is drawn, or the cards drawn from such a row.
class CardPack final : public engine::Object {
public:
    REFLECTED;
    static constexpr const char* PACK_COLORS = "Pack_Colors";
    static constexpr const char* PACK_COLORS_50OFF = "Pack_Colors_50Off";

    // ---- The row
    std::string identificationName;
    PackTypeEnum packType{};
    std::string locId, packIcon, ceremonyPack;
    // So many draws of a rarity or kind, at least
    int32_t forcedCommon = 0, forcedRare = 0, forcedEpic = 0, forcedLegendary = 0;
    int32_t forcedBaseSet = 0, forcedBlueprint = 0, forcedColor = 0, forcedFlatRide = 0, forcedProp = 0, forcedResto = 0, forcedShop = 0,
            forcedSpecialnsert = 0, forcedStation = 0, forcedTrain = 0, forcedUtilities = 0;
    int32_t forcedNewCard = 0;  // draws of cards that the player does not own
    int32_t fillerWeightCommon = 0, fillerWeightRare = 0, fillerWeightEpic = 0, fillerWeightLegendary = 0, fillerWeightSpecial = 0;
    int32_t multiplierCommon = 0, multiplierRare = 0, multiplierEpic = 0, multiplierLegendary = 0;  // copies of each card drawn
    int32_t maxFillerAmount = 0;                                                                    // draws beyond the forced ones
    int32_t total = 0;                                                                              // copies in all
    bool pLevelScale = false;        // copies and total grow with the player's level
    bool recentUnlockBoost = false;  // cards unlocked lately come more often
    std::vector<std::string> forcedCardId;
    FilterEnum season{};
    std::vector<FilterEnum> seasonsToInclude;
    FilterEnum theme{};
    std::string filter;  // the name of a FilterEnum
    bool excludeBaseSet = false, excludeBlueprint = false, excludeColor = false, excludeFlatRide = false, excludeProp = false,
         excludeResto = false, excludeShop = false, excludeSpecialnsert = false, excludeStation = false, excludeTrain = false,
         excludeUtilities = false, excludeCompound = false;
    bool includeSkin = false;
    std::vector<CardTypeEnum> excludeCardType;
    // The odds in per cent as the row's makers mean them. The shop shows those that this player has: see Reward::MeasureOdds.
    float commonRate = 0, rareRate = 0, epicRate = 0, legendaryRate = 0, specialRate = 0;
    bool shouldShowDropRate = false;
    std::vector<std::string> tag;

    // ---- A drawn pack
    std::shared_ptr<const CardPack> cardPackData;  // its row
    std::vector<Card> cards;                       // one for each card, in the order of drawing
    int32_t totalCards = 0;
    bool generated = false;  // all is drawn
    bool delayed = false;    // drawn over several frames
    engine::TaskHandle generateCoroutine;
    uint64_t totalConvertedCoins = 0;
    bool adminPack = false;  // a gift from the makers

    // ---- All rows
    static void LoadCardPackDatabase(IGameDataProvider& dataProvider);
    static const std::vector<std::shared_ptr<const CardPack>>& CardPackDatabase();
    static std::shared_ptr<const CardPack> GetCardPackOfPackId(const std::string& packId);  // or none

    // ---- Drawing. Without a row nothing is drawn, and the pack never becomes `generated`.
    static std::shared_ptr<CardPack> CreateCardPack(std::shared_ptr<const CardPack> cardPackData);
    void Generate(std::shared_ptr<const CardPack> packToGenerate, bool delayGeneration = false);
    void AddCard(const std::shared_ptr<BaseCardData>& card, int32_t amount);  // none adds nothing; 0 copies count as one card
    int32_t IncreaseCardsOfRarity(CardRarityEnum rarity, int32_t amount);     // both answer how many copies they changed
    int32_t RemoveCardsOfRarity(CardRarityEnum rarity, int32_t amount);

    const CardPack& Row() const { return cardPackData ? *cardPackData : *this; }  // its name and looks; a gift has its own

    // ---- What is in it
    CardRarityEnum GetBestRarity() const;                  // None when it is empty
    const Card* GetCardById(const std::string& id) const;  // or none
    int32_t GetCardsCount() const { return static_cast<int32_t>(cards.size()); }
    const std::vector<Card>& GetCards() const { return cards; }
    int32_t GetTotalCards() const { return totalCards; }
    SeasonalMatch GetSeasonalMatch() const;

    // Gives the cards to the player.
    void OpenPack(bool openPackMission, CardInventory& cardInventory);
    static engine::Task<> DispatchMissionEvents(std::vector<Card> cardsForMission, bool openPackMission);

private:
    using Multipliers = std::array<int32_t, 6>;  // copies for each card drawn, by rarity
    static Multipliers GetMultipliers(const CardPack& row, float levelMultiplier);
    // The lists that the row wants draws from, and how many.
    static std::vector<std::pair<std::vector<std::shared_ptr<BaseCardData>>, int32_t>> GetForcedKinds(const CardPack& row);
    engine::Task<> DelayGenerate(std::shared_ptr<const CardPack> row);
    void AddColors(const CardPack& row);
    void AdjustTo(int32_t target);
};

}  // namespace Kelvane::Orvo
