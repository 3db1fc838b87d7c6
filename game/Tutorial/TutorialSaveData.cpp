#include "game/Tutorial/TutorialSaveData.h"

#include "game/Core/NotBuiltYet.h"
#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::TutorialSaveData, finishedTutorialSeq, seq, step, askForSkipConfirmation, tutorialLastOpened,
        currentHUDElementsDisplayed_ParkHub, currentHUDElementsDisplayed_MainPark, currentHUDElementsDisplayed_Scenario,
        currentHUDElementsDisplayed_FriendParkVisit, currentHUDElementsDisplayed_WaterPark, currentHUDElementsDisplayed_CorpChallenge)

namespace Kelvane::Orvo {

std::string TutorialSaveData::SAVE_PATH() const { return FILENAME_TUTORIAL; }

bool TutorialSaveData::AfterRead() { return AreEquallyLong(seq, step); }

TutorialSaveData& TutorialSaveData::CompileSaveData(TutorialProgress&) {
    NOT_BUILT_YET("");
    static TutorialSaveData none;
    return none;
}

}  // namespace Kelvane::Orvo
