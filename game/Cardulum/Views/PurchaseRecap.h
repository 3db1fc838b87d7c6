#pragma once
#include "game/Cardulum/Views/CardCeremony.h"

namespace Kelvane::Orvo {

class LevelUnlockedItem;

// What the player has received by a purchase, as a gift or as a reward, one thing after the other. A pack among it is opened afterwards.
class PurchaseRecap final : public CardCeremony {
public:
    REFLECTED;

private:
    engine::Task<> Play() override;

    LevelUnlockedItem* tokenPrefab = nullptr;  // one thing, copied for each
};

}  // namespace Kelvane::Orvo
