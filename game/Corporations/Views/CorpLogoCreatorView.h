#pragma once
#include "game/Corporations/Views/CorpView.h"
#include "game/Corporations/Views/CorporationLogo.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class ImageCycleSelector;

// Chooses the three pictures of a logo, and gives them to the form that asked.
class CorpLogoCreatorView final : public CorpView {
public:
    REFLECTED;
    static void Show(CorporationLogo& logo);
    void UpdateView(const engine::Data& data) override;
    void UI_SaveLogo();

private:
    void ShowLayer(CorporationLogo::Layer layer, ImageCycleSelector& selector);

    CorporationLogo* corpLogo = nullptr;  // as it would be
    ImageCycleSelector *imgSelectorBg = nullptr, *imgSelectorPattern = nullptr, *imgSelectorTopper = nullptr;
    engine::Button* saveButton = nullptr;
    engine::Ref<CorporationLogo> asked;
};

VIEW_ID(CorpLogoCreatorView)

}  // namespace Kelvane::Orvo
