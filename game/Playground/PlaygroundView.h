#pragma once
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Label;
class SceneObject;
class ScrollView;
class Slider;
}  // namespace engine

namespace Kelvane::Orvo {

// The first screen there is: greets in several scripts, turns the carousel, and remembers what was done.
class PlaygroundView final : public engine::Component {
public:
    REFLECTED;
    void Cheer();
    void SetSpeed(float turnsAMinute);

protected:
    void OnStarted() override;
    void OnUpdate() override;

private:
    void WriteDown(std::string_view entry);

    engine::Label* answer = nullptr;
    engine::Button* cheerButton = nullptr;
    engine::Slider* speed = nullptr;
    engine::ScrollView* diary = nullptr;
    int cheers = 0;
    float turnsAMinute = 0;
    engine::Ref<engine::SceneObject> carousel;
};

}  // namespace Kelvane::Orvo
