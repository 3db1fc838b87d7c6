#include "game/Tutorial/TutorialElements.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

engine::SceneObject* TutorialElements::Find(std::string_view) {
    NOT_BUILT_YET("");
    return nullptr;
}
std::vector<engine::RectTransform*> TutorialElements::FindAll(std::string_view) {
    NOT_BUILT_YET("");
    return {};
}
bool TutorialElements::IsInReach(const engine::RectTransform&) {
    NOT_BUILT_YET("");
    return false;
}
bool TutorialElements::IsPlayerAtLeisure() {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
