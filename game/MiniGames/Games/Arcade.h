#pragma once
#include <vector>

#include "engine/ui/UiEvents.h"
#include "game/MiniGames/Games/ArcadeAlien.h"
#include "game/MiniGames/MiniGame.h"

namespace engine {
class Image;
class RectTransform;
}  // namespace engine

namespace Kelvane::Orvo {

class DriftingLayer;

// The arcade: a ship follows the finger up and down and shoots while it is held; waves of aliens come towards it. One that touches the ship
// stuns it.
class Arcade final : public MiniGame, public engine::IPressHandler, public engine::IDragHandler {
public:
    REFLECTED;
    void OnPointerDown(const engine::PointerEvent& touch) override;
    void OnPointerUp(const engine::PointerEvent& touch) override;
    void OnDrag(const engine::PointerEvent& touch) override;

protected:
    void OnBegun() override;
    void OnBracketChanged() override;
    void OnUpdate() override;

private:
    // After a hit it can't shoot; then it flies on, but nothing can hit it for a while.
    enum class Ship { Ready, Stunned, Recovering };
    void Steer(engine::Vector2 touch);
    void MoveAll(float seconds);
    void Shoot();
    engine::Task<> LaunchWave();  // of one kind, from a place that no other wave uses
    void HitWhatMeets();
    engine::Task<> Stun();

    engine::RectTransform *playground = nullptr, *ship = nullptr;
    std::vector<ArcadeAlien*> aliens;              // all there are at a time
    std::vector<engine::RectTransform*> missiles;  // the same
    std::vector<engine::SceneObject*> communSpawners, rareSpawners, epicSpawners, legendarySpawners;
    std::vector<DriftingLayer*> background;  // the farthest first: the stars, then three rows of houses
    engine::Image* overlay = nullptr;        // over the playground while the ship is hit
    engine::Color stunColor{1, 0.3f, 0.3f, 0.28f}, recoverColor{0.4f, 0.8f, 1, 0.15f};

    Ship state = Ship::Ready;
    bool isTouching = false;
    engine::Vector2 lastTouch{0, 0};
    float untilShot = 0, untilWave = 0;
    std::vector<ArcadeAlien::AlienType> waves;  // the next ones, shuffled; empty: drawn anew
};

}  // namespace Kelvane::Orvo
