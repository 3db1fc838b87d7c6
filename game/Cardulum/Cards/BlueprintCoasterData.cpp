// Coasters whose track is saved.
#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/resources/Assets.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/ReflectCard.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"

REFLECT_CARD(BlueprintCoasterData, BaseCoasterData)

namespace Kelvane::Orvo {

// The name alone decides this, so a coaster that comes with the game must not have the word
// anywhere in its name.
bool BlueprintCoasterData::IsCustomCoaster() const { return identificationName.find(CUSTOM_PATH) != identificationName.npos; }

// A missing file and a text that can't be read both answer none.
std::shared_ptr<CoasterSaveData> BlueprintCoasterData::LoadCoasterBlueprintData() const {
    const std::optional<std::string> text = engine::Assets::ReadFile(std::string(BLUEPRINT_PATH) + "/" + identificationName + ".json");
    if (!text) return nullptr;
    const auto record = engine::Make<CoasterSaveData>();
    return engine::ReadRecord(*text, *record) ? record : nullptr;
}

std::shared_ptr<CoasterSaveData> BlueprintCoasterData::LoadCustomBlueprintSaveData() const {
    return CoasterSaveData::Load(identificationName);
}

std::shared_ptr<BlueprintCoasterData> BlueprintCoasterData::GetCustomBlueprintCoasterData(CoasterTypeEnum coasterType,
                                                                                          int32_t blueprintSlot) {
    // The first slot has no number and the others count from 2: slot 0 looks for "Custom", slot 1
    // for "Custom2", slot 2 for "Custom3". Comparing the end of the name keeps slot 0 from finding
    // "Custom2".
    const std::string ending = CUSTOM_PATH + (blueprintSlot == 0 ? std::string() : engine::ToText(blueprintSlot + 1));
    for (const std::shared_ptr<BlueprintCoasterData>& card : CardDatabase::Catalogue().blueprintCoasterDatabase)
        if (card->coasterType == coasterType && card->identificationName.ends_with(ending)) return card;
    return nullptr;
}

void BlueprintCoasterData::ComputeBlueprintStats(bool isChangingRecipe) {
    // This has to come before TakeParts, because ComputeRecipe clears the recipe and would throw
    // out the inserts and modifiers added there.
    if (recipe.empty()) ComputeRecipe();
    const CardList<BYOCoasterData>& coasters = CardDatabase::Catalogue().byoCoasterDatabase;
    const auto sameType = std::ranges::find(coasters, coasterType, &BYOCoasterData::coasterType);
    coasterBYO = sameType == coasters.end() ? nullptr : *sameType;
    // A record is read once and then kept, unless the recipe is changing. When reading fails, the
    // earlier record and its parts stay, and the totals below are worked out from them.
    if (!coasterSaveData || isChangingRecipe) {
        if (const auto record = IsCustomCoaster() ? LoadCustomBlueprintSaveData() : LoadCoasterBlueprintData()) TakeParts(record);
    }
    if (coasterSaveData) ComputeRecordTotals();
    ParkEntitySelectionView::SetNeedCardsReorderingNextTime();
}

// Nothing stays of a track that was kept in the same place before.
void BlueprintCoasterData::TakeParts(std::shared_ptr<CoasterSaveData> record) {
    // The record must not be null, as its pieces are read below.
    coasterSaveData = std::move(record);
    // The old inserts leave the recipe while specialInserts still lists them; clearing that map
    // first would leave them in the recipe for good. A null modifier is never put into the recipe,
    // so erasing one does nothing.
    for (const auto& [insert, count] : specialInserts) recipe.erase(insert);
    recipe.erase(stationModifier);
    recipe.erase(trainModifier);
    specialInserts.clear();
    stationModifier = nullptr;
    trainModifier = nullptr;
    for (const SpecialtyPieceData& piece : coasterSaveData->specialtyPieces)
        if (const auto insert = CardDatabase::GetSpecialtyPieceData(piece.identificationName)) ++specialInserts[insert];
    // An empty recipe is the sign for ComputeRecipe to run. Inserts alone would make it look
    // filled, and the main parts would never be looked up.
    if (!recipe.empty())
        for (const auto& [insert, count] : specialInserts) recipe.emplace(insert, count);
    const auto takeModifier = [&](const std::string& id, auto& modifier) {
        if (id.empty()) return;
        // The cast takes its target type from the member passed in. A card of another kind gives
        // null and stays out of the recipe.
        modifier = std::dynamic_pointer_cast<typename std::remove_reference_t<decltype(modifier)>::element_type>(
            CardDatabase::GetCardByIdentificationName(id));
        if (modifier) recipe.emplace(modifier, 1);
    };
    takeModifier(coasterSaveData->coasterStationModifierDataIDName, stationModifier);
    takeModifier(coasterSaveData->coasterTrainModifierDataIDName, trainModifier);
    blueprintLength = coasterSaveData->lenght;
}

// Writes most totals twice, into the card and into the record, so that both agree. It needs a
// loaded record.
void BlueprintCoasterData::ComputeRecordTotals() {
    CoasterSaveData& record = *coasterSaveData;
    record.storage = storageTotal = CoasterPartStat(station, StatEnum::Storage) + CoasterPartStat(stationModifier, StatEnum::StorageBonus);
    record.maxCapacity = maxCapacityTotal =
        CoasterPartStat(train, StatEnum::MaxCapacity) + CoasterPartStat(trainModifier, StatEnum::MaxCapacityBonus);
    durabilityTotal = CoasterPartStat(chainAndBreak, StatEnum::Durability);

    // The ratings use the base set of the type's BYO coaster, not this coaster's own. That slot is
    // filled by the other coaster's ComputeRecipe; until then the set is null and adds nothing.
    const std::shared_ptr<CoasterBaseSetData> set = coasterBYO ? coasterBYO->baseSet : nullptr;
    const auto rating = [&](StatEnum stat, int32_t layout) {
        // A layout of 30, a set with 10 and two inserts of 5 make 30 + 10 + 2 * 5 = 50. The layout
        // values are only read, so running this again does not pile up.
        int32_t sum = layout + CoasterPartStat(set, stat);
        for (const auto& [insert, count] : specialInserts) sum += count * CoasterPartStat(insert, stat);
        return sum;
    };
    record.excitement = excitementTotal = rating(StatEnum::Excitement, record.excitementLayout);
    record.intensity = intensityTotal = rating(StatEnum::Intensity, record.intensityLayout);
    record.nausea = nauseaTotal = rating(StatEnum::Nausea, record.nauseaLayout);
}

bool BlueprintCoasterData::CanDropBlueprintCard() {
    if (IsCustomCoaster()) return false;
    // A length of 0 means that no track has been read yet. The record is kept, so the next call
    // need not read the file again.
    if (engine::Approximately(blueprintLength, 0)) {
        if (!coasterSaveData) coasterSaveData = LoadCoasterBlueprintData();
        if (coasterSaveData) blueprintLength = coasterSaveData->lenght;
    }
    if (!baseSet || (!baseSet->IsUnlocked() && !baseSet->IsCardOwned())) return false;
    const int32_t level = baseSet->GetLevel();
    int32_t length = 0;
    TryGetStatValue(StatEnum::MaxLength, level, length);
    // The set's present level must reach the one that this length asks for: level 4 is enough when
    // 4 is required, but not when 6 is.
    return level >= baseSet->LevelRequiredForLength(blueprintLength, static_cast<float>(length), level);
}

}  // namespace Kelvane::Orvo
