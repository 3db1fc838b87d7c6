#pragma once
#include "game/Cardulum/Views/CardStatsUI.h"

namespace Kelvane::Orvo {

// The same for a blueprint, whose saved track has two pages of its own: its ratings and its layout.
class BigCardStatsUI final : public CardStatsUI {
public:
    REFLECTED;
    void InitializeAtLevel(int32_t level) override;
    void UI_LeftArrowPressed();
    void UI_RightArrowPressed();

private:
    void ShowPage(bool isLeft, const std::vector<Row>& rows);

    engine::SceneObject* arrowRight = nullptr;
    engine::SceneObject* arrowLeft = nullptr;
};

}  // namespace Kelvane::Orvo
