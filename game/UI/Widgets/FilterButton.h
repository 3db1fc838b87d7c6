#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/UI/DataSets/ButtonSpriteReference.h"

namespace Kelvane::Orvo {

// One button of a filter bar: a check mark when its filter is on, blue when it can be chosen and grey when not.
class FilterButton final : public engine::Component {
public:
    REFLECTED;
    void ToggleOn() { SetChecked(true); }
    void ToggleOff() { SetChecked(false); }
    void EnableFilterButton();
    void DisableFilterButton();

private:
    void OnCreated() override;
    void SetChecked(bool on);
    void SetLook(const ButtonSpriteReference::SpriteMaterial& look, bool interactable);

    engine::Image* imgButtonBg = nullptr;
    engine::Image* imgCheckmark = nullptr;
    engine::RichText* text = nullptr;
    engine::Button* button = nullptr;
};

}  // namespace Kelvane::Orvo
