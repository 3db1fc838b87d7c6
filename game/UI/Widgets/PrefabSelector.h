#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Picks the resource path of a template from a list.
class PrefabSelector final : public engine::Component {
public:
    REFLECTED;
    // The default one for -1 and wherever the list has nothing.
    const std::string& GetPrefabPath(int32_t index) const;

    std::string defaultPrefab;
    std::vector<std::string> resourcesPrefab;
};

}  // namespace Kelvane::Orvo
