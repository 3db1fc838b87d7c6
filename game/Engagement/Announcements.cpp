#include "game/Engagement/Announcements.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool Announcements::Add(const char*, int, Choose) {
    NOT_BUILT_YET("");
    return false;
}
bool Announcements::Show(const std::string&, bool) {
    NOT_BUILT_YET("");
    return false;
}
bool Announcements::ShowFirst() {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
