/*
 * Fills the list of stats on the large card. A blueprint with a saved track gets two pages,
 * ratings on the left and layout on the right, and any other card goes to the plain list of
 * CardStatsUI. Each arrow handler looks the blueprint up afresh and passes its rows to ShowPage,
 * which rebuilds the list and leaves the arrow to the other page.
 */
#include "game/Cardulum/Views/BigCardStatsUI.h"

#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Views/BigCardUI.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Track/LapRows.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::BigCardStatsUI, arrowRight, arrowLeft)
REFLECT_BASE(Kelvane::Orvo::BigCardStatsUI, Kelvane::Orvo::CardStatsUI)
REFLECT_OPERATIONS(Kelvane::Orvo::BigCardStatsUI, UI_LeftArrowPressed, UI_RightArrowPressed)

namespace Kelvane::Orvo {

// Whose pages there are: none for any other card, nor before there is one.
static const BlueprintCoasterData* FindBlueprint(const BigCardUI* bigCard) {
    const auto* const blueprint = bigCard ? dynamic_cast<const BlueprintCoasterData*>(bigCard->Entity().get()) : nullptr;
    // A blueprint without a saved track counts as none, so callers may dereference coasterSaveData
    // once they have a result.
    return blueprint && blueprint->coasterSaveData ? blueprint : nullptr;
}

void BigCardStatsUI::InitializeAtLevel(int32_t level) {
    // Both arrows go first, so an ordinary card shown after a blueprint keeps neither. ShowPage
    // brings one back.
    SetShown(arrowLeft, false);
    SetShown(arrowRight, false);
    // A blueprint starts on its ratings, and the level plays no part in them.
    if (FindBlueprint(bigCard)) return UI_LeftArrowPressed();
    CardStatsUI::InitializeAtLevel(level);
}

void BigCardStatsUI::UI_LeftArrowPressed() {
    const BlueprintCoasterData* const blueprint = FindBlueprint(bigCard);
    if (!blueprint) return;
    const CoasterSaveData& track = *blueprint->coasterSaveData;
    ShowPage(true, {{.stat = StatEnum::Excitement, .value = static_cast<float>(track.excitement)},
                    {.stat = StatEnum::Intensity, .value = static_cast<float>(track.intensity)},
                    {.stat = StatEnum::Nausea, .value = static_cast<float>(track.nausea)},
                    {.stat = StatEnum::MaxCapacity, .value = static_cast<float>(track.maxCapacity)},
                    {.stat = StatEnum::Storage, .value = static_cast<float>(track.storage)},
                    {.stat = StatEnum::Durability, .value = static_cast<float>(blueprint->GetTotalDurability())}});
}
void BigCardStatsUI::UI_RightArrowPressed() {
    const BlueprintCoasterData* const blueprint = FindBlueprint(bigCard);
    if (!blueprint) return;
    const CoasterSaveData& track = *blueprint->coasterSaveData;
    TrackLayoutParameters lap{.duration = track.duration, .averageSpeed = track.avSpeed, .averageBanking = track.avBanking};
    lap.drops = track.dropCount;
    lap.inversions = static_cast<int32_t>(track.inversionCount);
    lap.airTime = track.airTimeCount;
    lap.averageHeight = track.avHeight;
    // The length is taken straight from the track, and the other rows are made by RowsOfLap from
    // the values copied into lap.
    std::vector<Row> rows{{.statName = "CurrentLength", .value = track.lenght}};
    for (const LapRow& row : RowsOfLap(lap)) rows.push_back({.statName = row.stat, .value = row.value});
    ShowPage(false, rows);
}
void BigCardStatsUI::ShowPage(bool isLeft, const std::vector<Row>& rows) {
    // Without this the rows of the other page would stay in the list.
    ClearItemsList();
    for (const Row& row : rows) AddStatItemPrefab(row);
    SortStats();
    SetShown(arrowRight, isLeft);
    SetShown(arrowLeft, !isLeft);
}

}  // namespace Kelvane::Orvo
