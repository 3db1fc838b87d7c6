#include "game/Social/PhotoBooth/PictureFrames.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

PictureFrames::PictureFrames() = default;
void PictureFrames::Dispose() { NOT_BUILT_YET(""); }
std::vector<PictureFrames::Row> PictureFrames::GetOffered() const {
    NOT_BUILT_YET("");
    return {};
}
bool PictureFrames::IsFrameLocked(const PictureFrameData&) const {
    NOT_BUILT_YET("");
    return false;
}
std::string PictureFrames::GetLastFrameUnlocked() const {
    NOT_BUILT_YET("");
    return {};
}
bool PictureFrames::IsNewFrameAvailable() {
    NOT_BUILT_YET("");
    return false;
}
void PictureFrames::HideNewFrameMarker() { NOT_BUILT_YET(""); }
void PictureFrames::OnNewFrameBubbleTapped() { NOT_BUILT_YET(""); }
void PictureFrames::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void PictureFrames::UnlockWhatIsEarned() { NOT_BUILT_YET(""); }
void PictureFrames::Unlock(const std::string&) { NOT_BUILT_YET(""); }
ParkEntity* PictureFrames::FindPhotoBooth() {
    NOT_BUILT_YET("");
    return nullptr;
}

}  // namespace Kelvane::Orvo
