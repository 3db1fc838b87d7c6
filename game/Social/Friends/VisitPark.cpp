#include "game/Social/Friends/VisitPark.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void VisitPark::VisitPlayerPark(const std::string&) { NOT_BUILT_YET(""); }
const std::string& VisitPark::GetVisitedPlayerId() {
    NOT_BUILT_YET("");
    static const std::string none;
    return none;
}
void VisitPark::RequestEndFriendParkVisit() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
