#include "game/Social/PhotoBooth/PictureFrameButton.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(PictureFrameButton, frameText, frameIcon, lockImage, selectedMark)
REFLECT_OPERATIONS(PictureFrameButton, UI_Choose)

void PictureFrameButton::Show(std::shared_ptr<const PictureFrameData>, bool) { NOT_BUILT_YET(""); }
void PictureFrameButton::SetSelected(bool) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
