#include "game/Player/Settings/AdvertisingConsent.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

engine::Task<> AdvertisingConsent::Ask() {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> AdvertisingConsent::AskAgain() {
    NOT_BUILT_YET("");
    co_return;
}
bool AdvertisingConsent::CanBeChanged() {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
