#pragma once
#include <memory>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
class Letter;

// A letter in the list.
class LetterRow final : public engine::Component {
public:
    REFLECTED;
    void Show(std::shared_ptr<Letter> letter);
    void SetSelected(bool isSelected);
    const std::shared_ptr<Letter>& GetLetter() const { return letter; }
    void UI_ViewMessage() { onViewMessage(*this); }

    engine::Callback<LetterRow&> onViewMessage;

private:
    engine::Label* title = nullptr;
    engine::Image* picture = nullptr;  // cards, or a letter
    engine::SceneObject *unreadMark = nullptr, *selectedMark = nullptr;
    Countdown* timeLeft = nullptr;  // until it goes by itself

    std::shared_ptr<Letter> letter;
};

}  // namespace Kelvane::Orvo
