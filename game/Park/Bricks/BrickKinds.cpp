/*
 * Keeps the registries of brick kinds and of their tables. Both are put in order as entries
 * arrive, so that Find can search by type and ReadTables can pass the rows on to the card database
 * in a fixed order.
 */
#include "game/Park/Bricks/BrickKinds.h"

#include <algorithm>
#include <stdexcept>

#include "engine/core/Format.h"
#include "game/Cardulum/Cards/CardDatabase.h"

namespace Kelvane::Orvo {

// Filled before main, by lines in many sources, whose order means nothing.
std::vector<BrickKinds::Kind>& BrickKinds::Kinds() {
    // Made on first use, so it exists whichever source enters its kind first, and never destroyed.
    static auto* const kinds = new std::vector<Kind>;
    return *kinds;
}
std::vector<BrickKinds::Table>& BrickKinds::Tables() {
    static auto* const tables = new std::vector<Table>;
    return *tables;
}

const std::vector<BrickKinds::Kind>& BrickKinds::All() { return Kinds(); }

bool BrickKinds::Add(const Kind& kind) {
    // Inserting at this place keeps the list sorted, which Find by type relies on.
    const auto place = std::ranges::lower_bound(Kinds(), kind.type, {}, &Kind::type);
    if (place != Kinds().end() && place->type == kind.type) {
        // If 70 and 71 are taken, a second 70 is told to try 72.
        int32_t free = static_cast<int32_t>(kind.type);
        while (Find(BrickType{free})) ++free;
        throw std::logic_error(engine::Format("BrickKinds: place {0} is taken. Try {1}.", static_cast<int32_t>(kind.type), free));
    }
    Kinds().insert(place, kind);
    return true;
}

const BrickKinds::Kind* BrickKinds::Find(BrickType type) {
    const auto kind = std::ranges::lower_bound(Kinds(), type, {}, &Kind::type);
    return kind == Kinds().end() || kind->type != type ? nullptr : &*kind;
}
const BrickKinds::Kind* BrickKinds::Find(const BrickData& row) {
    // typeid sees the row's actual class, as BrickData is polymorphic. Kinds without a row are
    // passed over.
    const auto kind = std::ranges::find_if(Kinds(), [&](const Kind& k) { return k.row && *k.row == typeid(row); });
    return kind == Kinds().end() ? nullptr : &*kind;
}

// ---- Their tables

bool BrickKinds::Add(const Table& table) {
    Tables().push_back(table);
    // False sorts before true, so composed tables are read last.
    std::ranges::sort(Tables(), {}, [](const Table& t) { return std::pair(t.isComposed, t.name); });
    return true;
}
void BrickKinds::ReadTables(IGameDataProvider& provider, CardDatabase& cards) {
    for (const Table& table : Tables()) table.read(provider, cards);
}
void BrickKinds::Register(const std::shared_ptr<BrickData>& row, CardDatabase& cards) { cards.RegisterBrickData(row); }

}  // namespace Kelvane::Orvo
