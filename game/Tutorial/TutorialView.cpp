#include "game/Tutorial/TutorialView.h"

#include "engine/core/PerRun.h"

namespace Kelvane::Orvo {

REFLECT(TutorialView, hud)
REFLECT_BASE(TutorialView, BaseView)

std::shared_ptr<BaseCardData>& TutorialView::currentCardData() {
    static engine::PerRun<std::shared_ptr<BaseCardData>> card;
    return *card;
}

}  // namespace Kelvane::Orvo
