/*
 * Looks up a template's path by index, with a default for gaps.
 */
#include "game/UI/Widgets/PrefabSelector.h"

namespace Kelvane::Orvo {

REFLECT(PrefabSelector, defaultPrefab, resourcesPrefab)

const std::string& PrefabSelector::GetPrefabPath(int32_t index) const {
    // A negative index becomes huge here, so the one bounds check covers it too.
    const auto i = static_cast<size_t>(index);
    return i < resourcesPrefab.size() && !resourcesPrefab[i].empty() ? resourcesPrefab[i] : defaultPrefab;
}

}  // namespace Kelvane::Orvo
