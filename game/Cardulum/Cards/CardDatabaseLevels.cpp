// What the player levels bring, for the map of levels.
#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/GameDatabase/TableFaults.h"
#include "game/Player/ContentPerLevel.h"
#include "game/Player/PlayerLevel.h"

namespace Kelvane::Orvo {
namespace {

bool IsActive(FeatureEnum feature) { return FeatureStateManager::Instance().IsFeatureActive(feature); }

// All cards of the catalogue are out, but their feature may have been switched off since.
bool IsShown(const BaseCardData& card) {
    // This comes before the question of ownership, so even an owned card is hidden out of its
    // season.
    if (!IsActive(card.feature) || card.IsOutOfSeason()) return false;
    // Cards with this prefix need a second feature besides their own.
    if (card.identificationName.starts_with("parkExpert_") && !IsActive(FeatureEnum::ParkExperts)) return false;
    return card.IsCardOwned() || !card.HasTag(BaseCardData::PREVENT_FROM_DROP_TAG);
}

// The first row of a name counts; a repeated one is reported and dropped.
std::map<std::string, int32_t> ReadDisplayIndexes(IGameDataProvider& dataProvider) {
    std::map<std::string, int32_t> indexes;
    const TableRows<CardProgressionData> rows = dataProvider.GetInstances<CardProgressionData>();
    for (size_t i = 0; i < rows.size(); ++i)
        if (!indexes.emplace(rows[i].identificationName, rows[i].index).second)
            TableFaults::ReportRepeated("CardProgression", i, rows[i].identificationName);
    return indexes;
}

}  // namespace

ContentPerLevel CardDatabase::InitializeContentPerLevel(IGameDataProvider& dataProvider) {
    ContentPerLevel content;
    // A maximum of 50 gives 49 entries, for levels 1 to 49, so entry i belongs to level i + 1.
    for (int32_t level = 1; level < PlayerLevel::GetMaxPlayerLevel(); ++level) content.cards.push_back({level, {}});

    const std::map<std::string, int32_t> indexes = ReadDisplayIndexes(dataProvider);
    for (const std::shared_ptr<BaseCardData>& card : Catalogue().allCardDatabase) {
        // Levels 0 and 1 share the first entry, and level 3 goes to entry 2. A negative level
        // turns into a huge number in the cast and fails the range test below.
        const auto place = static_cast<size_t>(card->levelUnlock == 0 ? 0 : card->levelUnlock - 1);
        const auto index = indexes.find(card->identificationName);
        // A card without a display index has no place on the map and is left out.
        if (place < content.cards.size() && index != indexes.end() && IsShown(*card))
            content.cards[place].levelSpecificItems.push_back({card, index->second});
    }
    // The sort is stable, so cards with the same index keep the order of the catalogue.
    for (DisplayedCardsPerLevel& level : content.cards)
        std::ranges::stable_sort(level.levelSpecificItems, {}, &ProgressionMapCardData::displayIndex);

    FeatureDatabase features;
    features.InitializeDatabase(dataProvider, &FeatureStateManager::Instance());
    content.displayedFeaturesPerLevels = features.GetProgressionMapFeatureItems();
    return content;
}

}  // namespace Kelvane::Orvo
