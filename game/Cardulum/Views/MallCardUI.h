#pragma once
#include "engine/animation/Tween.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"

namespace Kelvane::Orvo {

// A card on offer in a mall. It turns over when another offer takes its place.
class MallCardUI final : public BuildMenuCardUI {
public:
    REFLECTED;
    void UI_ButtonTapped() override;
    // Turns the card over. `callback` shows the new offer while it is turned away.
    engine::Task<> InitializeMallCard(engine::Callback<> callback);

private:
    void ShowCard(const CardShowing& how) override;

    engine::RectTransform* popAnimTransform = nullptr;
    engine::TweenPointer spinTween;
};

}  // namespace Kelvane::Orvo
