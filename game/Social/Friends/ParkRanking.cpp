#include "game/Social/Friends/ParkRanking.h"

#include "engine/records/Enum.h"
#include "game/Core/NotBuiltYet.h"

REFLECT_ENUM(Kelvane::Orvo::ParkRanking::Board, Global, Local)

namespace Kelvane::Orvo {

ParkRanking::ParkRanking() = default;
void ParkRanking::Dispose() { NOT_BUILT_YET(""); }
void ParkRanking::Get(Board, engine::Reply<const Standing&>) { NOT_BUILT_YET(""); }
std::string ParkRanking::WriteScore(int32_t) {
    NOT_BUILT_YET("");
    return {};
}
std::string ParkRanking::GetStatistic(Board, int32_t) {
    NOT_BUILT_YET("");
    return {};
}
void ParkRanking::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
engine::Task<> ParkRanking::PostValue(uint64_t, int32_t, bool) {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> ParkRanking::CompareRanks() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
