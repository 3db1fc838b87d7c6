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
    GainFocus,
    LoseFocus,
    RevertToLastCommand,
    ChangeToParkHubLayout
};

}  // namespace Kelvane::Orvo
