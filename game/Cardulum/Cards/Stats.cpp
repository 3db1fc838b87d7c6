#include "game/Cardulum/Cards/Stats.h"

#include <algorithm>
#include <stdexcept>

#include "engine/core/Format.h"
#include "game/Cardulum/Cards/StatEnums.h"

namespace Kelvane::Orvo {

std::vector<StatEnum>& Stats::List() {
    static auto* const stats = [] {
        auto* const all = new std::vector<StatEnum>;
        for (int32_t stat = 1; stat < static_cast<int32_t>(StatEnum::Count); ++stat) all->push_back(static_cast<StatEnum>(stat));
        return all;
    }();
    return *stats;
}
const std::vector<StatEnum>& Stats::All() { return List(); }

bool Stats::Add(StatEnum stat) {
    const auto place = std::ranges::lower_bound(List(), stat);
    if (stat <= StatEnum::Count || (place != List().end() && *place == stat))
        throw std::logic_error(engine::Format("Stats: number {0} is taken.", static_cast<int32_t>(stat)));
    List().insert(place, stat);
    return true;
}

}  // namespace Kelvane::Orvo
