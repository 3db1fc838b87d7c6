#pragma once
#include <memory>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

struct SpinWheelSlot;

// A prize on the wheel. Its light goes out when it was won.
class SpinWheelSlotWidget final : public engine::Component {
public:
    REFLECTED;
    void InitializeSlot(const SpinWheelSlot& slot, std::shared_ptr<engine::Picture> picture, const engine::Color& background);
    engine::Task<> GoOut();
    engine::Task<> Cheer();  // it was won
    engine::Vector3 CeremonyTargetPosition() const;
    engine::Button& CardButton() const { return *button; }

private:
    engine::Image *image = nullptr, *cardIcon = nullptr;  // the second one for cards and packs
    engine::Label* amountText = nullptr;
    engine::Image *slotBackgroundImage = nullptr, *lightOnImage = nullptr, *slotOffBackgroundImage = nullptr, *lightOffImage = nullptr;
    engine::SceneObject *newBanner = nullptr, *ceremonyTarget = nullptr;
    engine::Button* button = nullptr;
};

}  // namespace Kelvane::Orvo
