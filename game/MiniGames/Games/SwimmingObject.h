#pragma once
#include <cstdint>

#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
}

namespace Kelvane::Orvo {

// A target of the water gun: a duck, which comes up and dives again, or a fish, which leaps in an arc.
class SwimmingObject final : public engine::Component {
public:
    REFLECTED;
    enum class SwimmingObjectType : int32_t { Duck1, Duck2, Fish };
    SwimmingObjectType Type() const { return type; }

    void Show(engine::SceneObject& place, float seconds);  // as large as the place is, and so long above the water
    void KnockDown();
    bool IsTappable() const { return isTappable; }
    engine::SceneObject* Place() const { return place.Get(); }  // none: it is free

private:
    engine::Task<> Swim(float seconds);
    engine::Task<> Leap(float seconds);
    engine::Task<> Sink();
    void GoAway();

    SwimmingObjectType type = SwimmingObjectType::Duck1;
    engine::Image* image = nullptr;
    float hidePosY = -100, showPosY = 85;  // of a duck
    float leapPosY = -160;                 // the middle of a fish's arc

    engine::Ref<engine::SceneObject> place;
    bool isTappable = false;
    engine::TaskHandle showing;
};

}  // namespace Kelvane::Orvo
