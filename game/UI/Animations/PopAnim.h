#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Lets its element pop up and wobble, or slide in the same way.
class PopAnim final : public engine::Component {
public:
    REFLECTED;
    void Replay();
    void Stop();  // it has its full size at once
    // Takes the place and size that it has now as those at rest.
    void UpdatePosition(bool all = true);
    void SetMaxScale(const engine::Vector3& scale) { maxScale = scale; }
    bool IsPlaying() const { return isPlaying; }

private:
    void OnEnabled() override;
    void OnStarted() override;
    void OnUpdate() override;
    void OnLateUpdate() override;
    void OnDisabled() override { Stop(); }
    engine::Task<> Play();
    void SetScale(const engine::Vector3& scale);
    void Apply();
    void PutOnSlide(const engine::Vector3& shift);

    bool replayOnEnable = true, horizontal = true, vertical = true;
    float sign = -1;  // the side that it slides in from
    bool slide = false;
    float startingScale = 0, bias = 200;

    engine::Vector3 maxScale{1, 1, 1}, localScale{0, 0, 0}, localPosition{0, 0, 0};
    engine::Vector2 size{0, 0};
    float mag = 0;  // how much it wobbles: small elements more
    bool first = true, positionUpdated = false, isPlaying = false, hasToUpdate = false;
};

}  // namespace Kelvane::Orvo
