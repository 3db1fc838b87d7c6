/*
 * Keeps a label showing the text of a key in the current language. Enabling finds the label and
 * translates it; a new key, new parameters or a change of language translate it again. The last
 * text written is remembered, so that a text set by other code is not overwritten.
 */
#include "game/L10N/TranslatableText.h"

#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/L10N/Localization.h"

namespace Kelvane::Orvo {

REFLECT(TranslatableText, localizedStringId, parameters)

// The texts "@key" of templates.
static const bool translates = engine::Template::SetTranslator(
    [](engine::SceneObject& label, const std::string& key) { label.Add<TranslatableText>().SetLocalizedStringId(key); });

void TranslatableText::OnEnabled() {
    EventSystem::Register<LocalizationEvent>(this);
    tmpToTranslate = Host().GetBelow<engine::Label>();
    ApplyTranslation();
}
void TranslatableText::OnDisabled() { EventSystem::Unregister<LocalizationEvent>(this); }

void TranslatableText::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == LocalizationEvent::LanguageChanged) ApplyTranslation();
}

void TranslatableText::SetLocalizedStringId(const std::string& key) {
    localizedStringId = key;
    // Forgetting the last text lets the new key replace whatever the label shows now.
    shown.clear();
    ApplyTranslation();
}
void TranslatableText::SetParameters(std::vector<std::string> p) {
    parameters = std::move(p);
    shown.clear();
    ApplyTranslation();
}

void TranslatableText::ApplyTranslation() {
    const Localization* localization = Localization::Instance();
    if (!tmpToTranslate || localizedStringId.empty() || !localization) return;
    // A label that no longer shows the remembered text was changed elsewhere and is left alone,
    // even when the language changes.
    if (!shown.empty() && tmpToTranslate->GetText() != shown) return;
    // Without parameters the text skips formatting, so braces in it stay as they are.
    const std::vector<engine::FormatValue> values(parameters.begin(), parameters.end());
    shown = values.empty() ? localization->GetLocalizedString(localizedStringId)
                           : localization->TryGetFormattedLocalizedString(localizedStringId, values);
    tmpToTranslate->SetText(shown);
}

}  // namespace Kelvane::Orvo
