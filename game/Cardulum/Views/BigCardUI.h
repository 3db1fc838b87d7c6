#pragma once
#include "game/Cardulum/Views/MainCardUI.h"

namespace Kelvane::Orvo {

// The large card of the card's own screen and of its upgrade: also what the next level adds, and the room that the entity takes.
class BigCardUI : public MainCardUI {
public:
    REFLECTED;
    void InitializeCoasterBlueprintBigCard(const std::shared_ptr<BlueprintCoasterData>& card, ParkEntity* coaster);

private:
    void ShowCard(const CardShowing& how) override;
    void InitializeWaterParkCard() override;

    engine::Image* placingLimitationAddBack = nullptr;
    engine::Label* placingLimitationAddLabel = nullptr;
    engine::Label* currentStatusLabel = nullptr;
    engine::SceneObject* footprint = nullptr;
    engine::Label* sizeText = nullptr;
    engine::SceneObject* mallBadge = nullptr;  // the player needs no more of it
    engine::Label* mallBadgeText = nullptr;
};

// The one of the upgrade ceremony.
class UpgradeCardUI final : public BigCardUI {
public:
    REFLECTED;
};

}  // namespace Kelvane::Orvo
