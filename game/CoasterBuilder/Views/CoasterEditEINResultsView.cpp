/*
 * Shows the ratings of a test run and plays their reveal. ShowResults stores the results, fills in
 * the comparison with the previous run and calls Animate, which starts one task for the title, one
 * for each rating and, if there was a previous run, one that opens its panel. These tasks do not
 * wait for each other: only the pauses from Steps keep them together, so their times must be
 * changed together. The handles go into reveal and tweens, through which FinishReveal stops them
 * and sets the final state. Ratings, Steps and FinishReveal read results, so it must be set first.
 */
#include "game/CoasterBuilder/Views/CoasterEditEINResultsView.h"

#include <cmath>

#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/HUD/InfoPanels/InfoPanelStatsPanel.h"
#include "game/L10N/Localization.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CoasterRatingUI, title, number, addedValue, valueText, addedValueText, addedValueSignText, ratingText,
        previousValueText, previousRatingText, previousDifferenceText)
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
constexpr float COUNTING_TIME = 0.3f, POPPING_TIME = 0.2f, OVERSHOOT = 1.5f, A_TENTH = 0.1f;
constexpr float PREVIOUS_RESULTS_DELAY = 11.5f, LATER_FOR_EACH_EXTRA_STEP = 3.8f;
constexpr std::array FIRST_PAUSE{1.f, 1.6f, 2.2f};  // so that the ratings come one after the other
constexpr float SLIDING_TIME = 0.5f, SLIDES_UP = 600, SLIDES_DOWN = 250;

void ShowAdded(const CoasterRatingUI& rating, int32_t value) {
    // The sign has a label of its own, so the number goes without one: -3 becomes "-" and "3", and
    // 0 becomes "+" and "0".
    SetText(rating.addedValueSignText, value < 0 ? "-" : "+");
    SetText(rating.addedValueText, engine::ToText(std::abs(value)));
}

void ShowPrevious(const CoasterRatingUI& rating, const Rating& result, StatEnum stat) {
    SetText(rating.previousValueText, engine::ToText(result.previous));
    SetText(rating.previousRatingText, CoasterEditEINResultsInfo::NameOfRating(stat, result.previous));
    const int32_t gain = result.total - result.previous;
    // Only the plus has to be added, as a negative number brings its own sign: 40 before and 46
    // now give "+6". No change gives an empty text.
    SetTextOrHide(rating.previousDifferenceText, gain == 0 ? "" : (gain > 0 ? "+" : "") + engine::ToText(gain));
    // Less nausea is better, so a fall from 15 to 12 is green there but red for the other two
    // ratings.
    const bool isBetter = stat == StatEnum::Nausea ? gain < 0 : gain > 0;
    if (rating.previousDifferenceText) rating.previousDifferenceText->SetColor(isBetter ? BETTER : WORSE);
}

}  // namespace

// One thing that adds to the ratings. Times are in seconds; those of the ratings stand in their order.
struct CoasterEditEINResultsView::Step {
    const char* title;
    // The first is the amount that pops up with its sign, the second gives the number at which the
    // counter stands once the step is done.
    int32_t Rating::*added;
    int32_t (Rating::*value)() const;
    // Comes on top of the second that RevealTitles waits for the title to pop in.
    float titleTime;
    // Indexed by the place of the rating in Ratings().
    std::array<float, 3> pauseBefore, pauseBehind;
    float leavingTime = 0.2f;
};

// Lists the steps in the order they are played. Base set and design are there in any case, so
// there are at least two, which the delay in Animate relies on. The last step gets the longer
// title time, whichever it is.
std::vector<CoasterEditEINResultsView::Step> CoasterEditEINResultsView::Steps() const {
    // These mirror FIRST_PAUSE, so that a usual step takes each rating equally long: 1 + 0.2 + 2.2
    // + 0.2 and 2.2 + 0.2 + 1 + 0.2 are both 3.6 s. Otherwise the ratings would drift apart from
    // step to step.
    constexpr std::array USUAL_END{2.2f, 1.6f, 1.f}, LAST_END{2.2f, 1.7f, 1.2f};
    const bool hasLegendary = results->HasLegendaryModifiers();
    std::vector<Step> steps{{"view__coaster_result__base_set", &Rating::baseSet, &Rating::GetBaseStepValue, 2.2f, FIRST_PAUSE, USUAL_END}};
    if (results->HasSpecialInserts())
        steps.push_back({"view__coaster_result__special_insert", &Rating::specialInserts, &Rating::GetSpecialInsertStepValue, 1.9f,
                         FIRST_PAUSE, USUAL_END});
    steps.push_back({"view__coaster_result__design", &Rating::design, &Rating::GetDesignStepValue, hasLegendary ? 1.9f : 2.9f, FIRST_PAUSE,
                     hasLegendary ? USUAL_END : LAST_END});
    if (hasLegendary)
        steps.push_back({"view__coaster_result_legendary",
                         &Rating::legendary,
                         &Rating::GetLegendaryStepValue,
                         2.9f,
                         {1.2f, 1.9f, 2.5f},
                         {2.2f, 1.6f, 1.2f},
                         0.4f});
    return steps;
}

// The order decides who comes first in the reveal, since the place is also the index into the
// pauses. The result pointers lead into results, and the three rating components must be assigned,
// as callers use them without a check.
std::array<CoasterEditEINResultsView::Shown, 3> CoasterEditEINResultsView::Ratings() const {
    return {{{intensity, StatEnum::Intensity, &results->intensity},
             {excitement, StatEnum::Excitement, &results->excitement},
             {nausea, StatEnum::Nausea, &results->nausea}}};
}

void CoasterEditEINResultsView::ShowResults(const CoasterEditEINResultsInfo& shown) {
    // Comes before the rest, because Ratings and Animate read it.
    results = shown;
    Host().SetActive(true);
    SetShown(testResultsEINStatsPanel, true);
    SetShown(ribbon, true);
    if (statsPanel) statsPanel->Hide();
    SetShown(blockingPanel, false);
    SetShown(titleAreaValidateButton, false);
    SetShown(testResultsButtonsPanel, true);
    // The previous results and their arrow stay away until the reveal brings them in.
    SetShown(previousResultsPanel, false);
    SetShown(openClosePreviousResultsArrowObject, false);
    for (const auto& [rating, stat, result] : Ratings()) ShowPrevious(*rating, *result, stat);
    Animate();
}

// ---- The reveal

static engine::SceneObject* HostOf(const engine::Component* part) { return part ? &part->Host() : nullptr; }

// Drops the finished tweens before it adds one, so the list does not grow through a long reveal.
// What is left can still be killed by FinishReveal.
void CoasterEditEINResultsView::Scale(engine::SceneObject* part, float size, float seconds, engine::Ease ease) {
    if (!part) return;
    std::erase_if(tweens, [](const engine::TweenPointer& tween) { return tween->IsDone(); });
    tweens.push_back(engine::ScaleTo(*part, engine::Vector3(size), seconds));
    tweens.back()->SetEase(ease, OVERSHOOT);
}

void CoasterEditEINResultsView::Pop(engine::SceneObject* part) {
    // Set before the part is shown, so that it does not appear at its old size first.
    if (part) part->SetLocalScale(engine::Vector3(A_TENTH));
    SetShown(part, true);
    SoundManager::Play(&SoundBank::StatsPopIn);
    Scale(part, 1, POPPING_TIME, engine::Ease::OutBack);
}

// Starts from the finished state that FinishReveal sets, which also ends a reveal still running,
// and then takes back what has to appear step by step. The rating names already hold their final
// text and are only scaled to nothing.
void CoasterEditEINResultsView::Animate() {
    FinishReveal();
    for (const auto& [rating, stat, result] : Ratings()) {
        SetText(rating->valueText, "0");
        for (engine::SceneObject* const part : {rating->title, rating->number, HostOf(rating->ratingText)})
            if (part) part->SetLocalScale(engine::Vector3(0));
    }
    if (testResultsTitle) testResultsTitle->Host().SetLocalScale(engine::Vector3(0));
    if (ribbon) ribbon->SetLocalScale(engine::Vector3(A_TENTH));
    Scale(ribbon, 1, 1, engine::Ease::InOutBack);
    const std::vector<Step> steps = Steps();
    reveal.push_back(StartTask(RevealTitles(steps)));
    // Each task gets the same steps and picks its own pauses by its place.
    for (size_t place = 0; place < FIRST_PAUSE.size(); ++place) reveal.push_back(StartTask(RevealRating(place, steps)));
    if (results->HasPreviousResults())
        reveal.push_back(
            StartTask(OpenPreviousResultsAfter(PREVIOUS_RESULTS_DELAY + LATER_FOR_EACH_EXTRA_STEP * static_cast<float>(steps.size() - 2))));
}

// Takes the steps by value, since the list in Animate is gone long before this task ends.
engine::Task<> CoasterEditEINResultsView::RevealTitles(std::vector<Step> steps) {
    engine::SceneObject* const title = HostOf(testResultsTitle);
    for (size_t i = 0; i < steps.size(); ++i) {
        SetText(testResultsTitle, Localized(steps[i].title));
        co_await engine::Seconds(i == 0 ? 0.2f : 0.3f);
        if (i > 0) SoundManager::Play(&SoundBank::PopupOpen);
        Scale(title, 1, 1, engine::Ease::OutBack);
        // One second for the pop, then the reading time. The base set title takes 0.2 + 1 + 2.2 +
        // 0.5 = 3.9 s in all.
        co_await engine::Seconds(1 + steps[i].titleTime);
        Scale(title, 0, 0.5f, engine::Ease::InBack);
        co_await engine::Seconds(0.5f);
    }
    SetText(testResultsTitle, Localized("view__coaster_result__total_score"));
    co_await engine::Seconds(0.3f);
    SoundManager::Play(&SoundBank::PopupOpen);
    Scale(title, 1, 1, engine::Ease::OutBack);
    co_await engine::Seconds(1);
    for (const auto& [rating, stat, result] : Ratings()) {
        co_await engine::Seconds(0.2f);
        SoundManager::Play(&SoundBank::StatsPopIn);
        // Puts in the stored total, whatever number the last count ended on.
        SetText(rating->valueText, engine::ToText(result->total));
        Scale(HostOf(rating->ratingText), 1, 0.4f, engine::Ease::OutBack);
        co_await engine::Seconds(0.4f);
    }
    SetShown(openClosePreviousResultsArrowObject, results->HasPreviousResults());
}

// Plays all steps for one rating: the amount pops in, the counter runs to its new value, and the
// amount shrinks away before the next one takes its label.
engine::Task<> CoasterEditEINResultsView::RevealRating(size_t place, std::vector<Step> steps) {
    const auto [rating, stat, result] = Ratings()[place];
    int32_t value = 0;
    for (size_t i = 0; i < steps.size(); ++i) {
        const Step& step = steps[i];
        co_await engine::Seconds(step.pauseBefore[place]);
        // Title and number appear with the first step and then stay.
        if (i == 0) {
            Scale(rating->title, 1, 0.2f, engine::Ease::OutBack);
            Pop(rating->number);
        }
        ShowAdded(*rating, (*result).*step.added);
        Pop(rating->addedValue);
        co_await engine::Seconds(POPPING_TIME);
        const int32_t next = ((*result).*step.value)();
        // The count runs beside this task, so its 0.3 s are part of the pause behind and do not
        // lengthen the step. The exchange hands over the old value as the start and keeps the new
        // one for the next step.
        reveal.push_back(StartTask(Count(place, std::exchange(value, next), next)));
        co_await engine::Seconds(step.pauseBehind[place]);
        Scale(rating->addedValue, 0, step.leavingTime, engine::Ease::InBack);
        co_await engine::Seconds(step.leavingTime);
    }
}

// Counts by the clock and not by frames, so it takes equally long at any frame rate. From 40 to
// 46, half the time gives 43.
engine::Task<> CoasterEditEINResultsView::Count(size_t place, int32_t from, int32_t to) {
    const engine::Label* const text = Ratings()[place].rating->valueText;
    // Leaves before the sound starts, so a step that changes nothing is silent here.
    if (!text || from == to) co_return;
    // The ratings share this one loop. Their counts last 0.3 s and begin at least 0.6 s apart, so
    // one does not cut off the sound of another.
    if (SoundManager* const sound = SoundManager::Instance()) sound->PlayLoopingSoundFX(sound->SoundBank().ProgressBar);
    const float begin = engine::Clock::Time();
    for (float share = 0; share < 1;) {
        co_await engine::NextFrame();
        // The limit of 1 makes the last frame land on the target, even when it comes late.
        share = std::min(1.f, (engine::Clock::Time() - begin) / COUNTING_TIME);
        SetText(Ratings()[place].rating->valueText,
                engine::ToText(engine::ToInteger(engine::Lerp(static_cast<float>(from), static_cast<float>(to), share))));
    }
    if (SoundManager* const sound = SoundManager::Instance()) sound->StopLoopingSoundFX();
}

engine::Task<> CoasterEditEINResultsView::OpenPreviousResultsAfter(float seconds) {
    co_await engine::Seconds(seconds);
    ShowPreviousResults(true);
}

// Jumps to the end of the reveal. It serves to skip it as well as to clear the ground for a new
// one. The tasks are stopped before the texts are set, or they could write over them.
void CoasterEditEINResultsView::FinishReveal() {
    for (engine::TaskHandle& task : reveal) task.Stop();
    for (const engine::TweenPointer& tween : tweens) tween->Kill();
    reveal.clear();
    tweens.clear();
    // A count stopped halfway does not reach the line that ends its sound.
    if (SoundManager* const sound = SoundManager::Instance()) sound->StopLoopingSoundFX();
    SetText(testResultsTitle, Localized("view__coaster_result__total_score"));
    if (ribbon) ribbon->SetLocalScale(engine::Vector3(1));
    if (testResultsTitle) testResultsTitle->Host().SetLocalScale(engine::Vector3(1));
    for (const auto& [rating, stat, result] : Ratings()) {
        SetText(rating->valueText, engine::ToText(result->total));
        SetText(rating->ratingText, CoasterEditEINResultsInfo::NameOfRating(stat, result->total));
        SetShown(rating->addedValue, false);
        for (engine::SceneObject* const part : {rating->title, rating->number, HostOf(rating->ratingText)})
            if (part) part->SetLocalScale(engine::Vector3(1));
    }
}

void CoasterEditEINResultsView::CloseResultsScreen() {
    // Without results there is nothing to report, and FinishReveal could not run.
    if (results) {
        AnalyticsEvent::CoasterEditorValidateEdit(*results);
        FinishReveal();
    }
    if (statsPanel) statsPanel->Hide();
    // Brings the panels back, so that the next results do not open with them off the screen.
    if (areResultPanelsHidden) UI_HideShowPanels();
    Host().SetActive(false);
}

void CoasterEditEINResultsView::ShowEINResults(bool isShown) {
    SetShown(testResultsEINStatsPanel, isShown);
    SetShown(ribbon, isShown);
    if (!results) return;
    // Hiding ends the reveal for good: when the panel returns, it shows the final numbers.
    if (!isShown) return FinishReveal();
    SetShown(openClosePreviousResultsArrowObject, results->HasPreviousResults());
    // Opens the previous results at once, as the task that would have done it later may have been
    // stopped.
    ShowPreviousResults(results->HasPreviousResults());
}

// ---- Buttons

void CoasterEditEINResultsView::UI_EINResultsMoreInfoButton() {
    if (!statsPanel || !results) return;
    // A second press closes the details again.
    if (statsPanel->IsShown()) return UI_CloseEINResultsMoreInfoButton();
    ShowEINResults(false);
    // The panel takes a coaster that it may change, while the results hold a constant one.
    statsPanel->ShowCoasterResults(const_cast<ParkEntity&>(*results->coaster), *results);
}
void CoasterEditEINResultsView::UI_CloseEINResultsMoreInfoButton() {
    if (!statsPanel || !statsPanel->IsShown()) return;
    statsPanel->Hide();
    ShowEINResults(true);
}

// It unrolls downwards from its title, and back.
void CoasterEditEINResultsView::ShowPreviousResults(bool isShown) {
    isShowingPreviousResults = isShown;
    SoundManager::Play(isShown ? &SoundBank::PopupOpen : &SoundBank::PopupClose);
    if (previousResultsPanel) {
        if (isShown) {
            // Only the height is scaled. It starts at a tenth, also when the panel was open
            // before.
            previousResultsPanel->SetLocalScale({1, A_TENTH, 1});
            SetShown(previousResultsPanel, true);
        }
        // Closing leaves the panel active at height 0. The tween is in the list, so FinishReveal
        // kills it too.
        tweens.push_back(engine::ScaleTo(*previousResultsPanel, {1, isShown ? 1.f : 0.f, 1}, isShown ? SLIDING_TIME : 0.2f));
        tweens.back()->SetEase(isShown ? engine::Ease::OutBack : engine::Ease::InBack, OVERSHOOT);
    }
    if (openClosePreviousResultsArrowImage) openClosePreviousResultsArrowImage->Host().SetLocalEulerAngles({0, 0, isShown ? 90.f : 270.f});
}
void CoasterEditEINResultsView::UI_OpenPreviousResultsPanel() { ShowPreviousResults(!isShowingPreviousResults); }

// The panels slide off the screen for a look at the coaster. Nothing can be pressed while they move.
void CoasterEditEINResultsView::UI_HideShowPanels() {
    // Changed first, since the slides and the end of the turn read the new state.
    areResultPanelsHidden = !areResultPanelsHidden;
    const auto slide = [this](engine::SceneObject* panel, float distance) {
        auto* const place = panel ? panel->Get<engine::RectTransform>() : nullptr;
        if (!place) return;
        // Starts where the panel is now. At rest it stands at 0; hidden, the top one is at 600 and
        // the bottom one at -250.
        const float from = place->AnchoredPosition().y, to = areResultPanelsHidden ? distance : 0;
        // Not kept in tweens, so FinishReveal does not stop the slide halfway.
        engine::StartTween(*place, SLIDING_TIME, [place, from, to](float share) {
            place->SetAnchoredPosition({place->AnchoredPosition().x, engine::Lerp(from, to, share)});
        })->SetEase(engine::Ease::OutCubic);
    };
    // It was switched off at the end of hiding and must be on to be seen sliding back.
    SetShown(topPanel, true);
    slide(topPanel, SLIDES_UP);
    slide(bottomPanel, -SLIDES_DOWN);
    for (engine::SceneObject* const child : Host().Children())
        if (child->Name() == "dimmer") child->SetActive(!areResultPanelsHidden);
    SetShown(blockingPanel, true);
    // This button belongs to the hidden state: it goes as soon as the panels return, but comes
    // only when they have left.
    if (!areResultPanelsHidden) SetShown(titleAreaValidateButton, false);
    if (!hideShowPanelsButton) return;
    const auto& signs = hideShowPanelsButton->Host().Children();
    // Turns the last child, or the button itself if it has none. The turn takes as long as the
    // slides, so its end also stands for theirs and lets presses through again.
    engine::TurnTo(signs.empty() ? hideShowPanelsButton->Host() : *signs.back(),
                   engine::FromEulerAngles({0, 0, areResultPanelsHidden ? 180.f : 0.f}), SLIDING_TIME)
        ->SetEase(engine::Ease::OutCubic)
        .OnComplete({this, [this] {
                         SetShown(blockingPanel, false);
                         SetShown(topPanel, !areResultPanelsHidden);  // its rays reach further than it slides
                         SetShown(titleAreaValidateButton, areResultPanelsHidden);
                     }});
}

}  // namespace Kelvane::Orvo
