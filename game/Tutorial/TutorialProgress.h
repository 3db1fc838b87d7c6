#pragma once
#include <cstdint>
#include <map>
#include <set>
#include <utility>
#include <vector>

#include "game/Core/Start/GameStatusEnum.h"
#include "game/HUD/HUDElementFlag.h"

namespace Kelvane::Orvo {

class TutorialSequences;
struct TutorialSaveData;
struct TutorialSequenceData;

// What the player has learned, and which parts of the HUD the lessons have shown by now.
// The tutorial manager holds it and saves each change.
class TutorialProgress {
public:
    // ---- Lessons
    bool IsCompleted(int32_t sequence) const;
    bool IsFinished(int32_t sequence, int32_t step) const;  // also when the whole lesson is
    bool Complete(int32_t sequence);                        // false: it was already
    void Finish(const TutorialSequenceData& step);
    void BeginAnew(int32_t sequence);  // none of its steps is finished

    // ---- The HUD. It is told by TutorialRequest, and each kind of park has parts of its own.
    void ChangeHUD(const TutorialSequenceData& step);
    void HideInHUD(HUDElementFlag elements);
    void TellNewHUD(HUDElementFlag toCome) const;  // it shows everything: hides what is hidden and still `toCome`

    // ---- The record. A lesson that was interrupted begins anew, or is over if it can't.
    void Read(const TutorialSaveData& record, const TutorialSequences& lessons);
    bool asksBeforeSkipping = true;  // until the player has agreed once
    std::set<int32_t> refused;       // offers that the player did not want
    int32_t lastOpened = 0;          // the lesson that began last: if it was interrupted, its trigger comes again with the next start

private:
    friend TutorialSaveData;
    std::vector<int32_t> completed;                       // in the order in which that happened
    std::set<std::pair<int32_t, int32_t>> finishedSteps;  // sequence, step
    std::map<GameStatusEnum, HUDElementFlag> hidden;
};

}  // namespace Kelvane::Orvo
