/*
 * Answers with a list that is built on the first call and then kept, so the returned reference
 * stays good between calls.
 */
#include "game/GameDatabase/LoadingTipsDatabase.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

const std::vector<std::string>& LoadingTipsDatabase::GetTipsToUseForPlayerLevel(LoadingScreenEnum, int32_t) {
    NOT_BUILT_YET("tips that fit the player: the same three for all");
    static const std::vector<std::string> tips{"loading_screen__tip_01", "loading_screen__tip_02", "loading_screen__tip_03"};
    return tips;
}

}  // namespace Kelvane::Orvo
