#pragma once
#include <memory>
#include <string>

#include "engine/core/Task.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class PictureFrameButton;
class RowList;

// The photo mode: the park without its HUD and markers, in a frame if the player likes. A photo is what is on the screen without the
// buttons; it is kept in the folder of photos, beside the saves. Between GameStateEvent::ScreenShotState and QuitScreenShotState, which it
// raises, touches move only the camera.
class ScreenshotHUDView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // the id of a frame: it is chosen
    void UI_CloseView();
    void UI_FramesButtonPressed();  // shows the frames, or hides them
    void UI_TakeScreenshot();
    void UI_BackToScreenshotView();  // from the photo

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    void ShowFrames();
    void SetPictureFrame(PictureFrameButton& button);
    engine::Task<> TakePhoto();

    // ---- In the photo
    engine::Image* frame = nullptr;
    engine::Label *levelText = nullptr, *friendCodeText = nullptr;  // of the two frames that show them

    // ---- Beside it
    engine::SceneObject* controls = nullptr;  // hidden while it is taken
    engine::Button *closeButton = nullptr, *photoButton = nullptr, *framesButton = nullptr;
    engine::SceneObject* framesPanel = nullptr;  // hidden until they are asked for
    RowList* frames = nullptr;                   // of PictureFrameButton

    // ---- The last one
    engine::SceneObject* photoPanel = nullptr;
    engine::Image* photo = nullptr;
    engine::Label* savedText = nullptr;  // where it is kept, or that it could not be
};

VIEW_ID(ScreenshotHUDView)

}  // namespace Kelvane::Orvo
