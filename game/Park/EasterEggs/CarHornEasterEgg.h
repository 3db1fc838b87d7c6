#pragma once
#include "engine/records/Reflect.h"
#include "game/Park/EasterEggs/TappableEasterEgg.h"

namespace Kelvane::Orvo {

// The cars around the park honk when they are tapped.
class CarHornEasterEgg final : public TappableEasterEgg {
public:
    REFLECTED;

protected:
    void OnCreated() override;

private:
    void OnTap(engine::Vector2 screenPoint) override;
};

}  // namespace Kelvane::Orvo
