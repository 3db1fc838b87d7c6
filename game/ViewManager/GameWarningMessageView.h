/*
 * Declares the short message that closes itself, with the static methods that open it. While one
 * is shown, a request with the same text is dropped, and one with another text closes it and takes
 * its place.
 */
#pragma once
#include <string>

#include "engine/core/Vectors.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/GameWarningMessageViewTypes.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// A short message above everything else, which goes by itself after a moment. One asked for while another is shown is lost.
class GameWarningMessageView final : public BaseView {
public:
    REFLECTED;
    using MessageType = GameWarningMessageType;
    struct GameWarningMessageObject {
        std::string message;
        MessageType messageType = MessageType::Normal;
        // The constant stands further down, which is allowed: a default member initializer sees
        // the whole enclosing class.
        float fadeOutTimeInSeconds = DEFAULT_FADE_OUT_TIME_IN_SECONDS;
    };
    static constexpr float DEFAULT_FADE_OUT_TIME_IN_SECONDS = 1;

    static void ShowGameWarningMessage(const std::string& message, MessageType messageType,
                                       float fadeOutTimeInSeconds = DEFAULT_FADE_OUT_TIME_IN_SECONDS);
    // Takes a localization key and has no fade parameter, so the default fade applies.
    static void ShowGameWarningLocalizedMessage(const std::string& locId, MessageType messageType);

    void UpdateView(const engine::Data& data) override;

protected:
    void OnStarted() override;
    void OnDisabled() override;

private:
    engine::Task<> CloseAfterAWhile();
    void PlaySound() const;

    engine::Image* backImage = nullptr;
    engine::Label* warningText = nullptr;
    // Keep the first two different from defaultColor: PlaySound takes a label in that colour for a
    // normal message.
    engine::Color warningColor{1.0f, 0.80f, 0.25f, 1}, errorColor{1.0f, 0.48f, 0.42f, 1}, defaultColor{1, 1, 1, 1};
    engine::Button* closeButton = nullptr;
    // Overwritten by the opening data; the fade loop reads it.
    float fadeOutTimeInSeconds = DEFAULT_FADE_OUT_TIME_IN_SECONDS;
};

VIEW_ID(GameWarningMessageView)

}  // namespace Kelvane::Orvo
