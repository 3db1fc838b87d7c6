#pragma once
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <utility>

#include "engine/resources/Assets.h"
#include "game/GameDatabase/IGameDataProvider.h"

namespace Kelvane::Orvo {

// Tables in JSON files: the entry key is the path of a file without its ending. A missing file is a missing table, a broken one too, with
// an error line that names file and row. Good tables are kept, since nobody changes a file that is read from.
class QuelmResourceProvider final : public IGameDataProvider {
public:
    using FileReader = std::function<std::optional<std::string>(std::string_view path)>;  // none: there is no such file

    // Those that come with the game, unless it is given another place.
    explicit QuelmResourceProvider(FileReader reader = &engine::Assets::ReadFile) : readFile(std::move(reader)) {}

    std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view dataKey) override;

private:
    const FileReader readFile;
    std::map<std::pair<const engine::Type*, std::string>, std::shared_ptr<const void>> tables;
};

}  // namespace Kelvane::Orvo
