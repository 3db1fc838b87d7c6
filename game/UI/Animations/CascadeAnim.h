#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Shows its targets one after the other.
class CascadeAnim final : public engine::Component {
public:
    REFLECTED;
    void PlayEntryAnimation();
    void Stop();                        // all are shown at once
    static CascadeAnim* CurrentAnim();  // the one that plays, or none

private:
    static constexpr float DELAY = 0.1f;
    void OnEnabled() override;
    engine::Task<> Play();
    void SetTargetsActive(bool on);

    std::vector<engine::Ref<engine::SceneObject>> targets;
    bool playOnEnable = false;
    engine::TaskHandle playing;
};

}  // namespace Kelvane::Orvo
