/*
 * Fills a grid of bars with the statistics of a building, of a coaster's test results or of the
 * park entrance. Each of the three Show methods for these stores its source, activates the panel
 * and refreshes; OnUpdate repeats the refresh about every two seconds. A refresh builds the rows
 * for the stored source, and Show sorts them and puts them into bars that are reused. No current
 * entity means the entrance, so the source has to be stored before the refresh.
 */
#include "game/HUD/InfoPanels/InfoPanelStatsPanel.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Theme.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/StatDescriptionData.h"
#include "game/Cardulum/Cards/StatDescriptions.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Cards/Stats.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Cardulum/Views/StatItem.h"
#include "game/CoasterBuilder/Track/LapRows.h"
#include "game/CoasterBuilder/Views/CoasterEditEINResultsInfo.h"
#include "game/HUD/InfoPanels/StatsBar.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Simulation/CoverageSystem.h"
#include "game/Simulation/SimulationManager.h"

namespace Kelvane::Orvo {

REFLECT(InfoPanelStatsPanel, bars, statBarPrefab)

namespace {

constexpr float TIME_BETWEEN_UPDATES_IN_SECONDS = 2;

// A colour name that the theme lacks gives white instead of an error.
engine::Color ColorOf(const char* name) { return engine::Theme::Current().FindColor(name).value_or(engine::Color::WHITE); }
engine::Color UsualGround() { return ColorOf("sand/60"); }
engine::Color SpecialGround() { return ColorOf("sun/35"); }
engine::Color ExpertGround() { return ColorOf("grape/30"); }

// Decoration lifts what it is worth through a bonus of its own.
bool IsHelpedByExpert(const ParkEntity& entity, StatEnum stat) {
    // A modifier counts as an expert's if its owner is a ParkExpert; modifiers of other owners do
    // not change the ground.
    const auto isExperts = [](const auto& modifier) { return dynamic_cast<const ParkExpert*>(modifier->GetOwner()) != nullptr; };
    return std::ranges::any_of(entity.TryGetStatModifiers(stat), isExperts) ||
           (stat == StatEnum::Decoration && std::ranges::any_of(entity.TryGetStatModifiers(StatEnum::DecorationBonus), isExperts));
}

}  // namespace

// ---- What it shows

void InfoPanelStatsPanel::ShowEntity(ParkEntity& entity) {
    currentParkEntity = &entity;
    // Results of an earlier coaster test would otherwise be shown in place of the entity's own
    // statistics.
    coasterResults = nullptr;
    Host().SetActive(true);
    RefreshDetailedStatsValues();
}
void InfoPanelStatsPanel::ShowParkEntrance(const std::string& text) {
    currentParkEntity = nullptr;
    priceQuality = text;
    // The panel has to be active before the refresh, which does nothing while it is hidden.
    Host().SetActive(true);
    RefreshDetailedStatsValues();
}
void InfoPanelStatsPanel::ShowCoasterResults(ParkEntity& coaster, const CoasterEditEINResultsInfo& results) {
    currentParkEntity = &coaster;
    // The panel holds its own copy, because later refreshes read the results again after the
    // caller has moved on.
    coasterResults = std::make_shared<CoasterEditEINResultsInfo>(results);
    Host().SetActive(true);
    RefreshDetailedStatsValues();
}
void InfoPanelStatsPanel::Hide() { Host().SetActive(false); }
bool InfoPanelStatsPanel::IsShown() const { return Host().IsActive(); }

void InfoPanelStatsPanel::OnUpdate() {
    timeToUpdate += engine::Clock::DeltaTime();
    if (timeToUpdate > TIME_BETWEEN_UPDATES_IN_SECONDS) RefreshDetailedStatsValues();
}

void InfoPanelStatsPanel::RefreshDetailedStatsValues() {
    // Reset before the test, so each refresh, whether by timer or by a call, starts a new full
    // interval.
    timeToUpdate = 0;
    if (!IsShown()) return;
    const ParkEntity* const entity = currentParkEntity.Get();
    // The entity is tested first, so results left from a coaster do not matter while the entrance
    // is shown.
    Show(!entity ? RowsOfEntrance() : coasterResults ? RowsOf(*entity, *coasterResults) : RowsOf(*entity));
}

void InfoPanelStatsPanel::Show(Rows rows) {
    // Rows without a description go first, since the sorting and the bars both read it. The stable
    // sort keeps rows of equal displayOrder in the order they were added.
    std::erase_if(rows, [](const Row& row) { return !row.description; });
    std::ranges::stable_sort(rows, {}, [](const Row& row) { return row.description->displayOrder; });
    // Bars are added only when there are too few and are never destroyed here: after 9 rows, a
    // building with 5 uses the first five and the other four are hidden.
    while (shownBars.size() < rows.size()) {
        auto* const bar = statBarPrefab ? statBarPrefab->Instantiate(bars).Get<StatsBar>() : nullptr;
        if (!bar) return;
        shownBars.push_back(bar);
    }
    for (size_t i = 0; i < shownBars.size(); ++i) {
        shownBars[i]->Host().SetActive(i < rows.size());
        if (i < rows.size()) shownBars[i]->Show(*rows[i].description, rows[i].value, rows[i].ground);
    }
    // One column for each four rows begun, from one to three: 4 rows give 1, 5 give 2, 9 give 3,
    // and 13 still give 3. No rows give 1.
    if (auto* const grid = bars->Get<engine::GridLayout>()) grid->SetColumns(std::clamp(static_cast<int32_t>(rows.size() + 3) / 4, 1, 3));
}

// ---- Its rows

void InfoPanelStatsPanel::Add(Rows& rows, const char* key, const std::string& value, bool isBoosted) {
    // The description may be missing here; Show drops such a row.
    rows.push_back({TryGetStatDescription(key), value, isBoosted ? SpecialGround() : UsualGround()});
}
void InfoPanelStatsPanel::Add(Rows& rows, const char* key, float value, bool isBoosted) {
    // Tested here already, because the number cannot be turned into text without its description.
    if (const auto description = TryGetStatDescription(key))
        Add(rows, key, BaseCardData::GetStatValueText(value, false, {}, *description), isBoosted);
}

// The value comes from the caller, so test results can be shown with the entity's description.
// Durability is the exception and takes its text from the entity itself.
void InfoPanelStatsPanel::AddEntityStat(Rows& rows, const ParkEntity& entity, StatEnum stat, int32_t value) {
    const auto description = TryGetStatDescription(entity, stat);
    if (!description) return;
    const bool isDurability = stat == StatEnum::Durability;
    const std::string text =
        isDurability ? GetDurabilityText(entity) : BaseCardData::GetStatValueText(static_cast<float>(value), false, {}, *description);
    const bool isSpecial = entity.HasLegendaryStatModifier(stat) || StatItem::IsStatSpecial(stat) || text == StatsBar::INFINITE ||
                           (isDurability && Account::Instance()->IsVIP());
    // The special ground wins over the expert's, so a legendary statistic that an expert also
    // helps looks special.
    rows.push_back({description, text, isSpecial ? SpecialGround() : IsHelpedByExpert(entity, stat) ? ExpertGround() : UsualGround()});
}

// What the player has added stands apart: "4 h + 30 min".
std::string InfoPanelStatsPanel::GetDurabilityText(const ParkEntity& entity) {
    const auto* const breakable = entity.GetBrick<BreakableBrick>();
    if (!breakable || !entity.HasDurability()) return StatsBar::INFINITE;
    // The stat value includes the modifiers, so their sum is taken off to get the building's own
    // part: 270 minutes with a bonus of 30 become 240 and 30. Without a positive bonus only the
    // first part is shown.
    int32_t bonus = 0;
    for (const auto& modifier : entity.TryGetStatModifiers(StatEnum::Durability))
        bonus += modifier->modifierStat->GetModifier(modifier->GetLevel());
    const auto minutes = [](int32_t count) { return Localization::Instance()->StringFormatMinutes(count, true); };
    const std::string own = minutes(entity.GetStatValue(StatEnum::Durability) - bonus);
    return bonus > 0 ? own + " + " + minutes(bonus) : own;
}

// The figure is the coverage for the whole kind and not for this one building. It is a fraction
// turned into percent: 0.45 becomes 45, and a negative value becomes 0.
void InfoPanelStatsPanel::AddCoverage(Rows& rows, const ParkEntity& entity) {
    const CoverageTypeEnum kind = entity.card->GetMainCoverage();
    const bool helpsBuildings = entity.IsInfoBooth() || entity.IsMaintenance() || ParkEntityIdentityHelper::IsCollectorBooth(entity);
    if (kind != CoverageTypeEnum::None)
        Add(rows, helpsBuildings ? "ActivityCoverage" : "PathCoverage", std::max(0.f, CoverageSystem::GetCoverageForType(kind)) * 100);
}

InfoPanelStatsPanel::Rows InfoPanelStatsPanel::RowsOf(const ParkEntity& entity) {
    Rows rows;
    for (const StatEnum stat : Stats::All()) {
        int32_t value = 0;
        // The value is filled in by the second test, so a statistic gets a row only if the card
        // displays it and the entity has it.
        if (!entity.card->ShouldDisplayStat(stat) || !entity.TryGetStatValue(stat, value)) continue;
        // The range brings a second row with the coverage reached, beside its own.
        if (stat == StatEnum::CoverageRange) AddCoverage(rows, entity);
        AddEntityStat(rows, entity, stat, value);
    }
    return rows;
}

InfoPanelStatsPanel::Rows InfoPanelStatsPanel::RowsOf(const ParkEntity& coaster, const CoasterEditEINResultsInfo& results) {
    Rows rows;
    for (const LapRow& row : RowsOfLap(results.layout)) Add(rows, row.stat, row.value);
    // Both lengths come from the results and not from the coaster, which serves for descriptions
    // and modifiers.
    AddEntityStat(rows, coaster, StatEnum::CoasterTrackLength, results.coasterLength);
    AddEntityStat(rows, coaster, StatEnum::MaxLength, results.coasterMaxLength);
    return rows;
}

InfoPanelStatsPanel::Rows InfoPanelStatsPanel::RowsOfEntrance() const {
    Rows rows;
    Add(rows, "QualityPrice", priceQuality);
    const MainHUDView* const hud = MainHUDView::Instance();
    const SimulationManager* const simulation = SimulationManager::Instance();
    const SeasonalManager* const seasons = SeasonalManager::Instance();
    // Without the HUD or the simulation this row is left out and the others still appear. It reads
    // like "120 / 400", with a negative guest count shown as 0.
    if (hud && simulation)
        Add(rows, "Load",
            std::to_string(std::max(0, hud->GetCurrentPeepAmountValue())) + " / " + std::to_string(simulation->RealParkCapacity()),
            seasons && seasons->GetCurrentSeasonalPeepsBoost() > 0);
    if (const Park* const park = Park::Instance())
        Add(rows, "HourlyRevenue", static_cast<float>(park->GetParkEntrance().GetHourlyRevenue()),
            seasons && seasons->GetCurrentSeasonalRevenueBoost() > 0);
    return rows;
}

}  // namespace Kelvane::Orvo
