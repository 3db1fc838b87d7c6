/*
 * Gives the engine's reflection the names of the main HUD's commands, in the same order as the
 * enum declares them.
 */
#include "game/HUD/MainHUDViewTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::UpdateViewCommand, None, UpdateUI, ChangeToFullView, ChangeToOnlyInfoUIView,
             ChangeToOnlyInfoUIWithoutShopButtonsView, ChangeToOnlyLevelAndMoneyView, ChangeToOnlyLevelInfoView, ChangeToEmptyView,
             ChangeToScenarioEndedView, ChangeToTopHudOnly, StartCurrencyCeremony, GainFocus, LoseFocus, RevertToLastCommand,
             ChangeToParkHubLayout)
