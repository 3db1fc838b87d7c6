#pragma once
#include "game/Cardulum/Views/MainCardUI.h"

namespace Kelvane::Orvo {

// The large card of the card's own screen and of its upgrade: also what the next level adds, and the room that the entity takes.
class BigCardUI final : public MainCardUI {
public:
    REFLECTED;

private:
    void ShowCard(const CardShowing& how) override;
    void ShowPlacingGain(int32_t atLevel);
    void ShowFootprint();

    engine::SceneObject* placingLimitationAddBack = nullptr;
    engine::Label* placingLimitationAddLabel = nullptr;
    engine::SceneObject* footprint = nullptr;
    engine::Label* sizeText = nullptr;
    engine::SceneObject* mallBadge = nullptr;  // the player needs no more of it
};

}  // namespace Kelvane::Orvo
