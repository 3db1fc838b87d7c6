#include "game/Corporations/Views/CorpLogoCreatorView.h"

#include "engine/ui/Button.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Corporations/Views/CorporationLogo.h"
#include "game/UI/Widgets/ImageCycleSelector.h"

namespace Kelvane::Orvo {

REFLECT(CorpLogoCreatorView, corpLogo, imgSelectorBg, imgSelectorPattern, imgSelectorTopper, saveButton)
REFLECT_BASE(CorpLogoCreatorView, CorpView)
REFLECT_OPERATIONS(CorpLogoCreatorView, UI_SaveLogo)

void CorpLogoCreatorView::Show(CorporationLogo&) { NOT_BUILT_YET(""); }
void CorpLogoCreatorView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void CorpLogoCreatorView::UI_SaveLogo() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
