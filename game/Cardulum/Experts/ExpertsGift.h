#pragma once
#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// On the experts' screen: a pack with some of them for a video, or how long until the next one.
class ExpertsGift final : public engine::Component {
public:
    REFLECTED;

private:
    void OnCreated() override;
    void OnEnabled() override;
    void UI_WatchAd();
    engine::Task<> Show();

    engine::Button* freeCardButton = nullptr;
    engine::SceneObject* adIsReady = nullptr;
    engine::Image* giftIcon = nullptr;
    engine::Label* adTimer = nullptr;
};

}  // namespace Kelvane::Orvo
