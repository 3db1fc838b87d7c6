#include "game/Missions/ChallengeResult.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool ChallengeResult::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}
ChallengeResult ChallengeResult::Of(const ChallengeTable&, const CoasterBrick*) {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
