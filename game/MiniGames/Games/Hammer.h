#pragma once
#include <memory>
#include <vector>

#include "engine/ui/UiEvents.h"
#include "game/MiniGames/MiniGame.h"

namespace engine {
class Animator;
class Image;
class Label;
class SoundClip;
}  // namespace engine

namespace Kelvane::Orvo {

// The high striker: a needle sweeps over a gauge, and a tap counts by the zone that it is in, once each sweep. In the end the hammer comes
// down and the puck flies up to the bell, if there was any hit.
class Hammer final : public MiniGame, public engine::IPressHandler {
public:
    REFLECTED;
    void OnPointerDown(const engine::PointerEvent& touch) override;

protected:
    void OnBegun() override;
    void OnUpdate() override;  // the needle
    engine::Task<> ShowEnd() override;

private:
    size_t GetZone() const;  // below the needle, from the innermost one on
    float GetNeedleSpeed() const;
    void ShowHit(size_t zone, int32_t points);
    void RaiseHammer(float angle, float seconds);

    engine::SceneObject *arrow = nullptr, *hammer = nullptr, *tapButton = nullptr;  // the last one: when a tap counts
    float hammerAngle = 0;                                                          // each hit raises it further, for the blow in the end
    std::vector<engine::Image*> gaugeLeft, gaugeRight;                              // a zone each, the widest first: the others lie on it
    engine::SceneObject* scoreParent = nullptr;
    engine::Label *scoreTitleText = nullptr, *scoreText = nullptr;
    std::vector<std::shared_ptr<engine::SoundClip>> zoneAudio;
    engine::Animator* ending = nullptr;  // "Bell" with hammer, puck and lights, or "Miss"

    float GetNeedleAngle() const;  // 0 on the left, 90 in the middle

    float needleWay = 0;  // degrees so far
    int lastTappedSweep = -1;
};

}  // namespace Kelvane::Orvo
