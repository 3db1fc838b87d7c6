#pragma once
#include <memory>
#include <string>

#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/AI/PeepThoughtEventArgs.h"

namespace engine {
class Button;
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class ThinkingPeep;
struct PeepThoughtString;

// A thought over a guest's head: an icon for some seconds. Tapped it becomes a text, which stays until it is dismissed and may drop hearts.
class PeepThoughtBubbleComponent final : public engine::Component {
public:
    REFLECTED;
    void ConfigureThoughtBubble(ThinkingPeep& peep, const PeepThoughtEventArgs& newThought);
    const PeepThoughtEventArgs& Thought() const { return thought; }
    void OnIconTapped();
    void OnTextTapped();
    static void DismissThoughtBubbleText();  // the one that is open in the park, if any

protected:
    void OnLateUpdate() override;  // follows the guest
    void OnDestroyed() override;

private:
    void DressForParkExpert();
    void UpdatePosition(bool force);
    std::string GetText(const PeepThoughtString& text) const;  // with the name that it mentions
    void DropHearts(const PeepThoughtString& text);            // for a mini-game only once in a run of the game
    static void PlayHearts(engine::Vector3 position, bool isDouble);
    engine::Task<> CloseAfterTimeout();

    engine::Button* thoughtBubbleIcon = nullptr;
    engine::Image* iconImg = nullptr;
    engine::Button* thoughtBubbleText = nullptr;
    engine::Label* messageTxt = nullptr;
    engine::Image *appreciationHeartImg = nullptr, *appreciationHeartDoubleImg = nullptr;
    engine::Image* point = nullptr;  // of the text's bubble
    std::shared_ptr<engine::Picture> parkExpertIconBubble;
    engine::Color parkExpertTextBubble;

    PeepThoughtEventArgs thought;
    engine::Ref<ThinkingPeep> thinkingPeep;
    engine::TaskHandle timer;
    int32_t hearts = 0;
    bool wasOnScreen = false;
};

}  // namespace Kelvane::Orvo
