#pragma once
#include <string>
#include <string_view>

#include "engine/records/Reflect.h"
#include "engine/ui/Selectable.h"

namespace engine {

class Label;

// A line of text that the player types. It listens while it is selected.
class InputField : public Selectable {
    REFLECTED;

public:
    const std::string& GetText() const { return text; }
    void SetText(std::string_view t);
    // Heard only when the text really changed.
    CallbackList<const std::string&>& OnValueChanged() { return valueChanged; }
    // What shows the text.
    Label* TextComponent() const;
    void SetTextComponent(Label* label);

    void OnSelected() override;
    void OnDeselected() override;
    void OnTyped(const std::string& typed) override;
    bool Listen(const Callback<const Argument&>& listener) override;
    void Dress() override;

protected:
    void OnCreated() override;

private:
    void ShowText();

    std::string text;
    Ref<Label> textComponent;
    CallbackList<const std::string&> valueChanged;
};

}  // namespace engine
