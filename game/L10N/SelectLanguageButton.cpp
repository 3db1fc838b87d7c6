/*
 * Marks the button of the current language and starts a change when another one is chosen. A click
 * sends an analytics event and runs the change as a coroutine outside the button. The marks follow
 * the LanguageChanged event, for which the button is registered only while enabled.
 */
#include "game/L10N/SelectLanguageButton.h"

#include "engine/scene/SceneObject.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/L10N/Localization.h"
#include "game/Loading/OverlayLoadingView.h"

namespace Kelvane::Orvo {

REFLECT(SelectLanguageButton, buttonLanguage, selectionBackground, selectionCheckmark, toggle)
REFLECT_OPERATIONS(SelectLanguageButton, OnClick)

void SelectLanguageButton::OnEnabled() {
    EventSystem::Register<LocalizationEvent>(this);
    RefreshSelection();
}
void SelectLanguageButton::OnDisabled() { EventSystem::Unregister<LocalizationEvent>(this); }

void SelectLanguageButton::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == LocalizationEvent::LanguageChanged) RefreshSelection();
}

void SelectLanguageButton::RefreshSelection() {
    const Localization* const localization = Localization::Instance();
    // Without a localization both marks are hidden.
    const bool isCurrent = localization && localization->CurrentLanguage() == buttonLanguage;
    for (engine::SceneObject* mark : {selectionBackground, selectionCheckmark})
        if (mark) mark->SetActive(isCurrent);
}

void SelectLanguageButton::OnClick() {
    const Localization* const localization = Localization::Instance();
    // A toggle that is off starts nothing, and neither does the language already in use, which
    // would only be loaded again.
    if (localization && toggle->IsOn() && buttonLanguage != localization->CurrentLanguage()) ApplyLanguage();
}

// Whatever becomes of the list of languages meanwhile.
static engine::Task<> ChangeTo(Language language) {
    // Lives in the coroutine's frame, so the overlay stays until the wait below is over. That wait
    // also ends if the localization itself goes away.
    const LoadingOverlay overlay;
    Localization::Instance()->ChangeLanguage(language);
    co_await engine::Until([] { return !Localization::Instance() || !Localization::Instance()->IsLoadingLanguage(); });
}

void SelectLanguageButton::ApplyLanguage() const {
    AnalyticsWrapper::SendEvent("changeLanguage", {{"language", std::string(engine::NameOf(buttonLanguage))}});
    CoroutineRunner::RunCoroutine(ChangeTo(buttonLanguage));
}

}  // namespace Kelvane::Orvo
