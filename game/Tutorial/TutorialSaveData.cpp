/*
 * Turns a TutorialProgress into flat fields for the save file and checks them after reading.
 * TutorialProgress::Read is the way back, so both have to agree on the form: pairs of lesson and
 * step as two parallel lists, and the HUD as shown parts, not hidden ones.
 */
#include "game/Tutorial/TutorialSaveData.h"

#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"
#include "game/Tutorial/TutorialProgress.h"

REFLECT(Kelvane::Orvo::TutorialSaveData, finishedTutorialSeq, seq, step, askForSkipConfirmation, tutorialLastOpened, refusedOffers,
        currentHUDElementsDisplayed_ParkHub, currentHUDElementsDisplayed_MainPark, currentHUDElementsDisplayed_Scenario,
        currentHUDElementsDisplayed_FriendParkVisit, currentHUDElementsDisplayed_WaterPark, currentHUDElementsDisplayed_CorpChallenge)

namespace Kelvane::Orvo {

std::string TutorialSaveData::SAVE_PATH() const { return FILENAME_TUTORIAL; }

// With a shorter step list, TutorialProgress::Read would run past its end.
bool TutorialSaveData::AfterRead() { return AreEquallyLong(seq, step); }

TutorialSaveData& TutorialSaveData::CompileSaveData(TutorialProgress& progress) {
    finishedTutorialSeq = progress.completed;
    // These two lists are appended to while the others are assigned, so the object has to start
    // out empty. The pairs (7, 1) and (7, 2) become seq 7, 7 and step 1, 2.
    for (const auto& [sequence, number] : progress.finishedSteps) {
        seq.push_back(sequence);
        step.push_back(number);
    }
    askForSkipConfirmation = progress.asksBeforeSkipping;
    tutorialLastOpened = progress.lastOpened;
    refusedOffers = {progress.refused.begin(), progress.refused.end()};
    const auto shown = [&](GameStatusEnum place) {
        const auto mask = progress.hidden.find(place);
        // A kind of park without a mask has had nothing hidden, so all of it is shown.
        return mask == progress.hidden.end() ? HUDElementFlag::All : ~mask->second;
    };
    currentHUDElementsDisplayed_ParkHub = shown(GameStatusEnum::ParkHub);
    currentHUDElementsDisplayed_MainPark = shown(GameStatusEnum::MainPark);
    currentHUDElementsDisplayed_Scenario = shown(GameStatusEnum::Scenario);
    currentHUDElementsDisplayed_WaterPark = shown(GameStatusEnum::WaterPark);
    currentHUDElementsDisplayed_CorpChallenge = shown(GameStatusEnum::CorpChallenge);
    return *this;
}

}  // namespace Kelvane::Orvo
