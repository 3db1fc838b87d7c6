#include "game/Tutorial/TutorialCurtain.h"

#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::TutorialCurtain)
REFLECT_BASE(Kelvane::Orvo::TutorialCurtain, engine::Widget)

namespace Kelvane::Orvo {

void TutorialCurtain::Close(bool) { NOT_BUILT_YET(""); }
void TutorialCurtain::CloseAround(const engine::Rect&, bool, bool) { NOT_BUILT_YET(""); }
void TutorialCurtain::Open() { NOT_BUILT_YET(""); }
void TutorialCurtain::Dress() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
