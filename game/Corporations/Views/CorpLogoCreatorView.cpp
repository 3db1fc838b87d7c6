/*
 * Lets the player put a logo together from a background, a pattern and a topper, on a preview of
 * its own. Show passes the logo to be edited as a pointer, and UpdateView sets each selector to
 * that logo's layer. Turning a selector changes only the preview; UI_SaveLogo copies the three
 * layers back, so leaving without saving keeps the old logo.
 */
#include "game/Corporations/Views/CorpLogoCreatorView.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "engine/ui/Button.h"
#include "game/Corporations/Views/CorporationLogo.h"
#include "game/UI/Widgets/ImageCycleSelector.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

REFLECT(CorpLogoCreatorView, corpLogo, imgSelectorBg, imgSelectorPattern, imgSelectorTopper, saveButton)
REFLECT_BASE(CorpLogoCreatorView, CorpView)
REFLECT_OPERATIONS(CorpLogoCreatorView, UI_SaveLogo)

using Layer = CorporationLogo::Layer;

void CorpLogoCreatorView::Show(CorporationLogo& logo) {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CorpLogoCreatorView, .viewParameters = &logo});
}

void CorpLogoCreatorView::UpdateView(const engine::Data& data) {
    asked = data.As<CorporationLogo>();
    if (!asked) return;
    ShowLayer(Layer::Background, *imgSelectorBg);
    ShowLayer(Layer::Pattern, *imgSelectorPattern);
    ShowLayer(Layer::Topper, *imgSelectorTopper);
}

void CorpLogoCreatorView::ShowLayer(Layer layer, ImageCycleSelector& selector) {
    const auto pictures = CorporationLogo::GetPictures(layer);
    // A logo names its layers while a selector is set by path, so the picture is looked up to get
    // from one to the other. A name that no picture has gives an empty path.
    const auto chosen =
        std::ranges::find(pictures, asked->GetLayer(layer), [](const auto& picture) { return CorporationLogo::GetName(*picture); });
    const std::string path = chosen == pictures.end() ? std::string() : (*chosen)->Path();
    const auto show = [this, layer](const ImageCycleSelector::Sprite& picture) {
        corpLogo->SetLayer(layer, CorporationLogo::GetName(*picture));
    };
    // The pictures and the callback go in first, so that the selector has them when it is set to
    // the current one.
    selector.Initialize(pictures, {this, show});
    selector.SetToSpecificSprite(path);
}

void CorpLogoCreatorView::UI_SaveLogo() {
    for (const Layer layer : {Layer::Background, Layer::Pattern, Layer::Topper})
        if (asked) asked->SetLayer(layer, corpLogo->GetLayer(layer));
    UI_CloseView();
}

}  // namespace Kelvane::Orvo
