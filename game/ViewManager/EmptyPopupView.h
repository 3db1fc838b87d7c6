/*
 * Declares a pop-up whose body comes from outside. The opener passes an EmptyPopupViewContents as
 * the opening data, and the view keeps only the callback from it, until the close button or the
 * back button uses it up.
 */
#pragma once
#include <string>

#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// A framed pop-up that fits itself around whatever its opener puts in it.
class EmptyPopupView final : public BaseView {
public:
    REFLECTED;
    // UpdateView ignores data of another type, and leaves the view as it was.
    struct EmptyPopupViewContents {
        // May be empty: title and callback are then still taken, and the frame keeps its size.
        engine::Ref<engine::SceneObject> contentTransform;
        std::string popupTitle;
        engine::Callback<> OnClosedAction;
    };
    void UpdateView(const engine::Data& data) override;
    void UI_ClosePopup();

protected:
    // Back goes through the same path as the close button, so the opener's callback is called here
    // too.
    void OnBackButtonPressedCallBack() override { UI_ClosePopup(); }

private:
    engine::Label* title = nullptr;
    engine::SceneObject* contentParentTransform = nullptr;
    engine::RectTransform* popupRectTransform = nullptr;
    engine::RectTransform* headerRectTransform = nullptr;
    engine::Callback<> OnClosedAction;
};

VIEW_ID(EmptyPopupView)

}  // namespace Kelvane::Orvo
