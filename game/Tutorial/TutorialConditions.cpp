#include "game/Tutorial/TutorialConditions.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool TutorialConditions::Add(const char*, Test) {
    NOT_BUILT_YET("");
    return false;
}
bool TutorialConditions::IsMet(const TutorialSequenceData&) {
    NOT_BUILT_YET("");
    return false;
}
bool TutorialConditions::IsWithinLevels(const TutorialSequenceData&) {
    NOT_BUILT_YET("");
    return false;
}
bool TutorialConditions::IsHere(const TutorialSequenceData&) {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
