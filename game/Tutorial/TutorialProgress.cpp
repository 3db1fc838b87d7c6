#include "game/Tutorial/TutorialProgress.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool TutorialProgress::IsCompleted(int32_t) const {
    NOT_BUILT_YET("");
    return false;
}
bool TutorialProgress::IsFinished(int32_t, int32_t) const {
    NOT_BUILT_YET("");
    return false;
}
bool TutorialProgress::Complete(int32_t) {
    NOT_BUILT_YET("");
    return false;
}
void TutorialProgress::Finish(const TutorialSequenceData&) { NOT_BUILT_YET(""); }
void TutorialProgress::BeginAnew(int32_t) { NOT_BUILT_YET(""); }
void TutorialProgress::ChangeHUD(const TutorialSequenceData&) { NOT_BUILT_YET(""); }
void TutorialProgress::HideInHUD(HUDElementFlag) { NOT_BUILT_YET(""); }
void TutorialProgress::TellNewHUD() const { NOT_BUILT_YET(""); }
void TutorialProgress::Read(const TutorialSaveData&, const TutorialSequences&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
