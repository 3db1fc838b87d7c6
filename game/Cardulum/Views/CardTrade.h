#pragma once
#include "game/Cardulum/Views/CardCeremony.h"

namespace Kelvane::Orvo {

class CardParent;

// Shows the one card that a trade has brought.
class CardTrade final : public CardCeremony {
public:
    REFLECTED;

private:
    engine::Task<> Play() override;
    void OnClosed() override;
    void RotateLoopAnimation(engine::SceneObject& card);  // to and fro

    CardParent* cardPrefab = nullptr;
    engine::SceneObject* cardGroup = nullptr;
};

}  // namespace Kelvane::Orvo
