#pragma once
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class RectTransform;
}

namespace Kelvane::Orvo {

// Lets its targets slide in from the nearest edges of the screen, one shortly after the other. Any touch skips it.
class EntryAnim final : public engine::Component {
public:
    REFLECTED;
    void PlayEntryAnimation();        // does nothing while it plays
    void Stop();                      // all stand in their places at once
    static EntryAnim* CurrentAnim();  // the one that plays, or none

private:
    struct Slide {
        engine::Ref<engine::RectTransform> target;
        engine::Vector2 rest, way;  // its anchored position until the end, whatever a layout does meanwhile, and the way into it
        float progress = 0;
        void Step(float seconds);
    };
    static engine::Vector2 WayInto(const engine::RectTransform& target);

    void OnDestroyed() override;
    engine::Task<> Play();
    void ListenToTouches(bool on);
    void SkipByTouch(engine::Vector2) { Stop(); }
    void SkipByDrag(engine::Vector2, engine::Vector2) { Stop(); }

    std::vector<engine::Ref<engine::RectTransform>> targets;
    std::vector<Slide> slides;  // while it plays
    bool isPlaying = false;
    engine::TaskHandle playing;
};

}  // namespace Kelvane::Orvo
