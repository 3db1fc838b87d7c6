#include "game/Tutorial/TutorialView.h"

namespace Kelvane::Orvo {

REFLECT(TutorialView, hud)
REFLECT_BASE(TutorialView, BaseView)

}  // namespace Kelvane::Orvo
