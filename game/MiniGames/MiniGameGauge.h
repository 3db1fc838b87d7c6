#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/MiniGames/MiniGameTypes.h"

namespace engine {
class Image;
class Label;
class Picture;
class RectTransform;
}  // namespace engine

namespace Kelvane::Orvo {

class MiniGameScore;

// The best score of a friend beside the gauge.
class MiniGameFriendMarker final : public engine::Component {
public:
    REFLECTED;
    void Show(const std::shared_ptr<engine::Picture>& friendPicture);

private:
    engine::Image* picture = nullptr;
};

// The points of a running game, on a gauge with lights at its marks, and the scores that there are to beat.
class MiniGameGauge final : public engine::Component {
public:
    REFLECTED;
    void ShowRecords(MiniGameTypeEnum game, const MiniGameScore& emptyScore);  // the player's own, and those of the best friends
    void ShowScore(const MiniGameScore& score);                                // a new light comes with its sound

private:
    void Place(engine::RectTransform& marker, float fill) const;

    engine::Label* scoreText = nullptr;
    engine::Image* scoreGauge = nullptr;
    std::vector<engine::SceneObject*> bracketLights;
    engine::RectTransform* bestScore = nullptr;
    std::vector<MiniGameFriendMarker*> friends;

    int32_t lights = 0;
};

}  // namespace Kelvane::Orvo
