#pragma once
#include <cstdint>
#include <map>

#include "engine/core/Vectors.h"
#include "game/MiniGames/MiniGameTypes.h"

namespace engine {
class SceneObject;
class TestHost;
}  // namespace engine

namespace Kelvane::Orvo {

class FortuneTellerCardObject;

// Plays a mini-game by touches: as somebody quick who looks, as somebody slow who does not, or not at all.
class MiniGameHand {
public:
    enum Player { Good, Poor, Absent };
    MiniGameHand(engine::TestHost& host, MiniGameTypeEnum type, Player player) : host(host), type(type), player(player) {}
    ~MiniGameHand();
    void Play(const engine::SceneObject& game);  // once a frame

private:
    bool IsTimeAgain(double pause);
    void Whack(const engine::SceneObject& game);
    void Strike(const engine::SceneObject& game);
    void Shoot(const engine::SceneObject& game);
    void FindPairs(const engine::SceneObject& game);
    void Splash(const engine::SceneObject& game);

    engine::TestHost& host;
    const MiniGameTypeEnum type;
    const Player player;
    double nextTouch = 0;
    bool isHolding = false;
    engine::Vector2 finger{0, 0};
    std::map<const FortuneTellerCardObject*, int32_t> seen;
};

}  // namespace Kelvane::Orvo
