/*
 * Starts two ambiences through SoundManager and, at every update, blends them by the camera's
 * zoom.
 */
#include "game/Sound/AmbiencePlayer.h"

#include "engine/sound/AudioSource.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

REFLECT(AmbiencePlayer)

void AmbiencePlayer::OnStarted() {
    SoundManager& sounds = *SoundManager::Instance();
    parkAmbience = sounds.AddAmbience(sounds.SoundBank().ParkCrowdAmbience);
    windAmbience = sounds.AddAmbience(sounds.SoundBank().WindAmbience);
    SetVolume();
}

void AmbiencePlayer::SetVolume() {
    const ParkCamera* const camera = CameraUtils::GetParkCamera();
    if (!camera || !parkAmbience || !windAmbience) return;
    // The two volumes add up to 1: at a zoom ratio of 0.25 the crowd plays at 0.75 and the wind at
    // 0.25.
    parkAmbience->volume = 1 - camera->ZoomRatio();
    windAmbience->volume = camera->ZoomRatio();
}

void AmbiencePlayer::OnDestroyed() {
    // Either may be null, since AddAmbience returns nothing without a player or a clip.
    for (const auto& ambience : {parkAmbience, windAmbience})
        if (ambience) ambience->Destroy();
}

}  // namespace Kelvane::Orvo
