#include "game/Social/PhotoBooth/ScreenshotHUDView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(ScreenshotHUDView, frame, levelText, friendCodeText, controls, closeButton, photoButton, framesButton, framesPanel, frames,
        photoPanel, photo, savedText)
REFLECT_BASE(ScreenshotHUDView, BaseView)
REFLECT_OPERATIONS(ScreenshotHUDView, UI_CloseView, UI_FramesButtonPressed, UI_TakeScreenshot, UI_BackToScreenshotView)

void ScreenshotHUDView::TransitionIn() { NOT_BUILT_YET(""); }
void ScreenshotHUDView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void ScreenshotHUDView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void ScreenshotHUDView::UI_CloseView() { NOT_BUILT_YET(""); }
void ScreenshotHUDView::UI_FramesButtonPressed() { NOT_BUILT_YET(""); }
void ScreenshotHUDView::UI_TakeScreenshot() { NOT_BUILT_YET(""); }
void ScreenshotHUDView::UI_BackToScreenshotView() { NOT_BUILT_YET(""); }
void ScreenshotHUDView::ShowFrames() { NOT_BUILT_YET(""); }
void ScreenshotHUDView::SetPictureFrame(PictureFrameButton&) { NOT_BUILT_YET(""); }
engine::Task<> ScreenshotHUDView::TakePhoto() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
