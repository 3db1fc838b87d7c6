#include "game/CoasterBuilder/Views/CoasterEditEINResultsView.h"

#include <cmath>

#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/InfoPanels/InfoPanelStatsPanel.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CoasterRatingUI, title, number, addedValue, valueText, addedValueText, addedValueSignText, ratingText, previousValueText,
        previousRatingText, previousDifferenceText)
REFLECT(Kelvane::Orvo::CoasterEditEINResultsView, intensity, excitement, nausea, testResultsTitle, previousResultsTitle, ribbon,
        testResultsEINStatsPanel, testResultsButtonsPanel, fullVisiblePanel, topPanel, bottomPanel, blockingPanel, previousResultsPanel,
        previousBackground, titleAreaValidateButton, hideShowPanelsButton, openClosePreviousResultsArrowObject,
        openClosePreviousResultsArrowImage, statsPanel)
REFLECT_OPERATIONS(Kelvane::Orvo::CoasterEditEINResultsView, UI_EINResultsMoreInfoButton, UI_CloseEINResultsMoreInfoButton,
                   UI_OpenPreviousResultsPanel, UI_HideShowPanels)

namespace Kelvane::Orvo {

namespace {

using Rating = CoasterEditEINResultsInfo::Rating;
constexpr engine::Color BETTER{0.000784f, 0.82353f, 0.000784f, 1}, WORSE{0.92157f, 0.15686f, 0.1137255f, 1};
constexpr float COUNTING_TIME = 0.3f, BETWEEN_RATINGS = 0.35f, BETWEEN_STEPS = 0.7f;

// In the water park each rating has its own scale.
std::string NameOf(StatEnum stat, int32_t value) {
    const auto points = static_cast<float>(value);
    const RidePreferenceEnum level = !SystemManager::IsPlayingWaterPark()  ? SimulationParameters::GetRideStatType(points)
                                     : stat == StatEnum::Excitement        ? SimulationParameters::GetRideExcitementType(points)
                                     : stat == StatEnum::Intensity         ? SimulationParameters::GetRideIntensityType(points)
                                                                           : SimulationParameters::GetRideNauseaType(points);
    return Localization::Instance()->GetLocalizedStringFromEnum<RideIntensityToLocKey>(level);
}

void ShowAdded(const CoasterRatingUI& rating, int32_t value) {
    SetText(rating.addedValueSignText, value < 0 ? "-" : "+");
    SetText(rating.addedValueText, engine::ToText(std::abs(value)));
    SetShown(rating.addedValue, value != 0);
}

void ShowPrevious(const CoasterRatingUI& rating, const Rating& result, StatEnum stat) {
    SetText(rating.previousValueText, engine::ToText(result.previous));
    SetText(rating.previousRatingText, NameOf(stat, result.previous));
    const int32_t gain = result.total - result.previous;
    SetTextOrHide(rating.previousDifferenceText, gain == 0 ? "" : (gain > 0 ? "+" : "") + engine::ToText(gain));
    const bool isBetter = stat == StatEnum::Nausea ? gain < 0 : gain > 0;
    if (rating.previousDifferenceText) rating.previousDifferenceText->SetColor(isBetter ? BETTER : WORSE);
}

}  // namespace

void CoasterEditEINResultsView::ShowResults(const CoasterEditEINResultsInfo& shown) {
    results = shown;
    Host().SetActive(true);
    ShowEINResults(true);
    if (statsPanel) statsPanel->Hide();
    SetShown(blockingPanel, false);
    SetShown(titleAreaValidateButton, false);
    SetShown(testResultsButtonsPanel, true);
    SetShown(previousResultsPanel, false);
    SetShown(openClosePreviousResultsArrowObject, false);
    for (const auto& [rating, stat, result] : Ratings()) {
        SetText(rating->valueText, "0");
        SetText(rating->ratingText, "");
        SetShown(rating->addedValue, false);
        ShowPrevious(*rating, *result, stat);
    }
    reveal = StartTask(Animate());
}

std::array<CoasterEditEINResultsView::Shown, 3> CoasterEditEINResultsView::Ratings() const {
    return {{{intensity, StatEnum::Intensity, &results->intensity},
             {excitement, StatEnum::Excitement, &results->excitement},
             {nausea, StatEnum::Nausea, &results->nausea}}};
}

// Step by step from the base set to the total.
engine::Task<> CoasterEditEINResultsView::Animate() {
    struct Step {
        const char* title;
        int32_t Rating::*added;
        int32_t (Rating::*value)() const;
    };
    std::vector<Step> steps{{"view__coaster_result__base_set", &Rating::baseSet, &Rating::GetBaseStepValue}};
    if (results->HasSpecialInserts())
        steps.push_back({"view__coaster_result__special_insert", &Rating::specialInserts, &Rating::GetSpecialInsertStepValue});
    steps.push_back({"view__coaster_result__design", &Rating::design, &Rating::GetDesignStepValue});
    if (results->HasLegendaryModifiers())
        steps.push_back({"view__coaster_result_legendary", &Rating::legendary, &Rating::GetLegendaryStepValue});

    for (const Step& step : steps) {
        SetText(testResultsTitle, Localized(step.title));
        SoundManager::Play(&SoundBank::PopupOpen);
        for (const auto& [rating, stat, result] : Ratings()) {
            co_await engine::Seconds(BETWEEN_RATINGS);
            SoundManager::Play(&SoundBank::StatsPopIn);
            ShowAdded(*rating, (*result).*step.added);
            auto counting = Count(*rating, ((*result).*step.value)());
            co_await counting;
        }
        co_await engine::Seconds(BETWEEN_STEPS);
        for (const auto& [rating, stat, result] : Ratings()) SetShown(rating->addedValue, false);
    }
    SetText(testResultsTitle, Localized("view__coaster_result__total_score"));
    for (const auto& [rating, stat, result] : Ratings()) {
        SoundManager::Play(&SoundBank::StatsPopIn);
        SetText(rating->valueText, engine::ToText(result->total));
        SetText(rating->ratingText, NameOf(stat, result->total));
        co_await engine::Seconds(BETWEEN_RATINGS);
    }
    SetShown(openClosePreviousResultsArrowObject, results->HasPreviousResults());
    ShowPreviousResults(results->HasPreviousResults());
}

engine::Task<> CoasterEditEINResultsView::Count(const CoasterRatingUI& rating, int32_t to) const {
    if (!rating.valueText) co_return;
    const float from = engine::ParseNumber<float>(rating.valueText->GetText()).value_or(0), begin = engine::Clock::Time();
    for (float share = 0; share < 1;) {
        share = std::min(1.f, (engine::Clock::Time() - begin) / COUNTING_TIME);
        SetText(rating.valueText, engine::ToText(engine::RoundToInteger(engine::Lerp(from, static_cast<float>(to), share))));
        co_await engine::NextFrame();
    }
}

void CoasterEditEINResultsView::CloseResultsScreen() {
    reveal.Stop();
    UI_CloseEINResultsMoreInfoButton();
    Host().SetActive(false);
}

void CoasterEditEINResultsView::ShowEINResults(bool isShown) {
    SetShown(testResultsEINStatsPanel, isShown);
    SetShown(ribbon, isShown);
}

// ---- Buttons

void CoasterEditEINResultsView::UI_EINResultsMoreInfoButton() {
    if (!statsPanel || !results) return;
    if (statsPanel->IsShown()) return UI_CloseEINResultsMoreInfoButton();
    ShowEINResults(false);
    statsPanel->ShowCoasterResults(const_cast<ParkEntity&>(*results->coaster), *results);
}
void CoasterEditEINResultsView::UI_CloseEINResultsMoreInfoButton() {
    if (statsPanel) statsPanel->Hide();
    ShowEINResults(true);
}

void CoasterEditEINResultsView::ShowPreviousResults(bool isShown) {
    isShowingPreviousResults = isShown;
    SetShown(previousResultsPanel, isShown);
    if (openClosePreviousResultsArrowImage) openClosePreviousResultsArrowImage->Host().SetLocalEulerAngles({0, 0, isShown ? 90.f : 270.f});
}
void CoasterEditEINResultsView::UI_OpenPreviousResultsPanel() { ShowPreviousResults(!isShowingPreviousResults); }

void CoasterEditEINResultsView::UI_HideShowPanels() {
    areResultPanelsHidden = !areResultPanelsHidden;
    for (engine::SceneObject* const panel : {fullVisiblePanel, topPanel, bottomPanel, previousResultsPanel ? previousResultsPanel->Parent() : nullptr})
        SetShown(panel, !areResultPanelsHidden);
    for (engine::SceneObject* const child : Host().Children())
        if (child->Name() == "dimmer") child->SetActive(!areResultPanelsHidden);
}

}  // namespace Kelvane::Orvo
