#pragma once
#include "engine/records/Reflect.h"
#include "engine/ui/Selectable.h"

namespace engine {

class ToggleGroup;

// On or off; a touch changes it. In a group at most one is on.
class Toggle : public Selectable, public IClickHandler {
    REFLECTED;

public:
    bool IsOn() const { return isOn; }
    void SetIsOn(bool on);
    // Heard only when it really changed.
    CallbackList<bool>& OnValueChanged() { return valueChanged; }
    // What is shown while it is on.
    Graphic* CheckMark() const { return checkMark.Get(); }
    void SetCheckMark(Graphic* graphic);
    ToggleGroup* Group() const { return group.Get(); }
    void SetGroup(ToggleGroup* g);

    void OnPointerClick(const PointerEvent&) override;
    bool Listen(const Callback<const Argument&>& listener) override;
    void Dress() override;

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    friend class ToggleGroup;
    void ShowValue(bool atOnce);

    bool isOn = false;
    Ref<Graphic> checkMark;
    Ref<ToggleGroup> group;
    CallbackList<bool> valueChanged;
};

// Toggles of which at most one is on.
class ToggleGroup : public Widget {
    REFLECTED;

public:
    // Whether a touch may switch off the one that is on.
    bool AllowsNone() const { return allowsNone; }
    void SetAllowsNone(bool on) { allowsNone = on; }
    Toggle* ActiveToggle() const;

private:
    friend class Toggle;
    void Join(Toggle& toggle);
    void Leave(Toggle& toggle);
    void TurnedOn(Toggle& toggle);
    std::vector<Ref<Toggle>> toggles;
    bool allowsNone = false;
};

}  // namespace engine
