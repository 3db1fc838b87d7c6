#include "game/Corporations/Mall/CorpMall.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

CorpMall::CorpMall() = default;
bool CorpMall::HasBeenDailyReset() {
    NOT_BUILT_YET("");
    return false;
}
engine::TimeSpan CorpMall::GetTimeLeftBeforeDailyReset() const {
    NOT_BUILT_YET("");
    return {};
}
void CorpMall::GenerateNewCards() { NOT_BUILT_YET(""); }
int32_t CorpMall::GetRerollCost() const {
    NOT_BUILT_YET("");
    return 0;
}
CurrencyTypeEnum CorpMall::GetRerollCostCurrencyType() const {
    NOT_BUILT_YET("");
    return {};
}
int32_t CorpMall::RefillCard(const std::string&) {
    NOT_BUILT_YET("");
    return 0;
}
void CorpMall::RemoveCard(const std::string&, int32_t) { NOT_BUILT_YET(""); }
void CorpMall::SaveCorpMallData() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
