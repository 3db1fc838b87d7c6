#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;

// The HUD's button of the research: it offers one, counts down to its end, or holds its pack ready.
class ScenarioResearchButton final : public engine::Component {
public:
    REFLECTED;
    void UI_OpenView();  // the offers, or the pack that is ready
    void UI_Shorten();   // of the small button beside it

private:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void Refresh();

    engine::Image* icon = nullptr;  // of the research; the button's own while there is none
    engine::SceneObject *startLabel = nullptr, *openLabel = nullptr;
    Countdown* timeLeft = nullptr;
    engine::Button* videoButton = nullptr;  // while the research can be shortened
    engine::Label* videoLabel = nullptr;    // by how much
    std::shared_ptr<engine::Picture> ownPicture;
};

}  // namespace Kelvane::Orvo
