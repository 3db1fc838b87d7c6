#include "game/MiniGames/MiniGame.h"

#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::MiniGame)

namespace Kelvane::Orvo {

void MiniGame::Begin(const MiniGameScore&) { NOT_BUILT_YET(""); }
engine::Task<> MiniGame::End() {
    NOT_BUILT_YET("");
    co_return;
}
void MiniGame::AddPoints(int32_t) { NOT_BUILT_YET(""); }
engine::Task<> MiniGame::ShowEnd() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
