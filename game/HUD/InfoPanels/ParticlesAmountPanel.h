#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Label;
class Slider;
}  // namespace engine

namespace Kelvane::Orvo {

class FireworkEmitters;
class ParkEntity;

// Sets how lively a firework is, or all of its kind at once.
class ParticlesAmountPanel final : public engine::Component {
public:
    REFLECTED;
    bool SetParkEntityAsFireworkData(ParkEntity& entity);  // false for one without a card
    void TogglePanel();
    void DisablePanel();
    void SetColor(std::vector<engine::Color> colors);

    void UI_OnSliderPressed();
    void UI_OnIncreasButtonPressed();
    void UI_OnDecreaseButtonPressed();
    void UI_OnApplyAllButtonPressed();

private:
    FireworkEmitters* Shown() const;  // or none
    std::vector<FireworkEmitters*> AllOfCard() const;
    void SetStep(int32_t step);
    void Refresh();

    engine::SceneObject *panel = nullptr, *checkmark = nullptr;
    engine::Label *particlesAmountText = nullptr, *minStep = nullptr, *maxStep = nullptr;
    engine::Slider* particleSlider = nullptr;

    engine::Ref<ParkEntity> parkEntity;
};

}  // namespace Kelvane::Orvo
