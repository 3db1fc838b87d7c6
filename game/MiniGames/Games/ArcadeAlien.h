#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

// A target of the arcade. The game moves it, takes it away when it has flown past, and uses it again.
class ArcadeAlien final : public engine::Component {
public:
    REFLECTED;
    // They fly straight ahead, in waves, aslant, and up or down. The last two go towards the middle.
    enum class AlienType : int32_t { Commun, Rare, Epic, Legendary };
    void Launch(AlienType newType, engine::Vector3 start, int32_t newPoints);
    void Step(float way);  // so much further on its course
    void Explode();        // with its points. It counts as flying no more, and is free a moment later
    void PutAway();
    bool IsFlying() const;
    bool IsFree() const;
    int32_t GetPoints() const { return points; }

private:
    engine::Task<> FadeAway();

    engine::Image* alienImage = nullptr;
    std::vector<std::shared_ptr<engine::Picture>> sprites;  // by AlienType
    std::vector<engine::Color> scoreColors;                 // the same
    engine::SceneObject* explosion = nullptr;
    engine::Label* scoreText = nullptr;

    AlienType type = AlienType::Commun;
    int32_t points = 0;
    engine::Vector2 direction{-1, 0};
};

}  // namespace Kelvane::Orvo
