#pragma once
#include <array>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/ui/UiEvents.h"
#include "game/MiniGames/MiniGame.h"

namespace engine {
class Label;
class RectTransform;
}  // namespace engine

namespace Kelvane::Orvo {

class SwimmingObject;

// What one shot of the water gun shows: water at the gun and where it hits, and its points.
class SwimmingFx final : public engine::Component {
public:
    REFLECTED;
    engine::Task<> Show(engine::Vector2 gunPoint, engine::Vector2 hitPoint, int32_t points);

private:
    engine::SceneObject *gunFX = nullptr, *splashFX = nullptr;
    engine::Label* scoreFX = nullptr;
    engine::Color hitScoreColor{1, 0.733f, 0, 1}, missScoreColor{1, 0.18f, 0.078f, 1};
};

// The water gun: ducks and fish show themselves for a moment, and the gun shoots where the finger taps. A shot into the water costs points.
class WaterGun final : public MiniGame, public engine::IPressHandler {
public:
    REFLECTED;
    void OnPointerDown(const engine::PointerEvent& touch) override;

protected:
    void OnBegun() override;
    void OnUpdate() override;  // the gun, and the next targets

private:
    static constexpr size_t KINDS = 3;  // by SwimmingObject::SwimmingObjectType
    SwimmingObject* FindAt(engine::Vector2 point) const;
    void SetPace();  // by the points

    engine::RectTransform *playingArea = nullptr, *gun = nullptr;
    std::vector<SwimmingObject*> swimmingObjects;      // all there are at a time
    std::vector<engine::SceneObject*> swimmingPoints;  // where they may show themselves
    std::vector<SwimmingFx*> swimmingFxs;              // used in turn

    float gunPlace = 0;  // where it moves to: below the last shot
    std::array<float, KINDS> delay{}, screenTime{}, untilNext{};
    size_t nextFx = 0;
};

}  // namespace Kelvane::Orvo
