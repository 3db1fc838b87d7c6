#include "game/ViewManager/ViewManager.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<std::shared_ptr<ViewManager>> instance;
}

// Keeps account of what is open, so that those who wait for a view to open or close can go on.
struct ViewManager::State {
    std::vector<int32_t> open;
};

ViewManager& ViewManager::Instance() {
    if (!*instance) *instance = engine::Make<ViewManager>();
    return **instance;
}
ViewManager::ViewManager() : state(std::make_unique<State>()) {}
ViewManager::~ViewManager() = default;

IView* ViewManager::AddView(int32_t id, const engine::Data&) {
    NOT_BUILT_YET("showing a view");
    if (!IsActiveView(id)) {
        state->open.push_back(id);
        onViewOpened(id);
    }
    return nullptr;
}

void ViewManager::RemoveView(int32_t id, engine::Callback<> completeCallback, bool) {
    if (std::erase(state->open, id)) onViewClosed(id);
    completeCallback();
}

bool ViewManager::IsActiveView(int32_t id) const { return std::ranges::find(state->open, id) != state->open.end(); }
std::vector<int32_t> ViewManager::GetActiveViews() const { return state->open; }

}  // namespace Kelvane::Orvo
