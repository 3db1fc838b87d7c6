/*
 * Runs the photo mode: it offers the frames, lays the chosen one over the park and saves a picture
 * of the screen. TransitionIn brings the unlocks up to date and builds the buttons from
 * PictureFrames; a press on one comes back through onChosen to SetPictureFrame. UpdateView takes
 * the same path for a frame id handed in from outside. TakePhoto is a coroutine that hides the
 * controls for one drawn image, reads it and shows the result.
 */
#include "game/Social/PhotoBooth/ScreenshotHUDView.h"

#include <filesystem>

#include "engine/app/Engine.h"
#include "engine/host/GlSurface.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Time/TimeManager.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Social/Friends/PlayfabIDTools.h"
#include "game/Social/PhotoBooth/PictureFrameButton.h"
#include "game/Social/PhotoBooth/PictureFrameData.h"
#include "game/Social/PhotoBooth/PictureFrames.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(ScreenshotHUDView, frame, levelText, friendCodeText, controls, closeButton, photoButton, framesButton, framesPanel, frames,
        photoPanel, photo, savedText)
REFLECT_BASE(ScreenshotHUDView, BaseView)
REFLECT_OPERATIONS(ScreenshotHUDView, UI_CloseView, UI_FramesButtonPressed, UI_TakeScreenshot, UI_BackToScreenshotView)

void ScreenshotHUDView::TransitionIn() {
    BaseView::TransitionIn();
    EventSystem::Dispatch<GameStateEvent::ScreenShotState>();
    ViewManager::Instance().CloseIfOpen(View::InfoPanel);
    // Order matters: this may raise the new frame flag, which the next call lowers, and ShowFrames
    // below needs the fresh lock states.
    PictureFrames::Instance()->UnlockWhatIsEarned();
    PictureFrames::Instance()->HideNewFrameMarker();
    SetText(levelText, Localization::Instance()->GetFormatted("pack_content__level", Account::GetPlayerLevel()));
    SetText(friendCodeText, PlayfabIDTools::PlayfabIDWithDashes(SocialPlatformsManager::GetPlayerPlayfabId()));
    SetShown(frame, false);
    ShowFrames();
}

void ScreenshotHUDView::TransitionOut(ViewTransitionComplete onOutComplete) {
    EventSystem::Dispatch<GameStateEvent::QuitScreenShotState>();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void ScreenshotHUDView::UpdateView(const engine::Data& data) {
    const auto* const id = data.As<std::string>();
    // No id, or an empty one when nothing was unlocked yet, leaves the view as it is.
    if (!id || id->empty()) return;
    SetShown(framesPanel, true);
    // Only the offered frames have buttons, so an id that isn't among them changes nothing beyond
    // opening the panel.
    for (PictureFrameButton* const button : frames->Rows<PictureFrameButton>())
        if (button->GetFrame().identificationName == *id) return SetPictureFrame(*button);
}

void ScreenshotHUDView::UI_CloseView() { Close(); }

void ScreenshotHUDView::UI_FramesButtonPressed() {
    const bool opens = !framesPanel->IsActive();
    SoundManager::Play(opens ? &SoundBank::PopupOpen : &SoundBank::PopupClose);
    framesPanel->SetActive(opens);
}

void ScreenshotHUDView::ShowFrames() {
    PictureFrames& all = *PictureFrames::Instance();
    frames->Clear();
    for (const PictureFrames::Row& row : all.GetOffered())
        if (auto* const button = frames->Add<PictureFrameButton>()) {
            button->Show(row, all.IsFrameLocked(*row));
            button->onChosen = {this, &ScreenshotHUDView::SetPictureFrame};
        }
}

// A second press takes it off again.
void ScreenshotHUDView::SetPictureFrame(PictureFrameButton& button) {
    const PictureFrameData& chosen = button.GetFrame();
    if (button.IsLocked()) return GameWarningMessageView::ShowGameWarningLocalizedMessage(chosen.lockLocid, GameWarningMessageType::Normal);
    // A press on an unselected button gives true and selects that one alone; on the selected one
    // it gives false, which clears the whole row.
    const bool isWorn = !button.IsSelected();
    for (PictureFrameButton* const one : frames->Rows<PictureFrameButton>()) one->SetSelected(isWorn && one == &button);
    frame->SetPicture(engine::Assets::Load<engine::Picture>(chosen.backgroundImage));
    SetShown(frame, isWorn && frame->GetPicture() != nullptr);
    SetShown(levelText, isWorn && chosen.identificationName == PictureFrames::LEVEL);
    SetShown(friendCodeText, isWorn && chosen.identificationName == PictureFrames::FRIEND_CODE);
}

void ScreenshotHUDView::UI_TakeScreenshot() { engine::StartTask(TakePhoto()); }

engine::Task<> ScreenshotHUDView::TakePhoto() {
    engine::Host& host = engine::Engine::Get().GetHost();
    // Without a surface there is nothing to read, so no sound is played and the controls stay.
    if (!host.Surface()) co_return;
    SoundManager::Play(&SoundBank::CameraShutter);
    controls->SetActive(false);
    // The current frame is allowed to finish first; then Draw paints the scene anew without the
    // controls, and only after that is the surface read. Reading earlier could bring the buttons
    // into the photo.
    co_await engine::EndOfFrame();
    engine::Engine::Get().Draw();
    const std::shared_ptr<engine::Picture> taken = host.Surface()->Read();
    controls->SetActive(true);

    const std::string folder = host.PhotoFolder();
    // A failure here shows up in Save below, whose result chooses the text.
    std::error_code ignored;
    std::filesystem::create_directories(folder, ignored);
    const std::string file = folder + "/" + engine::ToText(TimeManager::GetDefaultTime(), "yyyy-MM-dd HH-mm-ss") + ".png";
    const bool isSaved = taken->Save(file);
    photoPanel->SetActive(true);
    // The picture is shown from memory, so it appears even when saving failed.
    photo->SetPicture(taken);
    savedText->SetText(isSaved ? Localization::Instance()->GetFormatted("view__photo__saved", folder)
                               : Localized("view__photo__not_saved"));
}

void ScreenshotHUDView::UI_BackToScreenshotView() { photoPanel->SetActive(false); }

}  // namespace Kelvane::Orvo
