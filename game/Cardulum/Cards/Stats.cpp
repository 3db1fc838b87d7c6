/*
 * Builds the list of stats on the first call, from the values that reflection knows for StatEnum
 * without None and Count, and hands out that same list from then on.
 */
#include "game/Cardulum/Cards/Stats.h"

#include "engine/records/EnumMember.h"
#include "game/Cardulum/Cards/StatEnums.h"

namespace Kelvane::Orvo {

const std::vector<StatEnum>& Stats::All() {
    static const auto* const stats = [] {
        auto* const all = new std::vector<StatEnum>;
        for (const int64_t value : engine::AllValuesOf(engine::EnumOf<StatEnum>()))
            if (const auto stat = static_cast<StatEnum>(value); stat != StatEnum::None && stat != StatEnum::Count) all->push_back(stat);
        return all;
    }();
    return *stats;
}

}  // namespace Kelvane::Orvo
