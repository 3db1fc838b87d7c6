#pragma once
#include <cstdint>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

enum class CurrencyTypeEnum : int32_t;

// The effects of an entity and their sounds. They appear at the marked places of its model; where the model has none, or the effect's
// template is missing, only the sound is heard.
class ParkEntityEffects final : public engine::Component {
public:
    REFLECTED;
    static void PreloadVisualEffects();  // while a park opens, which waits for AllVFXLoaded
    static bool AllVFXLoaded();          // or known to be missing

    void PlayPlacedSoundAndVFX();
    void PlayRemovedSoundAndVFX();  // and hides the model
    void PlayCollectVFX(CurrencyTypeEnum currency);
    static void PlayTrackCloseVFX(const engine::Vector3& joint);  // where both ends of a track have met
    void SetBrokenVFX(bool broken);

    // In its turn, since only a few upgrades show at a time.
    void PlayUpgradeVFX();
    // For the one who gives the turns. Answers the entity's id when it is over, at the earliest in the next frame.
    void StartingUpgradeVFX(engine::Callback<int32_t> onStoppedPlaying);

    void SetNightLightsState();  // by the park's time

protected:
    void OnDestroyed() override;

private:
    static engine::Task<> EndUpgradeVFX(engine::Ref<engine::SceneObject> effect, int32_t sound, int32_t entityId,
                                        engine::Callback<int32_t> onStoppedPlaying);
    engine::Ref<engine::SceneObject> brokenVFXInstance, cardUpgradeVFXInstance;
    int32_t brokenSoundId = 0;
};

}  // namespace Kelvane::Orvo
