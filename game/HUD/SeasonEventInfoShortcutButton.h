#pragma once
#include "game/Core/Events/IEventObserver.h"
#include "game/HUD/HideableHUDElement.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// Leads from the main HUD to the season's event, with its picture and its name. It is not there without one.
class SeasonEventInfoShortcutButton final : public HideableHUDElement, public IEventObserver {
public:
    REFLECTED;
    static bool IsSeasonEventActive();  // and has a screen
    void UI_OpenSeasonEventInfoPanel();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnCreated() override;
    void OnStarted() override { RefreshDisplay(); }

private:
    void RefreshDisplay();

    engine::Image* picture = nullptr;
    engine::Label* caption = nullptr;
};

}  // namespace Kelvane::Orvo
