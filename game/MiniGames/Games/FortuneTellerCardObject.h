#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/UiEvents.h"

namespace engine {
class Image;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

// A card on the fortune teller's table.
class FortuneTellerCardObject final : public engine::Component, public engine::IPressHandler {
public:
    REFLECTED;
    void Deal(int32_t newIndex, std::shared_ptr<engine::Picture> picture);  // face down. Two with the same index are a pair
    engine::Task<> Turn(bool toFace, float seconds);
    engine::Task<> Vanish();  // a light sweeps over it, and it shrinks away
    int32_t Index() const { return index; }
    void OnPointerDown(const engine::PointerEvent&) override { onTapped(*this); }
    engine::Callback<FortuneTellerCardObject&> onTapped;

private:
    engine::SceneObject *backImage = nullptr, *frontImage = nullptr;
    engine::Image* iconImage = nullptr;
    engine::SceneObject* highlight = nullptr;

    int32_t index = -1;
};

}  // namespace Kelvane::Orvo
