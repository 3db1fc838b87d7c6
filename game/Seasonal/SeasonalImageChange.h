#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Events/IEventObserver.h"

namespace engine {
class Image;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class SeasonalSpriteDataset;

// Gives a picture on the screen the look of the season, where its set has one, as long as the park has it too.
class SeasonalImageChange final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnStarted() override;
    void OnDestroyed() override;
    void Show(FilterEnum season);

    engine::Image* imageToChange = nullptr;  // none: the one on the same object
    std::shared_ptr<SeasonalSpriteDataset> sprites;
    std::shared_ptr<engine::Picture> defaultSprite;  // the one that it began with
};

}  // namespace Kelvane::Orvo
