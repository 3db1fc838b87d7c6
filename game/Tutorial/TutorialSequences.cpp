#include "game/Tutorial/TutorialSequences.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void TutorialSequences::Load(IGameDataProvider&) { NOT_BUILT_YET(""); }
const std::vector<TutorialSequences::Step>& TutorialSequences::StepsOf(int32_t) const {
    NOT_BUILT_YET("");
    static const std::vector<TutorialSequences::Step> none;
    return none;
}
const std::vector<TutorialSequences::Step>& TutorialSequences::StepsOn(std::string_view) const {
    NOT_BUILT_YET("");
    static const std::vector<TutorialSequences::Step> none;
    return none;
}
TutorialSequences::Step TutorialSequences::Find(int32_t, int32_t) const {
    NOT_BUILT_YET("");
    return {};
}
TutorialSequences::Step TutorialSequences::GetNextStep(const TutorialSequenceData&) const {
    NOT_BUILT_YET("");
    return {};
}
bool TutorialSequences::IsMet(int32_t) const {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
