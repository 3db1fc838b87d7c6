#include "game/Player/SessionReports.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void SessionReports::SendGameVersionEvent() { NOT_BUILT_YET("telling the backend the game's version"); }
void SessionReports::SendParkEnteredAnalytics() { NOT_BUILT_YET("the reports of an entered park"); }

}  // namespace Kelvane::Orvo
