#include "game/Engagement/ParkArrival.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool ParkArrival::Add(ArrivalTurn, Tell) {
    NOT_BUILT_YET("");
    return false;
}
ParkArrival::ParkArrival() = default;
void ParkArrival::Dispose() { NOT_BUILT_YET(""); }
void ParkArrival::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
engine::Task<> ParkArrival::Greet() {
    NOT_BUILT_YET("");
    co_return;
}
bool ParkArrival::TellFirst(ArrivalTurn, ArrivalTurn) {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
