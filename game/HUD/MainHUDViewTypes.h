#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What an update tells the main HUD: a layout, or something to do.
enum class UpdateViewCommand : int32_t {
    None,
    UpdateUI,
    ChangeToFullView,
    ChangeToOnlyInfoUIView,
    ChangeToOnlyInfoUIWithoutShopButtonsView,
    ChangeToOnlyLevelAndMoneyView,
    ChangeToOnlyLevelInfoView,
    ChangeToEmptyView,
    ChangeToScenarioEndedView,
    ChangeToTopHudOnly,
    StartCurrencyCeremony,
    GainFocus,  // these two give and take its back button. Not used: it closes what lies in front first
    LoseFocus,
    RevertToLastCommand,
    ChangeToParkHubLayout
};

}  // namespace Kelvane::Orvo
