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
    CallbackList<>& OnEntered() { return entered; }  // the enter key
    CallbackList<>& OnLeft() { return left; }        // the player types elsewhere or not at all any more, after the enter key too
    // What may be typed, not what SetText may set. The limit counts UTF-16 units, 0 stands for none.
    void SetCharacterLimit(int units) { characterLimit = units; }
    void SetFilter(char32_t (*f)(char32_t)) { filter = f; }  // answers what takes the place of a typed character, 0 for nothing
    void SetPlaceholder(std::string_view t);                 // shown while there is no text and nobody types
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
    std::string Admit(const std::string& typed) const;

    std::string text;
    Ref<Label> textComponent;
    std::string placeholder;
    int characterLimit = 0;
    char32_t (*filter)(char32_t) = nullptr;
    CallbackList<const std::string&> valueChanged;
    CallbackList<> entered, left;
};

}  // namespace engine
