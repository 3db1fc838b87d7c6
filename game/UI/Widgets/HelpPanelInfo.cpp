/*
 * Registers the fields and base types of the help page rows for reflection, and binds the three
 * concrete row types to a table each. CasinoHelpPanelInfo derives straight from the base, so its
 * rows carry no feature or starting slide.
 */
#include "game/UI/Widgets/HelpPanelInfo.h"

namespace Kelvane::Orvo {

REFLECT(BaseHelpPanelInfo, imageID, textLoc, isEnabled, displayIndex)
REFLECT(ExtendedHelpPanelInfo, feature, startingSlide)
REFLECT_BASE(ExtendedHelpPanelInfo, BaseHelpPanelInfo)
REFLECT(CorpChallengeHelpPanelInfo)
REFLECT_BASE(CorpChallengeHelpPanelInfo, ExtendedHelpPanelInfo)
REFLECT_ROW(CorpChallengeHelpPanelInfo, .table = "CorpChallengeHelpPanelInfo")
REFLECT(CasinoHelpPanelInfo)
REFLECT_BASE(CasinoHelpPanelInfo, BaseHelpPanelInfo)
REFLECT_ROW(CasinoHelpPanelInfo, .table = "CasinoHelpPanelInfo")
REFLECT(MiniGamesHelpPanelInfo)
REFLECT_BASE(MiniGamesHelpPanelInfo, ExtendedHelpPanelInfo)
REFLECT_ROW(MiniGamesHelpPanelInfo, .table = "MiniGamesHelpPanelInfo")

}  // namespace Kelvane::Orvo
