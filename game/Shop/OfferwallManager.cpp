#include "game/Shop/OfferwallManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

OfferwallManager::OfferwallManager() = default;
void OfferwallManager::Start() { NOT_BUILT_YET(""); }
bool OfferwallManager::IsReady() const {
    NOT_BUILT_YET("");
    return false;
}
void OfferwallManager::ShowOfferWall() { NOT_BUILT_YET(""); }
void OfferwallManager::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void OfferwallManager::AskBalance() { NOT_BUILT_YET(""); }
void OfferwallManager::Pay(int32_t) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
