#pragma once
#include <memory>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

// Says whether the track is closed, to the player and the tutorial.
class CoasterTrackCompletionStatusUI final : public engine::Component {
public:
    REFLECTED;
    void UpdateStatus(bool trackIsClosed);

private:
    engine::Label* coasterTrackCompletionText = nullptr;
    engine::Image* coasterTrackCompletionImage = nullptr;
    std::shared_ptr<engine::Picture> coasterTrackCompleteSprite, coasterTrackIncompleteSprite;
    engine::Color completeStatusTextColor{1, 1, 1, 1}, incompleteStatusTextColor{1, 0, 0, 1};
};

}  // namespace Kelvane::Orvo
