#pragma once
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Every callback is dropped once its owner is gone. This one is dropped as well while its component is switched off or its object inactive:
// the answer to a view that was closed meanwhile. `SafeActionScenelet<const Leaderboard&>(this, &ResultView::Show)`
template <class... A, class T, class Action>
engine::Callback<A...> SafeActionScenelet(T* owner, Action action) {
    return {owner, [owner, action = engine::Callback<A...>(owner, std::move(action))](A... values) {
                if (owner->IsActiveAndEnabled()) action(static_cast<A&&>(values)...);
            }};
}

}  // namespace Kelvane::Orvo
