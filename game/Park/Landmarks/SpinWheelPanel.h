#pragma once
#include <memory>
#include <vector>

#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Label;
class Picture;
class RectTransform;
}  // namespace engine

namespace Kelvane::Orvo {

class SpinWheel;
class SpinWheelSlotWidget;
struct SpinWheelSlot;

// A wheel on the screen, and the button that turns it. What was won is the player's as soon as it turns,
// so the screen may close at any time.
class SpinWheelPanel : public engine::Component {
public:
    REFLECTED;
    virtual void Activate();
    void Deactivate();
    void UI_SpinWheel();

protected:
    virtual SpinWheel& GetSpinWheel() const = 0;
    virtual void RefreshSpinAmount();
    void OnUpdate() override;  // a new wheel at midnight

private:
    void InitializeSpinWheel();
    void RefreshWheel();
    void OpenBigCard(size_t index) const;  // a prize that is one
    void ShowSlots();
    void RefreshSlotWidget(SpinWheelSlotWidget& slotWidget, const SpinWheelSlot& slot, size_t index);
    engine::Task<> Spin(size_t index);
    engine::Task<> AnimateWheel(size_t index);  // until the prize lies below the arrow
    engine::Task<> FinalizeSpin(size_t index);  // its light goes out, and after the last prize there is a new wheel
    void EnableAllButtons(bool on);
    void UpdateTextTime();

    SpinWheelSlotWidget* slotTemplate = nullptr;
    engine::RectTransform *slotContent = nullptr, *arrow = nullptr;
    engine::Label *spinAmount = nullptr, *timerText = nullptr;
    engine::Button *spinButton = nullptr, *closeButton = nullptr;
    std::shared_ptr<engine::Picture> coinSprite, ticketSprite, heartSprite, flagTokenSprite, aquaCoinSprite;

    std::vector<engine::Ref<SpinWheelSlotWidget>> slotWidgets;
    size_t previousIndex = 0;  // the slot below the arrow
    engine::TaskHandle spinning;
    double nextTime = 0;
};

}  // namespace Kelvane::Orvo
