/*
 * Fits a frame around content that its opener supplies. UpdateView takes the opener's title,
 * callback and content, hangs the content under the frame's parent element and sizes the frame to
 * it; UI_ClosePopup closes the view and then calls the callback.
 */
#include "game/ViewManager/EmptyPopupView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

namespace Kelvane::Orvo {

REFLECT(EmptyPopupView, title, contentParentTransform, popupRectTransform, headerRectTransform)
REFLECT_BASE(EmptyPopupView, BaseView)
REFLECT_OPERATIONS(EmptyPopupView, UI_ClosePopup)

void EmptyPopupView::UpdateView(const engine::Data& data) {
    const auto* const contents = data.As<EmptyPopupViewContents>();
    if (!contents) return;
    if (title) title->SetText(contents->popupTitle);
    // Stored before the content is looked at, so an opener that passes no content still hears of
    // the closing.
    OnClosedAction = contents->OnClosedAction;
    engine::SceneObject* const content = contents->contentTransform.Get();
    if (!content) return;
    content->SetPosition({0, 0, 0});
    // The position is zeroed before the move, and Keep::Local carries the local values over to the
    // new parent.
    content->SetParent(contentParentTransform, engine::Keep::Local);
    if (!content->Rect() || !popupRectTransform) return;
    const float header = headerRectTransform ? headerRectTransform->Height() : 0;
    // Content of 600 by 400 under a header 80 high gives a frame of 600 by 480; without a header
    // element the height stays 400.
    popupRectTransform->SetSize({content->Rect()->Width(), content->Rect()->Height() + header});
}

void EmptyPopupView::UI_ClosePopup() {
    Close();
    // The callback is taken out before it is called, so a second press calls nothing.
    std::exchange(OnClosedAction, {})();
}

}  // namespace Kelvane::Orvo
