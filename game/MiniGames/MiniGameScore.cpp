#include "game/MiniGames/MiniGameScore.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

MiniGameScore::MiniGameScore(const std::vector<int32_t>&) {}
void MiniGameScore::Add(int32_t) { NOT_BUILT_YET(""); }
int32_t MiniGameScore::GetBracket() const {
    NOT_BUILT_YET("");
    return 0;
}
float MiniGameScore::GetFill(int32_t) const {
    NOT_BUILT_YET("");
    return 0;
}

}  // namespace Kelvane::Orvo
