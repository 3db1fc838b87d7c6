#pragma once
#include <string>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

// Beside a pressed line of the chat: leads to its sender's card or park.
class ChatPlayerInteractionPanel final : public engine::Component {
public:
    REFLECTED;
    void Toggle(const std::string& senderID, const engine::Vector3& position);
    void Hide();
    void UI_ViewProfile();
    void UI_VisitFriend();

private:
    engine::SceneObject* interactionPanel = nullptr;
    engine::Button *viewProfileButton = nullptr, *visitButton = nullptr;
    std::string playerID;
};

}  // namespace Kelvane::Orvo
