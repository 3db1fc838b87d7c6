/*
 * Hands a scene object's audio source over to SoundManager, and can replay it with pauses or let
 * it compete with others for being heard. OnCreated finds the source and starts one shared task if
 * none is running; OnStarted then silences a competing source and enters it in the shared list.
 * Once a second that task picks the listed source nearest to the camera's line of sight and fades
 * from the former one to it. The list and the task's handle live in `nearest`, outside the single
 * components.
 */
#include "game/Sound/SoundSource.h"

#include <algorithm>
#include <limits>
#include <vector>

#include "engine/core/PerRun.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/SoundClip.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

REFLECT(SoundSource, source, is3D, onlyNearestToCenter, delay)

namespace {

// A fade from 0 to volume 1 takes 50 steps of 0.02, at 0.2 seconds a step: ten seconds.
constexpr float SCAN_INTERVAL = 1, FADE_INTERVAL = 0.2f;  // seconds
constexpr float FADE_STEP = 0.02f;

struct Nearest {
    std::vector<engine::Ref<SoundSource>> managed;
    engine::TaskHandle rule;
};
engine::PerRun<Nearest> nearest;

// The cosine of the angle between where the camera looks and where the source is.
float Centrality(const engine::SceneObject& source, const engine::Camera& camera) {
    // In the camera's own space z points ahead, so z / length is 1 straight ahead, 0 at the side
    // and negative behind. A source at (3, 0, 4) gives 4 / 5 = 0.8. One at the camera itself
    // counts as 0, which avoids a division by zero.
    const engine::Vector3 seen = camera.Host().PointToLocal(source.Position());
    const float length = glm::length(seen);
    return length > 1e-5f ? seen.z / length : 0;
}

}  // namespace

void SoundSource::OnCreated() {
    if (onlyNearestToCenter && !nearest->rule.IsRunning()) nearest->rule = engine::StartTask(PlayOnlyNearestToCenter());
    if (!source) source = Host().Get<engine::AudioSource>();
}

void SoundSource::OnStarted() {
    if (!source) return;
    SoundManager::Instance()->AddSfxObject(*source, is3D);
    if (delay > 0) {
        // A looping clip would leave no gap, so the task does the repeating.
        source->loops = false;
        engine::StartTask(PlayAfterDelay());
    }
    // Must be read before the volume is set to 0 below: it is what the fade later rises to.
    volume = source->volume;
    if (!onlyNearestToCenter) return;
    source->volume = 0;
    source->SetEnabled(false);
    nearest->managed.emplace_back(this);
}

engine::Task<> SoundSource::PlayAfterDelay() {
    const engine::Ref<engine::AudioSource> player = source;
    // Counted from start to start: a clip of 3 seconds with a delay of 2 plays every 5 seconds.
    const float pause = (source->clip ? source->clip->Length() : 0) + delay;
    while (true) {
        co_await engine::Seconds(pause);
        // After a wait the loop uses its own reference and not the member, and ends when the audio
        // source is gone.
        if (!player) co_return;
        if (player->IsActiveAndEnabled()) player->Play();
    }
}

engine::Task<> SoundSource::PlayOnlyNearestToCenter() {
    engine::Ref<SoundSource> current;
    while (true) {
        co_await engine::Seconds(SCAN_INTERVAL);
        auto& managed = nearest->managed;
        // Destroyed sources must go first, since the search below calls Host() on each entry.
        std::erase_if(managed, [](const auto& entry) { return !entry; });
        const engine::Camera* const camera = CameraUtils::MainCamera();
        if (!camera || managed.empty()) continue;
        const engine::Ref<SoundSource> next =
            *std::ranges::max_element(managed, {}, [&](const auto& entry) { return Centrality(entry->Host(), *camera); });
        if (!next->source) continue;

        const auto* const building = next->Host().GetAbove<ParkEntityComponent>(engine::Inactive::Include);
        const ParkEntity* const entity = building ? building->GetParkEntity() : nullptr;
        // Done before the comparison with `current`, so the source already playing is also
        // switched off or on with its building at each scan.
        next->source->SetEnabled(!entity || entity->ShouldBeAnimated());  // it may have broken down since
        if (next == current) continue;
        // Both references are tested anew after each wait, as either object may be destroyed
        // during the fade. The clamps below land exactly on 0 and on the full volume, which ends
        // the loop.
        const auto isFading = [&] { return (current && current->source->volume > 0) || (next && next->source->volume < next->volume); };
        while (isFading()) {
            if (current) current->source->volume = std::max(0.0f, current->source->volume - FADE_STEP);
            if (next) next->source->volume = std::min(next->volume, next->source->volume + FADE_STEP);
            co_await engine::Seconds(FADE_INTERVAL);
        }
        // Switched off after its volume has reached 0, so it isn't cut short.
        if (current) current->source->SetEnabled(false);
        current = next;
    }
}

}  // namespace Kelvane::Orvo
