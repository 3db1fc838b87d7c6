#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Toggle.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/L10N/LocalizationTypes.h"

namespace Kelvane::Orvo {

// One language in the list of all: it is marked while it is the game's, and a touch changes to it.
class SelectLanguageButton final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void OnClick();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnCreated() override { RefreshSelection(); }
    void OnEnabled() override;
    void OnDisabled() override;
    void RefreshSelection();
    void ApplyLanguage() const;

    Language buttonLanguage = Language::None;
    engine::SceneObject* selectionBackground = nullptr;
    engine::SceneObject* selectionCheckmark = nullptr;
    engine::Toggle* toggle = nullptr;
};

}  // namespace Kelvane::Orvo
