#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// On a BadgeCounter of a button that leads to the challenge's park: how many gifts the player can take there.
class CorpChallengeGiftsBadge final : public engine::Component {
public:
    REFLECTED;

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Refresh();
};

}  // namespace Kelvane::Orvo
