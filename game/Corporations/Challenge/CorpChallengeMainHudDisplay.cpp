#include "game/Corporations/Challenge/CorpChallengeMainHudDisplay.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/ProgressBar.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeMainHudDisplay, globalProgressionText, progress, timer, peepsCountText, contributeButton, starAmount)
REFLECT_OPERATIONS(CorpChallengeMainHudDisplay, UI_Contribute, UI_ShowHelp)

void CorpChallengeMainHudDisplay::UI_Contribute() { NOT_BUILT_YET(""); }
void CorpChallengeMainHudDisplay::UI_ShowHelp() { NOT_BUILT_YET(""); }
void CorpChallengeMainHudDisplay::OnEnabled() { NOT_BUILT_YET(""); }
void CorpChallengeMainHudDisplay::Refresh() { NOT_BUILT_YET(""); }
void CorpChallengeMainHudDisplay::ShowStars(uint64_t) { NOT_BUILT_YET(""); }
void CorpChallengeMainHudDisplay::ShowContributeButton() { NOT_BUILT_YET(""); }
engine::Task<> CorpChallengeMainHudDisplay::Celebrate() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
