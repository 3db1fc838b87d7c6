#pragma once
#include <map>
#include <string>
#include <utility>

#include "game/GameDatabase/IGameDataProvider.h"

namespace Kelvane::Orvo {

// The tables that come with the game: the entry key is the path of a JSON file without its ending. A missing file is a missing table,
// a broken one too, with an error line that names file and row. Good tables are kept, since the game's own files never change.
class QuelmResourceProvider final : public IGameDataProvider {
public:
    std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view dataKey) override;

private:
    std::map<std::pair<const engine::Type*, std::string>, std::shared_ptr<const void>> tables;
};

}  // namespace Kelvane::Orvo
