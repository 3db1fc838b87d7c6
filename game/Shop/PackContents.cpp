#include "game/Shop/PackContents.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

PackContents PackContents::Of(const ShopPack&) {
    NOT_BUILT_YET("");
    return {};
}
uint64_t PackContents::AmountOf(CurrencyTypeEnum) const {
    NOT_BUILT_YET("");
    return 0;
}
std::vector<PackContents::Line> PackContents::GetLines(bool) const {
    NOT_BUILT_YET("");
    return {};
}
std::string PackContents::GetSummary() const {
    NOT_BUILT_YET("");
    return {};
}
std::string PackContents::GetOdds() const {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
