/*
 * Computes how likely each card is to be drawn, as a whole-number weight that depends on the
 * player's level, the season, the day and the pack. GetCardWeight first describes the present
 * circumstances in a Situation and reuses the kept weights if it equals the one they were made
 * for. Otherwise a Weights object computes those of all cards at once. It sorts the cards into
 * regular, locked and seasonal, spreads weight from locked to regular cards and then moves a share
 * from regular to seasonal ones.
 */
#include "game/Cardulum/Packs/CardWeightCalculator.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalManager.h"

REFLECT(Kelvane::Orvo::WeightBoost, levelDifference, weightBonus)
REFLECT_ROW(Kelvane::Orvo::WeightBoost)
REFLECT(Kelvane::Orvo::LevelUpPack, multiplierBonus, levelGap)
REFLECT_ROW(Kelvane::Orvo::LevelUpPack, .table = "LevelUpPack")

namespace Kelvane::Orvo {
namespace {

std::shared_ptr<const LevelUpPack> FindLevelUpPack() {
    return SystemManager::IsInitialized() ? SystemManager::Instance()->StaticGameDataProvider().GetInstance<LevelUpPack>() : nullptr;
}

// All that the weights depend on.
struct Situation {
    // Whatever the computation depends on has to be a member here, since the comparison of all
    // members decides whether kept weights still hold. An input left out would leave old weights
    // in use.
    SeasonalMatch packMatch;  // the seasons that the pack is for
    float levelBoost = 0;     // the factor on the boost of cards unlocked lately; 0: no boost
    int32_t playerLevel = 1;
    FilterEnum season{};
    engine::DateTime day;  // cards of other seasons may drop on some days
    uint32_t catalogueVersion = 0;
    bool operator==(const Situation&) const = default;

    explicit Situation(const CardPack* pack)
        : playerLevel(Account::GetPlayerLevel()),
          season(SeasonalManager::Instance() ? SeasonalManager::Instance()->CurrentSeason() : FilterEnum::None),
          day(TimeManager::Instance().GetDateTime().Date()),
          catalogueVersion(CardDatabase::Version()) {
        if (!pack) return;
        packMatch = pack->GetSeasonalMatch();
        // Scenarios switch the boost off. The level-up pack scales it by its own row, and other
        // packs with the flag take it as it is.
        if (pack->recentUnlockBoost && !SystemManager::IsPlayingScenario())
            levelBoost = pack->identificationName == CardDatabase::PACK_SHOP_LEVELUP ? LevelUpPack::GetMultiplierBonus() : 1;
    }
};

using Cards = std::vector<const BaseCardData*>;

// One computation of all weights.
class Weights {
public:
    // The order matters: SeparateCards needs the chosen seasons, RedistributeLocked needs the
    // sorted lists, and ShareWithSeasonal reads the weights that RedistributeLocked has stored.
    explicit Weights(const Situation& s) : situation(s), boosts(ReadBoosts(s)) {
        ChooseSeasons();
        SeparateCards();
        RedistributeLocked();
        ShareWithSeasonal();
    }
    std::unordered_map<const BaseCardData*, int32_t> computed;

private:
    // What a card unlocked so many levels ago has on top, in weight.
    static std::unordered_map<int32_t, float> ReadBoosts(const Situation& s) {
        std::unordered_map<int32_t, float> boosts;
        if (s.levelBoost == 0 || !SystemManager::IsInitialized()) return boosts;
        // The count starts at 1, so the division below is defined even if no card was unlocked in
        // the last 3 levels. With a weight sum of 1000 and 4 such cards the base is 1000 / 5 =
        // 200, and a weightBonus of 0.5 gives a boost of 100.
        int64_t sum = 0, count = 1;
        for (const std::shared_ptr<BaseCardData>& card : CardDatabase::Catalogue().allCardDatabase) {
            if (card->levelUnlock > s.playerLevel || card->excludeFromPacks || card->IsOutOfSeason()) continue;
            sum += card->weight;
            if (card->levelUnlock >= s.playerLevel - 3) ++count;
        }
        for (const WeightBoost& row : SystemManager::Instance()->GameDataProvider().GetInstances<WeightBoost>("WeightBoost"))
            boosts.emplace(row.levelDifference, row.weightBonus * static_cast<float>(sum / count));
        return boosts;
    }
    int64_t Raw(const BaseCardData& card) const {
        // A card that is still locked is treated as unlocked just now, at difference 0. A
        // difference without a row gets no boost.
        const auto boost = boosts.find(std::max(situation.playerLevel - card.levelUnlock, 0));
        return card.weight + (boost == boosts.end() ? 0 : engine::ToInteger<int64_t>(boost->second * situation.levelBoost));
    }
    float TotalRaw(const Cards& cards) const {
        int64_t sum = 0;
        for (const BaseCardData* card : cards) sum += Raw(*card);
        return static_cast<float>(sum);
    }

    // A pack with seasons of its own gives their cards the whole share, whatever the current
    // season. Otherwise the current season sets the share, and outside a season the drop rate
    // does, with seasonsOn left empty.
    void ChooseSeasons() {
        const SeasonalManager* seasons = SeasonalManager::Instance();
        if (!situation.packMatch.IsEmptyMatch()) {
            seasonsOn = situation.packMatch;
            seasonalShare = 1;
        } else if (seasons && situation.season != FilterEnum::None) {
            seasonsOn = {{situation.season}};
            seasonalShare = seasons->GetSeasonShopCardsWeightBoost(situation.season);
        } else {
            seasonalShare = seasons ? seasons->GetOutOfSeasonCardDropRate() : 0;
        }
    }

    bool Counts(const BaseCardData& card) const {
        if (card.weight < 1) return false;
        if (card.seasonal == FilterEnum::None || seasonsOn.Matches(card.seasonal)) return true;
        return SeasonalManager::Instance() && SeasonalManager::Instance()->CanSeasonalCardsDropOutOfSeason(card.seasonal);
    }
    void SeparateCards() {
        for (const std::shared_ptr<BaseCardData>& card : CardDatabase::Catalogue().allCardDatabase) {
            if (!Counts(*card)) continue;
            const bool isSeasonal = card->seasonal != FilterEnum::None || situation.packMatch.Matches(card->theme);
            const bool isLocked = situation.playerLevel < card->levelUnlock;
            // Locked seasonal cards enter no list, so they get no weight and pass none on. Locked
            // regular cards are kept only for their total.
            if (isLocked && !isSeasonal) locked.push_back(card.get());
            if (!isLocked) (isSeasonal ? seasonal : regular).push_back(card.get());
        }
    }

    // What the player can't have yet leaves its share to what the player can.
    void RedistributeLocked() {
        // The total includes the locked part. With regular cards of 100 and 300 and 200 locked,
        // the first gets 100 / 600 * 200 + 100 = 133 and the second 400.
        const float lockedTotal = TotalRaw(locked), total = TotalRaw(regular) + lockedTotal;
        for (const BaseCardData* card : regular) {
            const auto own = static_cast<float>(Raw(*card));
            computed[card] = engine::ToInteger(own / total * lockedTotal + own);
        }
    }
    // The seasonal cards take their part of all from the regular ones.
    void ShareWithSeasonal() {
        // Summed before the regular weights are reduced below. With 1000 in all and a share of
        // 0.25, the seasonal cards divide 250 by their raw weights: 100 and 400 become 50 and 200.
        // A regular card of 400 falls to 300.
        int64_t regularTotal = 0;
        for (const BaseCardData* card : regular) regularTotal += computed[card];
        const float part = std::trunc(seasonalShare * static_cast<float>(regularTotal)), total = TotalRaw(seasonal);
        for (const BaseCardData* card : seasonal) computed[card] = engine::ToInteger(part * (static_cast<float>(Raw(*card)) / total));
        for (const BaseCardData* card : regular) {
            int32_t& weight = computed[card];
            weight -= engine::ToInteger(seasonalShare * static_cast<float>(weight));
        }
    }

    const Situation& situation;
    const std::unordered_map<int32_t, float> boosts;  // by the levels since the card was unlocked
    SeasonalMatch seasonsOn;
    float seasonalShare = 0;
    Cards regular, locked, seasonal;
};

// One result is kept at a time, so asking in turn for packs with different seasons or boosts
// computes anew on each change. The keys are plain pointers into the catalogue, which is why its
// version is part of the Situation.
struct Kept {
    Situation situation;
    std::unordered_map<const BaseCardData*, int32_t> weights;
};
engine::PerRun<std::shared_ptr<const Kept>> kept;

}  // namespace

float LevelUpPack::GetMultiplierBonus() {
    const auto row = FindLevelUpPack();
    // Without a usable row the factor is 1, which leaves the boost unchanged.
    return row && row->multiplierBonus > 0 ? row->multiplierBonus : 1;
}
int32_t LevelUpPack::GetLevelGap() {
    const auto row = FindLevelUpPack();
    return row ? std::max(row->levelGap, 0) : 0;
}

int32_t CardWeightCalculator::GetCardWeight(const BaseCardData& card, const CardPack* pack) {
    Situation now(pack);
    if (!*kept || !((*kept)->situation == now)) {
        // Weights holds a reference to now, so the computation has to be finished before now is
        // moved into Kept.
        auto weights = std::move(Weights(now).computed);
        kept = std::make_shared<const Kept>(Kept{std::move(now), std::move(weights)});
    }
    const auto found = (*kept)->weights.find(&card);
    // A card without an entry was locked, out of season or of a weight below 1, and gets 0.
    return found == (*kept)->weights.end() ? 0 : found->second;
}

}  // namespace Kelvane::Orvo
