/*
 * Colours the park's buildings by a chosen measure, with numbers above them and a total or average
 * in the panel. Choosing a heat map or a filter leads to UpdateHeatmap, which starts
 * ComputeAndTint as a task. That measures each entity once per heat map, spread over frames, and
 * keeps the results until the view closes; a change of filter just paints and sums them anew.
 * Results belong to entities by position in the list. The enum values for heat maps and filters
 * serve as indexes into several tables, which must keep the same order.
 */
#include "game/Simulation/HeatmapsView.h"

#include <algorithm>
#include <cmath>

#include "engine/app/Engine.h"
#include "engine/core/Numbers.h"
#include "engine/host/Host.h"
#include "engine/render/Picture.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/AI/PeepSpawner.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/Cardulum/Cards/ServiceData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Views/StatTooltip.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Gfx/QualitySettings.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/L10N/Localization.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/Park/World/World.h"
#include "game/Player/Account.h"
#include "game/Simulation/MarketingCampaignsManagerTypes.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/GenericCategoryToggle.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(HeatmapsView, categoryToggle, categoryList, heatmapsTypeSprites, scenarioHeatmapsTypeSprites, waterParkHeatmapsTypeSprites,
        gradientImage, questionMark, categoryButtons, totalAmountLabelText, totalAmountValueText, loadingOverlay)
REFLECT_BASE(HeatmapsView, BaseView)
REFLECT_OPERATIONS(HeatmapsView, UI_CloseButton, UI_ShowHeatmapTooltip)

namespace {

using Filter = HeatmapCategoryFilter;

constexpr double SECONDS_PER_FRAME = 0.02;  // that the computation may take

// What each heat map is called and explained by, and the filters that it offers. The first one is chosen with it.
struct Kind {
    const char *name, *tooltip;
    // Must not be empty, since choosing a heat map takes the front one.
    std::vector<Filter> filters;
    bool isSum;  // of money or value; the others have an average
};
// The rows stand in the order of HeatmapType, which is used as the index. There is no row for
// None, so a heat map must be chosen before this is called.
const Kind& GetKind(HeatmapType type) {
    static const Kind KINDS[]{{"satisfaction", "satisfaction", {Filter::All, Filter::Shop, Filter::Resto, Filter::Rides}, false},
                              {"revenue", "revenue_per_hour", {Filter::All, Filter::Shop, Filter::Resto, Filter::Rides}, true},
                              {"load", "load", {Filter::All, Filter::Utilities, Filter::Shop, Filter::Resto, Filter::Rides}, false},
                              {"park_value",
                               "park_value",
                               {Filter::All, Filter::Decorations, Filter::Utilities, Filter::Shop, Filter::Resto, Filter::Rides},
                               true},
                              {"decoration_value", "decoration", {Filter::Rides}, false}};
    return KINDS[static_cast<size_t>(type)];
}

// From red by yellow to green.
engine::Color GetScaleColor(float value) {
    static constexpr engine::Color SCALE[]{
        {0.85f, 0, 0, 1}, {0.8f, 0.45f, 0, 1}, {0.82f, 0.85f, 0, 1}, {0.53f, 0.85f, 0, 1}, {0, 0.85f, 0.03f, 1}};
    // Five colours make four bands. A value of 0.6 gives place 2.4, which is band 2 and 40 percent
    // of the way from the third colour to the fourth. NaN counts as 0, since clamp would let it
    // through.
    const float place = std::clamp(std::isnan(value) ? 0 : value, 0.f, 1.f) * 4;
    // A value of 1 gives place 4. Held at band 3 it yields the last colour exactly, and band + 1
    // stays within the table.
    const size_t band = std::min<size_t>(3, static_cast<size_t>(place));
    return SCALE[band] + (SCALE[band + 1] - SCALE[band]) * (place - static_cast<float>(band));
}

// An entity without a card, or with a type not listed here, gets None. It is then seen under All
// but under no single category.
Filter GetFilter(const ParkEntity& entity) {
    switch (entity.card ? entity.card->cardType : CardTypeEnum::None) {
        case CardTypeEnum::BYO:
        case CardTypeEnum::FlatRide:
            return Filter::Rides;
        case CardTypeEnum::Prop:
            return Filter::Decorations;
        case CardTypeEnum::Resto:
        case CardTypeEnum::Cart:
        case CardTypeEnum::Stand:
            return Filter::Resto;
        case CardTypeEnum::Shop:
            return Filter::Shop;
        case CardTypeEnum::Utilities:
            return Filter::Utilities;
        default:
            return Filter::None;
    }
}

// A maximum of 0 gives 0, so a park where nothing earns yet has no division by zero.
float GetShare(float value, float maximum) { return maximum > 0 ? value / maximum : 0; }

// Leaves out the entities that have no load to show. A missing card passes the two casts, since a
// dynamic_cast of null gives null.
bool HasLoad(const ParkEntity& entity) {
    return !ParkEntityIdentityHelper::IsProp(entity) && !entity.IsMaintenance() && !entity.IsInfoBooth() && !entity.IsJanitor() &&
           !ParkEntityIdentityHelper::IsEntertainerBooth(&entity) && !ParkEntityIdentityHelper::IsCollectorBooth(entity) &&
           !dynamic_cast<const SecurityGuardBoothData*>(entity.card.get()) && !dynamic_cast<const PhotoBoothData*>(entity.card.get());
}

bool HasValue(const ParkEntity& entity) {
    // An entity counts as a trophy if its card names an achievement that unlocks it.
    const bool isTrophy = entity.card && !entity.card->achievementUnlock.empty();
    return !isTrophy && !dynamic_cast<const PhotoBoothData*>(entity.card.get());
}

float GetParkLoad() {
    const SimulationManager& simulation = *SimulationManager::Instance();
    // Can exceed 1 with more guests than the capacity. The colour scale clamps that, the
    // percentage shown does not.
    return GetShare(static_cast<float>(simulation.GetPeepsInThePark()), static_cast<float>(simulation.RealParkCapacity()));
}

// What the entrance would earn with the highest price that guests still take.
float GetMostEntranceRevenue() {
    const SimulationManager& simulation = *SimulationManager::Instance();
    const auto expensive = SimulationParameters::GetEntrancePriceBonusByType(EntrancePriceBonusTypeEnum::Expensive);
    if (!expensive) return 0;
    // With a default price of 100 and a threshold of 0.5 the price is 100 * 1.5 - 1 = 149, one
    // below the point where it counts as expensive. A capacity of 200 then gives 29800.
    const float price = simulation.GetParkValues().parkEntranceDefaultPrice * (1 + expensive->parkPriceRatioTresholdMin) - 1;
    return price * static_cast<float>(simulation.RealParkCapacity());
}

// Takes a number out of 100, not a share. Callers multiply, and round in the way they want, before
// the call.
std::string Percent(float value) { return Localization::Instance()->StringFormatIntPercentage(engine::ToInteger(value)); }

}  // namespace

// ---- Opening and closing

void HeatmapsView::TransitionIn() {
    EventSystem::Register<UIEvent>(this);
    if (QualitySettings* const quality = QualitySettings::Instance()) quality->EnableShadows(false);
    if (Park* const park = Park::Instance()) {
        park->GetPeepSpawner().ActivatePeeps(false);
        World::Instance()->SetPropsVisibility(false);
        for (const auto& entity : park->GetParkEntities()) entity->SetVisualizingMode(true);
    }
    EventSystem::Dispatch<GameStateEvent::HeatmapsState>();
    EventSystem::Dispatch<CampaignBoostEvents::OnTrainShouldPause>();

    // In the order of HeatmapCategoryFilter: the index is cast to the filter when the button is
    // pressed.
    static constexpr const char* FILTER_NAMES[]{"enum__card_type__FlatRide",  "enum__card_type__Resto", "enum__card_type__Shop",
                                                "enum__card_type__Utilities", "enum__card_type__Prop",  "view__heatmaps__tab_all"};
    // Stops at the shorter of the two, so the template may have fewer buttons than there are
    // names.
    for (size_t i = 0; i < std::min(categoryButtons.size(), std::size(FILTER_NAMES)); ++i) {
        categoryButtons[i]->SetName(Localization::Instance()->GetLocalizedString(FILTER_NAMES[i]));
        categoryButtons[i]->SetOnSelectCategory({this, [this, i] { UI_SetCategoryFilter(static_cast<Filter>(i)); }});
    }
    DrawGradientBar();
    CreateToggles();
    // Needed on each opening, because creating the toggles chooses nothing. The current heat map
    // is None at this point, so the call is not taken for a repeat and makes no tab sound.
    OnHeatmapsCategorySelected(HeatmapType::Satisfaction);
    EventSystem::Dispatch<TutorialEvent::Tutorial>("OpenHeatMap");
    BaseView::TransitionIn();
}

void HeatmapsView::TransitionOut(ViewTransitionComplete onOutComplete) {
    EventSystem::Unregister<UIEvent>(this);
    // Stopped before the tints are removed, as a computation still running could paint the
    // buildings again afterwards.
    computation.Stop();
    ResetParkEntitiesTint();
    if (QualitySettings* const quality = QualitySettings::Instance()) quality->EnableShadows(true);
    if (Park* const park = Park::Instance()) {
        park->GetPeepSpawner().ActivatePeeps(true);
        World::Instance()->SetPropsVisibility(true);
    }
    EventSystem::Dispatch<GameStateEvent::QuitHeatmapsState>();
    EventSystem::Dispatch<CampaignBoostEvents::OnTrainShouldResume>();
    // Back to None, so that the next opening goes through the whole selection even if it starts
    // with the same heat map.
    currentHeatmap = HeatmapType::None;
    currentCategoryFilter = Filter::None;
    // The results fit the entity list by position and would not match once buildings have been
    // added or removed.
    bufferedHeatmapInfo.clear();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void HeatmapsView::UI_CloseButton() {
    Close();
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
}

void HeatmapsView::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // These presses lead elsewhere in the game, so the view gives way to them.
    for (const UIEvent press : {UIEvent::BuildButtonPressed, UIEvent::OpenPackPressed, UIEvent::MainHUDUIButtonPressed,
                                UIEvent::CardUpgradePressed, UIEvent::ItemsLocatorPressed, UIEvent::ShopButtonPressed})
        if (gameEvent == press) return UI_CloseButton();
}

// The legend fills the shape of its picture with the colours that the buildings get.
void HeatmapsView::DrawGradientBar() {
    const std::shared_ptr<engine::Picture> shape = gradientImage ? gradientImage->GetPicture() : nullptr;
    if (!shape) return;
    // Drawn into a new picture, so that the shape, which may be in use elsewhere, is not changed.
    const auto legend = engine::Make<engine::Picture>(shape->Width(), shape->Height());
    for (int x = 0; x < shape->Width(); ++x) {
        // Divided by the width less one, so that the last column gets exactly 1 and the end of the
        // scale. In a picture 101 wide, column 50 gets 0.5.
        engine::Color color = GetScaleColor(static_cast<float>(x) / static_cast<float>(shape->Width() - 1));
        for (int y = 0; y < shape->Height(); ++y) {
            // Colour comes from the scale, transparency from the shape, which keeps its outline.
            color.a = shape->Pixel(x, y).a;
            legend->SetPixel(x, y, color);
        }
    }
    legend->Apply();
    gradientImage->SetPicture(legend);
}

void HeatmapsView::CreateToggles() {
    // The toggles are made once. On later openings the list already has children and is left as it
    // is.
    if (!categoryToggle || !categoryList || categoryList->ChildCount() > 0) return;
    // The water park is asked first, then the scenario. Either falls through to the general icons
    // if it has none of its own.
    const auto& icons = SystemManager::IsPlayingWaterPark() && !waterParkHeatmapsTypeSprites.empty() ? waterParkHeatmapsTypeSprites
                        : SystemManager::IsPlayingScenario() && !scenarioHeatmapsTypeSprites.empty() ? scenarioHeatmapsTypeSprites
                                                                                                     : heatmapsTypeSprites;
    // In the order of HeatmapType, as the index is cast to it below.
    static constexpr const char* TAGS[]{"HeatmapsView_SatisfactionToggleBackground", "HeatmapsView_RevenueToggleBackground",
                                        "HeatmapsView_LoadToggleBackground", "HeatmapsView_ParkValueToggleBackground",
                                        "HeatmapsView_ParkDecorationToggleBackground"};
    auto* group = categoryList->Get<engine::ToggleGroup>();
    if (!group) group = &categoryList->Add<engine::ToggleGroup>();
    for (size_t i = 0; i < std::size(TAGS); ++i) {
        const auto type = static_cast<HeatmapType>(i);
        engine::SceneObject& object = categoryToggle->Instantiate(categoryList);
        object.SetTag(TAGS[i]);
        auto* const toggle = object.Get<GenericCategoryToggle>();
        if (!toggle) continue;
        toggle->SetName(Localization::Instance()->GetLocalizedString(std::string("view__heatmaps__title__") + GetKind(type).name));
        if (i < icons.size()) toggle->SetIconSprite(icons[i]);
        // Set before the action is attached, so that switching on the first toggle does not
        // already select a heat map.
        toggle->SetIsOn(i == 0);
        if (toggle->GetToggle()) toggle->GetToggle()->SetGroup(group);
        toggle->SetToggleAction({this, [this, type](bool isOn) {
                                     // The group also switches the previous toggle off. That call
                                     // is ignored, so that one press gives one selection.
                                     if (isOn) OnHeatmapsCategorySelected(type);
                                 }});
    }
}

// ---- Choosing

void HeatmapsView::OnHeatmapsCategorySelected(HeatmapType type) {
    // Choosing the current heat map again does nothing, which also spares a second analytics
    // event.
    if (type == currentHeatmap || type == HeatmapType::None) return;
    // Silent for the first selection, which comes from opening the view and not from a press.
    if (currentHeatmap != HeatmapType::None) SoundManager::Play(&SoundBank::TabSelect);
    currentHeatmap = type;
    // Each heat map starts with its own first filter, as it may not offer the one chosen before.
    // DecorationValue, for one, has just Rides. It must be set before the buttons and the total
    // are drawn, since both read it.
    currentCategoryFilter = GetKind(type).filters.front();
    ShowCategoryButtons();
    AnalyticsWrapper::SendEvent(
        "checkHeatmaps", {{"checkHeatMapPlayerLevel", Account::GetPlayerLevel()},
                          {"checkHeatmapsTab", std::string(engine::NameOf(type))},
                          {"checkHeatmapsParkContext", std::string(engine::NameOf(SystemManager::Instance()->CurrentGameStatus()))}});
    UpdateHeatmap();
}

void HeatmapsView::UI_SetCategoryFilter(HeatmapCategoryFilter filter) {
    if (filter == currentCategoryFilter) return;
    SoundManager::Play(&SoundBank::TabSelect);
    currentCategoryFilter = filter;
    ShowCategoryButtons();
    // The measurements don't depend on the filter, so once they are complete this paints and sums
    // without measuring again.
    UpdateHeatmap();
}

void HeatmapsView::ShowCategoryButtons() {
    const std::vector<Filter>& offered = GetKind(currentHeatmap).filters;
    for (size_t i = 0; i < categoryButtons.size(); ++i) {
        const auto filter = static_cast<Filter>(i);
        // The button's index is its filter. Buttons that this heat map does not offer are hidden
        // rather than disabled.
        SetShown(categoryButtons[i], std::ranges::find(offered, filter) != offered.end());
        categoryButtons[i]->Refresh(filter == currentCategoryFilter, false);
    }
}

void HeatmapsView::SetTotalLabel() {
    // In the order of HeatmapCategoryFilter. Revenue with All, for example, gives the key
    // view__heatmaps__total_all.
    static constexpr const char* ENDINGS[]{"ride", "resto", "shop", "utilites", "decoration", "all"};
    const std::string key = std::string("view__heatmaps__") + (GetKind(currentHeatmap).isSum ? "total_" : "average_") +
                            ENDINGS[static_cast<size_t>(currentCategoryFilter)];
    SetText(totalAmountLabelText, Localization::Instance()->GetLocalizedString(key));
}

void HeatmapsView::UI_ShowHeatmapTooltip() {
    if (!questionMark) return;
    // One name serves two texts: for Satisfaction the keys are
    // view__stats__name__heatmap__satisfaction and the same with desc.
    const std::string kind = std::string("heatmap__") + GetKind(currentHeatmap).tooltip;
    questionMark->SetString("view__stats__name__" + kind, "view__stats__desc__" + kind);
    questionMark->UI_StatTooltipPressed();
}

// ---- Numbers and colours

void HeatmapsView::UpdateHeatmap() {
    SetTotalLabel();
    SetText(totalAmountValueText, "0");
    SetShown(loadingOverlay, true);
    // The earlier task must end first, or it could go on to write its results over those of the
    // new one. The overlay and the 0 stay until the new task is through.
    computation.Stop();
    computation = StartTask(ComputeAndTint());
}

engine::Task<> HeatmapsView::ComputeAndTint() {
    // No park means no results, and the task ends with the overlay still shown.
    const Park* const park = Park::Instance();
    if (!park) co_return;
    const auto entities = park->GetParkEntities();  // none comes or goes while the view is open
    // Each heat map is measured once per opening. A second visit goes straight to the tinting,
    // without waiting for a frame.
    if (!bufferedHeatmapInfo.contains(currentHeatmap)) {
        const engine::Host& host = engine::Engine::Get().GetHost();
        double started = host.SteadySeconds();
        // Collected in a local list and stored when complete. A task stopped halfway leaves
        // nothing behind that could pass for a full result.
        std::vector<HeatmapInfo> infos;
        for (const auto& entity : entities) {
            infos.push_back(Measure(*entity, currentHeatmap));
            // Checked after an entity is measured, so each frame gets at least one done, however
            // slow it is.
            if (host.SteadySeconds() - started < SECONDS_PER_FRAME) continue;
            co_await engine::NextFrame();
            // The clock starts anew after the wait, otherwise the time between frames would use up
            // the allowance.
            started = host.SteadySeconds();
        }
        bufferedHeatmapInfo[currentHeatmap] = std::move(infos);
    }
    TintParkEntities(entities);
    TintEntrance();
    SetText(totalAmountValueText, GetTotalAmountValue());
    SetShown(loadingOverlay, false);
}

// The filter is stored with the result but does not limit what is measured. A case that breaks
// early leaves entityText empty, which means that the entity has no number: it gets no marker and
// is not part of the total.
HeatmapsView::HeatmapInfo HeatmapsView::Measure(ParkEntity& entity, HeatmapType type) {
    const SimulationManager& simulation = *SimulationManager::Instance();
    const Localization& texts = *Localization::Instance();
    HeatmapInfo info{.filter = GetFilter(entity)};
    int32_t stat = 0;
    switch (type) {
        case HeatmapType::Satisfaction:
            if (!entity.TryGetStatValue(StatEnum::Satisfaction, stat)) break;
            // The stat runs in hundredths: 85 gives an amount of 0.85 for the colour and the text
            // "+ 85%".
            info.amount = static_cast<float>(stat) / 100;
            info.entityText = "+ " + Percent(static_cast<float>(stat));
            info.entityColor = GetScaleColor(info.amount);
            break;
        case HeatmapType::Revenue: {
            const auto* const brick = entity.GetBrick<BasicBrick>();
            if (!brick || info.filter == Filter::Decorations || info.filter == Filter::Utilities) break;
            // A building that is not connected earns 0. It still gets a text, so it is shown and
            // counted, unlike a decoration or utility.
            info.amount = entity.ConnectedToEntrance() ? brick->GetCashFlowWithModifiers() : 0;
            info.entityText = texts.StringFormatGameCurrency(info.amount);
            // Coloured against the highest revenue from the presimulation, not against a fixed
            // amount.
            info.entityColor = GetScaleColor(GetShare(info.amount, simulation.GetPresimulationResults().revenuePerHourMax));
            break;
        }
        case HeatmapType::Load: {
            const auto* const brick = entity.GetBrick<BasicBrick>();
            if (!brick || !HasLoad(entity)) break;
            // Capped, so an overfull ride shows 100 percent and does not push up the average.
            info.amount = std::min(1.f, brick->GetRideLoad());
            // Rounded up, so that a load above zero is not shown as 0: 0.421 becomes 43 percent.
            info.entityText = Percent(std::ceil(info.amount * 100));
            info.entityColor = GetScaleColor(info.amount);
            break;
        }
        case HeatmapType::Value: {
            if (!HasValue(entity)) break;
            const uint64_t value = SimulationManager::GetTotalInstanceValue(entity);
            info.amount = static_cast<float>(value);
            // The text is made from the whole number, as a float can't hold large values exactly.
            // The float serves the colour and the total.
            info.entityText = texts.StringFormatParkValue(static_cast<int64_t>(value), true);
            info.entityColor = GetScaleColor(GetShare(info.amount, simulation.GetParkValues().totalValueMax));
            break;
        }
        case HeatmapType::DecorationValue:
            if (!entity.TryGetStatValue(StatEnum::DecorationInfluence, stat)) break;
            info.amount = static_cast<float>(stat) / 100;
            info.entityText = Percent(static_cast<float>(stat));
            info.entityColor = GetScaleColor(info.amount);
            break;
        case HeatmapType::None:
            break;
    }
    return info;
}

bool HeatmapsView::IsShown(const HeatmapInfo& info) const {
    // An entity with the filter None passes for All and for nothing else.
    return currentCategoryFilter == Filter::All || info.filter == currentCategoryFilter;
}

void HeatmapsView::TintParkEntities(const std::vector<std::shared_ptr<ParkEntity>>& entities) const {
    ParkEntitiesIconMarkerManager* const markers = ParkEntitiesIconMarkerManager::Instance();
    // The heat map must have been measured by now, as at throws when there is no entry.
    const std::vector<HeatmapInfo>& infos = bufferedHeatmapInfo.at(currentHeatmap);
    // Pairs results and entities by position, which is why the list must be the one that was
    // measured. The smaller size keeps both accesses in range.
    for (size_t i = 0; i < std::min(infos.size(), entities.size()); ++i) {
        ParkEntity& entity = *entities[i];
        const HeatmapInfo& info = infos[i];
        entity.Tint(IsShown(info) ? info.entityColor : GRAY);
        if (!markers) continue;
        // An entity can pass the filter and still have no number. Its marker is then hidden, like
        // that of an entity outside the filter.
        if (IsShown(info) && !info.entityText.empty())
            markers->SetParkEntityIconMarkerToHeatmapMode(entity, info.entityText);
        else
            ParkEntitiesIconMarkerManager::HideParkEntityIconMarker(entity, true);
    }
}

void HeatmapsView::TintEntrance() const {
    ParkEntrance& entrance = Park::Instance()->GetParkEntrance();
    ParkEntitiesIconMarkerManager* const markers = ParkEntitiesIconMarkerManager::Instance();
    const bool isRevenue = currentHeatmap == HeatmapType::Revenue;
    // The entrance belongs to no single category and has figures for revenue and load alone. In
    // other cases it is grey and without a marker.
    if (currentCategoryFilter != Filter::All || (!isRevenue && currentHeatmap != HeatmapType::Load)) {
        entrance.TintParkEntranceBuilding(GRAY);
        if (!markers) return;
        // Put back to regular mode before it is hidden, so that it does not keep a number from an
        // earlier heat map.
        markers->SetParkEntranceIconMarkerToRegularMode();
        markers->HideEntranceIconMarker();
        return;
    }
    const float revenue = static_cast<float>(entrance.GetHourlyRevenue());
    // Revenue is measured against the most that the entrance could earn, load against the capacity
    // of the park.
    entrance.TintParkEntranceBuilding(GetScaleColor(isRevenue ? GetShare(revenue, GetMostEntranceRevenue()) : GetParkLoad()));
    // The park's load is rounded to the nearest number here, while the loads of single buildings
    // are rounded up.
    if (markers)
        markers->SetParkEntranceIconMarkerToHeatmapMode(isRevenue ? Localization::Instance()->StringFormatGameCurrency(revenue)
                                                                  : Percent(engine::Round(GetParkLoad() * 100)));
}

std::string HeatmapsView::GetTotalAmountValue() const {
    const Localization& texts = *Localization::Instance();
    double sum = 0;
    int32_t count = 0;
    const auto add = [&](float amount) { sum += static_cast<double>(amount), ++count; };
    // Takes the same entities that have a marker with a number, so the total fits what is seen on
    // the map. Those without a number don't pull down an average.
    for (const HeatmapInfo& info : bufferedHeatmapInfo.at(currentHeatmap))
        if (IsShown(info) && !info.entityText.empty()) add(info.amount);
    // Under All the entrance joins in as one more entry, with the same weight in an average as a
    // single building.
    const bool isWithEntrance = currentCategoryFilter == Filter::All;
    if (isWithEntrance && currentHeatmap == HeatmapType::Revenue)
        add(static_cast<float>(Park::Instance()->GetParkEntrance().GetHourlyRevenue()));
    if (isWithEntrance && currentHeatmap == HeatmapType::Load) add(GetParkLoad());
    // Nothing to count gives a plain 0 for sums as well, and keeps the average from dividing by
    // zero.
    if (count == 0) return "0";
    if (currentHeatmap == HeatmapType::Revenue) return texts.StringFormatGameCurrency(static_cast<float>(sum));
    if (currentHeatmap == HeatmapType::Value) return texts.StringFormatParkValue(static_cast<int64_t>(sum));
    // For satisfaction, 0.8 and 0.75 give 77.5, shown as 77. Loads of 0.5, 0.25 and 0.25 give 33.3
    // and are rounded up to 34, like the single loads.
    const float average = static_cast<float>(sum / count) * 100;
    return Percent(currentHeatmap == HeatmapType::Load ? std::ceil(average) : std::floor(average));
}

void HeatmapsView::ResetParkEntitiesTint() const {
    const Park* const park = Park::Instance();
    if (!park) return;
    ParkEntitiesIconMarkerManager* const markers = ParkEntitiesIconMarkerManager::Instance();
    // Goes over the park's own list and not over the results, so it also works if the view closes
    // before anything has been measured.
    for (const auto& entity : park->GetParkEntities()) {
        if (markers) markers->SetParkEntityIconMarkerToRegularMode(*entity);
        entity->SetVisualizingMode(false);
        entity->RemoveTint();
    }
    // The entrance is not among the entities and needs its own reset.
    park->GetParkEntrance().RemoveParkEntranceBuildingTint();
    if (!markers) return;
    markers->SetParkEntranceIconMarkerToRegularMode();
    // Undoes the hiding in TintEntrance, which would otherwise outlast the view.
    markers->ShowEntranceIconMarker();
}

}  // namespace Kelvane::Orvo
