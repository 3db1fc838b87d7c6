#pragma once
#include <algorithm>
#include <string>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/TranslatableText.h"
#include "game/UI/Widgets/HelpPanelInfo.h"
#include "game/UI/Widgets/PageDot.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class RectTransform;
}

namespace Kelvane::Orvo {

class FeatureStateManager;

// The pages of a help panel: a text and a picture each.
struct HelpPanelConfiguration {
    std::vector<std::string> localizationKeys, spritesResourcePath;
    int32_t defaultPageIndex = 0;
    bool operator==(const HelpPanelConfiguration&) const = default;
};

// Explains something page by page.
class HelpPanel final : public BaseView {
public:
    REFLECTED;
    // From the rows of a table: those that are enabled and whose feature is on, in their order. It opens on the page meant for the view
    // that asks. Without a feature manager all features are on.
    template <class T>
    static HelpPanelConfiguration InitHelpPanel(IGameDataProvider& dataProvider, const FeatureStateManager* featureStateManager,
                                                int32_t requestedViewID) {
        std::vector<ExtendedHelpPanelInfo> rows;
        for (const ExtendedHelpPanelInfo& row : dataProvider.GetNonNullInstances<T>()) rows.push_back(row);
        return Configure(std::move(rows), featureStateManager, requestedViewID);
    }
    static void ShowHelpPanel(const HelpPanelConfiguration& configuration);

    void UpdateView(const engine::Data& data) override;
    void GoToPreviousIndex() { currentImageIndex = std::max(currentImageIndex - 1, 0); }
    void GoToNextIndex() { currentImageIndex = std::min(currentImageIndex + 1, std::max(MaxIndex(), 0)); }
    void ResetPosition() { currentImageIndex = defaultPageIndex; }
    void ClosePanel();

    engine::Callback<> OnPanelClosed;

protected:
    void OnBackButtonPressedCallBack() override { ClosePanel(); }

private:
    static HelpPanelConfiguration Configure(std::vector<ExtendedHelpPanelInfo> rows, const FeatureStateManager* features, int32_t viewID);

    void OnCreated() override;
    void OnDestroyed() override;
    int32_t MaxIndex() const { return itemCount - 1; }
    void ShowPreviousPage();
    void ShowNextPage();
    void SetupPageDots();
    void UpdateVisuals();
    void UpdateButtonState();
    void UpdatePageDots();
    void UpdateTextAndImage();

    engine::Button* closeButton = nullptr;
    engine::Button* backgroundCloseButton = nullptr;
    engine::Button* leftArrow = nullptr;
    engine::Button* rightArrow = nullptr;
    TranslatableTMP* descriptionText = nullptr;
    engine::Image* image = nullptr;
    engine::RectTransform* pageDotsContainer = nullptr;
    PageDot* pageDotTemplate = nullptr;

    std::vector<engine::Ref<PageDot>> pageDots;
    std::vector<std::string> localizationKeys, spritesResourcePath;
    int32_t currentImageIndex = 0, itemCount = 0, defaultPageIndex = 0;
};

VIEW_ID(HelpPanel)

}  // namespace Kelvane::Orvo
