#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Animator;
class Image;
}  // namespace engine

namespace Kelvane::Orvo {

class CardPack;

// The pouch that a pack's cards come in: it drops in, trembles with what it holds, and is torn open. Each kind of pack names its own, a
// template in "CardOpening/".
class CardPackScenery final : public engine::Component {
public:
    REFLECTED;
    static constexpr float FALL_TIME = 0.38f;
    static CardPackScenery* Create(const CardPack& pack, engine::SceneObject& parent, engine::SceneObject& lightParent);

    void Drop() { Show("Dropping"); }
    void Tremble();  // in the light of its best card
    void Open();     // then it goes by itself

private:
    void Show(const char* state);

    engine::Animator* foil = nullptr;
    engine::SceneObject* light = nullptr;
    engine::Image* glow = nullptr;
    engine::Image* rays = nullptr;
    engine::SceneObject* burst = nullptr;
};

}  // namespace Kelvane::Orvo
