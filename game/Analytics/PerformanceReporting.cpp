#include "game/Analytics/PerformanceReporting.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

PerformanceReporting::PerformanceReporting() = default;
void PerformanceReporting::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void PerformanceReporting::Begin(GameStatusEnum) { NOT_BUILT_YET(""); }
engine::Task<> PerformanceReporting::CountFrames(GameStatusEnum) {
    NOT_BUILT_YET("");
    co_return;
}
void PerformanceReporting::Keep() { NOT_BUILT_YET(""); }
void PerformanceReporting::SendWhatWasKept() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
