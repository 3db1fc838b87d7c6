#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace Kelvane::Orvo {

// Which scenes there are, for those whose names come from data.
class SceneLoadData {
public:
    static const SceneLoadData& Instance();
    // Whether some scene's name holds this one, in capitals or not.
    bool ValidateScene(std::string_view scene) const;

private:
    std::vector<std::string> scenes;
};

}  // namespace Kelvane::Orvo
