#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/HUD/HUDElementFlag.h"
#include "game/SaveManager/SaveData.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {

class TutorialProgress;

// What the player has learned, and which parts of the HUD each kind of park shows by now.
struct TutorialSaveData final : SaveData<Whose::Player, TutorialProgress, TutorialSaveData> {
    REFLECTED;
    std::vector<int32_t> finishedTutorialSeq;
    std::vector<int32_t> seq, step;  // the finished steps, side by side
    bool askForSkipConfirmation = false;
    int32_t tutorialLastOpened = 0;
    std::vector<int32_t> refusedOffers;
    HUDElementFlag currentHUDElementsDisplayed_ParkHub = HUDElementFlag::All, currentHUDElementsDisplayed_MainPark = HUDElementFlag::All,
                   currentHUDElementsDisplayed_Scenario = HUDElementFlag::All,
                   currentHUDElementsDisplayed_FriendParkVisit = HUDElementFlag::All,
                   currentHUDElementsDisplayed_WaterPark = HUDElementFlag::All,
                   currentHUDElementsDisplayed_CorpChallenge = HUDElementFlag::All;

    std::string SAVE_PATH() const override;
    TutorialSaveData& CompileSaveData(TutorialProgress& progress);

private:
    bool AfterRead();
};

}  // namespace Kelvane::Orvo
