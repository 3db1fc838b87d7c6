/*
 * Shows a sign while PictureFrames reports a new frame, and passes a touch on that sign on to it.
 */
#include "game/Park/Bricks/PhotoBoothBrick.h"

#include "game/HUD/ParkEntityIconMarkerTypes.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Social/PhotoBooth/PictureFrames.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<PhotoBoothBrick>();

ParkEntityMarker PhotoBoothBrick::GetSign() const {
    return PictureFrames::IsNewFrameAvailable() ? ParkEntityMarker::NewFrame : ParkEntityMarker::None;
}
bool PhotoBoothBrick::Give(Taking how) {
    if (how == Taking::BySign) PictureFrames::Instance()->OnNewFrameBubbleTapped();
    // However the touch came, the booth does not claim it as meant for itself.
    return false;
}

}  // namespace Kelvane::Orvo
