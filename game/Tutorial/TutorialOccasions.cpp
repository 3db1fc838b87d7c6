#include "game/Tutorial/TutorialOccasions.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool TutorialOccasions::Add(const char*, int32_t, Test) {
    NOT_BUILT_YET("");
    return false;
}
TutorialOccasions::TutorialOccasions() = default;
void TutorialOccasions::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
engine::Task<> TutorialOccasions::Look() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
