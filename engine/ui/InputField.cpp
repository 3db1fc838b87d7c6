/*
 * Keeps the typed text and mirrors it in a label. Typing goes through OnTyped, which adds or
 * removes characters at the end of the text and hands the result to SetText; that stores it,
 * redraws the label and then tells the listeners. The cursor and the placeholder are put into the
 * label alone, never into text.
 */
#include "engine/ui/InputField.h"

#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"

namespace engine {

REFLECT(InputField, text, textComponent, placeholder, characterLimit)
REFLECT_BASE(InputField, Selectable)

void InputField::OnCreated() {
    Selectable::OnCreated();
    ShowText();
}

void InputField::SetText(std::string_view t) {
    if (text == t) return;
    text = t;
    ShowText();
    // A copy, so listeners hear the same string even if one of them calls SetText meanwhile.
    valueChanged(std::string(text));
}

Label* InputField::TextComponent() const { return textComponent ? textComponent.Get() : Host().GetBelow<Label>(Inactive::Include); }

void InputField::SetTextComponent(Label* label) {
    textComponent = label;
    ShowText();
}

void InputField::SetPlaceholder(std::string_view t) {
    placeholder = t;
    ShowText();
}

void InputField::ShowText() {
    Label* const label = TextComponent();
    if (!label) return;
    const bool isPlaceholder = !IsSelected() && text.empty();
    label->SetText(IsSelected() ? text + "|" : isPlaceholder ? placeholder : text);
    Color color = label->GetColor();
    color.a = isPlaceholder ? 0.5f : 1;  // so that nobody takes it for a text
    label->SetColor(color);
    // Of a text too long for the field its end is seen, where the player types.
    const bool isTooLong = !isPlaceholder && label->PreferredWidth() > label->Rect()->Width();
    // A label that wraps keeps the alignment it has.
    if (!label->Wraps()) label->SetAlignment(isTooLong ? TextAnchor::MiddleRight : TextAnchor::MiddleLeft);
}

void InputField::OnSelected() {
    Selectable::OnSelected();
    ShowText();
}

void InputField::OnDeselected() {
    Selectable::OnDeselected();
    ShowText();
    left();
}

// Of what was typed, that which can be shown, may stand in the field and still fits in.
std::string InputField::Admit(const std::string& typed) const {
    std::string admitted;
    const auto font = Theme::Current().LoadFont();
    for (size_t at = 0; at < typed.size();) {
        const char32_t c = NextCharacter(typed, at);
        if (font && !font->HasCharacter(c)) continue;
        if (const char32_t taken = filter ? filter(c) : c) AppendCharacter(admitted, taken);
    }
    if (characterLimit <= 0) return admitted;
    // SetText may have gone beyond the limit already, and the unsigned difference must not wrap
    // around: a limit of 10 leaves 2 units after 8, and 0 after 12.
    const size_t limit = static_cast<size_t>(characterLimit), length = Length(text);
    return std::string(FirstUnits(admitted, limit > length ? limit - length : 0));
}

void InputField::OnTyped(const std::string& typed) {
    if (!IsInteractable()) return;
    if (typed == "\n") {
        entered();
        UiEvents::Select(nullptr);
    } else if (typed == "\b") {
        // In UTF-8 the bytes after a character's first look like 10xxxxxx; stepping back over them
        // finds that first byte. "aé" has 3 bytes, end goes to 2, and 1 byte stays. With no text
        // left, SetText sees no change and nobody hears of it.
        size_t end = text.size();
        while (end > 0 && (static_cast<unsigned char>(text[end - 1]) & 0xC0) == 0x80) --end;  // the whole character
        SetText(std::string_view(text).substr(0, end > 0 ? end - 1 : 0));
    } else {
        SetText(text + Admit(typed));
    }
}

bool InputField::Listen(const Callback<const Argument&>& listener) {
    valueChanged.Add({this, [=](const std::string& t) { listener({.text = t}); }});
    return true;
}

void InputField::Dress() {
    Theme::Current().DressInputField(*this);
    ShowState(true);  // on what was just made, too
}

}  // namespace engine
