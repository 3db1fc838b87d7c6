/*
 * Shows the state of the research on one button and passes taps on to the research manager.
 * Refresh derives the whole look from the manager, which holds the state; the button itself keeps
 * just its own picture. It runs when the button is enabled, when the manager reports a change, and
 * when the countdown is over.
 */
#include "game/Scenario/ScenarioResearchButton.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Scenario/ScenarioResearchManager.h"
#include "game/Scenario/ScenarioResearchView.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/UI/Animations/JumpingFeedback.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ScenarioResearchButton, icon, startLabel, openLabel, timeLeft, videoButton, videoLabel)
REFLECT_OPERATIONS(Kelvane::Orvo::ScenarioResearchButton, UI_OpenView, UI_Shorten)

namespace Kelvane::Orvo {

void ScenarioResearchButton::OnCreated() {
    // Kept before Refresh can replace it, so that the icon can go back to it once no research
    // runs.
    if (icon) ownPicture = icon->GetPicture();
    // The manager reports no change when the time simply runs out, so the countdown has to trigger
    // the step from running to ready.
    if (timeLeft) timeLeft->onOver.Add({this, &ScenarioResearchButton::Refresh});
}
void ScenarioResearchButton::OnEnabled() {
    ScenarioResearchManager* const research = ScenarioResearchManager::Instance();
    if (!research) return;
    research->onChanged.Add({this, &ScenarioResearchButton::Refresh});
    Refresh();
    EventSystem::Dispatch<TutorialEvent::Tutorial>(std::string("Scenario"));
}
void ScenarioResearchButton::OnDisabled() {
    // The manager may already be gone when the button is disabled.
    if (ScenarioResearchManager* const research = ScenarioResearchManager::Instance())
        research->onChanged.Remove({this, &ScenarioResearchButton::Refresh});
}

void ScenarioResearchButton::Refresh() {
    const ScenarioResearchManager* const research = ScenarioResearchManager::Instance();
    if (!research) return;
    const auto end = research->GetEnd();
    // An end in the past still counts as an end: with none the start label shows, with one ahead
    // the countdown, with one behind the open label.
    const bool isReady = research->IsReady(), isRunning = end && !isReady;
    const ScenarioResearchTable* const offer = research->GetCurrent();
    if (icon) {
        const auto picture = offer ? engine::Assets::Load<engine::Picture>(offer->image) : nullptr;
        // Also falls back to the button's own picture when the offer's image gives none.
        icon->SetPicture(picture ? picture : ownPicture);
        ButtonUtils::ApplyGrayscaleToChildImages(icon->Host(), isRunning);
        if (auto* const jumping = icon->Host().Get<JumpingFeedback>()) jumping->SetEnabled(!isRunning);  // there is something to do
    }
    SetShown(startLabel, !end);
    SetShown(openLabel, isReady);
    SetShown(timeLeft, isRunning);
    if (timeLeft && isRunning) timeLeft->CountTo(*end);
    SetShown(videoButton, research->CanShorten());
    SetText(videoLabel, "−" + research->GetShortening());
}

void ScenarioResearchButton::UI_OpenView() {
    ScenarioResearchManager* const research = ScenarioResearchManager::Instance();
    if (!research) return;
    // Ready is asked first, because a finished research still has an end until its reward is
    // given.
    if (research->IsReady()) return research->GiveReward();
    if (research->GetEnd()) return research->AskToShorten();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ScenarioResearchView});
}
void ScenarioResearchButton::UI_Shorten() {
    if (ScenarioResearchManager* const research = ScenarioResearchManager::Instance()) research->AskToShorten();
}

}  // namespace Kelvane::Orvo
