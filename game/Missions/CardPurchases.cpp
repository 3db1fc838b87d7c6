#include "game/Missions/CardPurchases.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

CardPurchases CardPurchases::Of(const std::function<bool(const BaseCardData&)>&) {
    NOT_BUILT_YET("");
    return {};
}
CardPurchases CardPurchases::UpTo(uint64_t) const {
    NOT_BUILT_YET("");
    return {};
}
CardPurchases CardPurchases::CheapestFirst() const {
    NOT_BUILT_YET("");
    return {};
}
uint64_t CardPurchases::Count(CardPurchase::Kind) const {
    NOT_BUILT_YET("");
    return 0;
}
uint64_t CardPurchases::Cost() const {
    NOT_BUILT_YET("");
    return 0;
}

}  // namespace Kelvane::Orvo
