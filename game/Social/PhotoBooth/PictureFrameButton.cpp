/*
 * Draws one photo frame as a button, with its name, icon, lock and selection mark, and keeps the
 * state that the photo mode reads back when the button is pressed. Show must come before GetFrame,
 * which dereferences the stored frame.
 */
#include "game/Social/PhotoBooth/PictureFrameButton.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Social/PhotoBooth/PictureFrameData.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(PictureFrameButton, frameText, frameIcon, lockImage, selectedMark)
REFLECT_OPERATIONS(PictureFrameButton, UI_Choose)

void PictureFrameButton::Show(std::shared_ptr<const PictureFrameData> shown, bool locked) {
    frame = std::move(shown);
    isLocked = locked;
    SetText(frameText, Localized(frame->locid));
    // The row holds only the icon's name; the folder is added here.
    if (frameIcon) frameIcon->SetPicture(engine::Assets::Load<engine::Picture>("PhotoBoothFrames/MenuIcons/" + frame->icon));
    SetShown(lockImage, isLocked);
}

void PictureFrameButton::SetSelected(bool on) {
    isSelected = on;
    SetShown(selectedMark, on);
}

}  // namespace Kelvane::Orvo
