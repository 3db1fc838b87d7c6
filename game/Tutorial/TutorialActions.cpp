#include "game/Tutorial/TutorialActions.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool TutorialActions::Add(const char*, TutorialAction) {
    NOT_BUILT_YET("");
    return false;
}
const TutorialAction* TutorialActions::Find(std::string_view) {
    NOT_BUILT_YET("");
    return nullptr;
}

}  // namespace Kelvane::Orvo
