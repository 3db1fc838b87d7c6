#include "game/Corporations/Challenge/CorpChallengeEntityProgression.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void CorpChallengeEntityProgression::Load() { NOT_BUILT_YET(""); }
void CorpChallengeEntityProgression::Prepare(ParkEntity&) { NOT_BUILT_YET(""); }
void CorpChallengeEntityProgression::Show(uint64_t, bool) { NOT_BUILT_YET(""); }
int32_t CorpChallengeEntityProgression::GetPeepCount() const {
    NOT_BUILT_YET("");
    return 0;
}
CorpChallengeEntityProgression::Stage CorpChallengeEntityProgression::GetStage(const CorpChallengeProgressionData&, uint64_t) {
    NOT_BUILT_YET("");
    return {};
}
std::string CorpChallengeEntityProgression::GetSkin(const ParkEntity&, Stage) {
    NOT_BUILT_YET("");
    return {};
}
void CorpChallengeEntityProgression::Fly(std::vector<Site*>) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
