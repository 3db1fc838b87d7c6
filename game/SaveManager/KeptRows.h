#pragma once
#include <string>

#include "engine/core/OrderedMap.h"

namespace Kelvane::Orvo {

// What the player has of each row of a table, kept by the row's name. Tables change while people play: a row may be missing today and be
// back tomorrow, or stand at another place. So this is read whole and written whole, and today's rows are asked for in it by their names.
// A record has it as a field like any other.
//
//     KeptRows<MedalState> medals;                             // in the record
//     if (medals.Of(row.identificationName).isGold) ...        // as new where nothing is kept
//     medals[row.identificationName].isGold = true;
//
// Who makes living objects of it keeps it too, and puts what has become of them over it before it is written.
template <class State>
class KeptRows : public engine::OrderedMap<std::string, State> {
public:
    using engine::OrderedMap<std::string, State>::OrderedMap;

    State Of(const std::string& row) const {
        const auto kept = this->find(row);
        return kept == this->end() ? State() : kept->second;
    }
};

}  // namespace Kelvane::Orvo
