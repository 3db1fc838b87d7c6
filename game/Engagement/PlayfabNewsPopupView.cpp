#include "game/Engagement/PlayfabNewsPopupView.h"

#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(TitleNewsContents, messageContents)
REFLECT(TitleNewsContents::MessageContent, language, title, body)

REFLECT(PlayfabNewsPopupView, titleText, messageText, scroller, closeButton)
REFLECT_BASE(PlayfabNewsPopupView, BaseView)
REFLECT_OPERATIONS(PlayfabNewsPopupView, UI_CloseView)

TitleNewsContents::MessageContent TitleNewsContents::Choose(const services::TitleNewsItem&) {
    NOT_BUILT_YET("");
    return {};
}

void PlayfabNewsPopupView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void PlayfabNewsPopupView::UI_CloseView() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
