#include "game/Seasonal/SeasonalEntertainer.h"

#include "engine/animation/Animator.h"
#include "engine/resources/Template.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(SeasonalEntertainer, entertainerAnimator, foundEffect)

void SeasonalEntertainer::OnStarted() { NOT_BUILT_YET(""); }
void SeasonalEntertainer::OnTap(engine::Vector2) { NOT_BUILT_YET(""); }
engine::Task<> SeasonalEntertainer::WaveNowAndThen() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
