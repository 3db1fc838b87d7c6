#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/UiEvents.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// A hole, from which a mole looks out now and then.
class MoleObject final : public engine::Component, public engine::IPressHandler {
public:
    REFLECTED;
    enum class MoleType : int32_t { Good, Bad, Gold };
    void Show(MoleType type, int32_t newPoints, float seconds);  // so long it stays up
    bool IsHoleBusy() const { return showing.IsRunning(); }      // until the mole has gone, and what its hit has shown
    void OnPointerDown(const engine::PointerEvent& touch) override;
    engine::Callback<int32_t> onHit;  // its points, below 0 for a bad one

private:
    void OnCreated() override;
    void Raise(float share);  // of its height, out of the hole
    engine::Task<> ComeAndGo(float seconds);
    engine::Task<> ShowHit();

    engine::SceneObject* mole = nullptr;
    std::vector<engine::SceneObject*> moleImages;  // by MoleType
    engine::SceneObject *goodFX = nullptr, *badFX = nullptr;
    engine::Label* scoreFX = nullptr;

    engine::Vector2 up{0, 0};  // where it looks out
    MoleType type{};
    int32_t points = 0;
    bool isTappable = false;
    engine::TaskHandle showing;
};

}  // namespace Kelvane::Orvo
