#pragma once
#include "game/HUD/HideableHUDElement.h"

namespace Kelvane::Orvo {

// Leads from the main HUD to the season's event. It stays hidden until there are events, which also bring its banner, its time and its count.
class SeasonEventInfoShortcutButton final : public HideableHUDElement {
public:
    REFLECTED;
    void UI_OpenSeasonEventInfoPanel();
};

}  // namespace Kelvane::Orvo
