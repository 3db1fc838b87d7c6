/*
 * Fills the rows of a leaderboard on a screen from the entries it is given. Show sets the list to
 * one row per entry and ShowOwn writes the player's own row; both go through ShowEntry for face,
 * name, place and score, then through ShowPrize for what the place brings. writeScore and prizeOf
 * are read at that moment, so a change to them shows with the next call.
 */
#include "game/Social/Friends/LeaderboardList.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/MiniGames/MiniGameEventLeaderboardDescriptions.h"
#include "game/Social/Friends/LeaderboardTooltip.h"
#include "game/Social/Friends/Leaderboards.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(LeaderboardRow, rankText, scoreText, rankImages, prizeImage, prizeTooltip)
REFLECT_BASE(LeaderboardRow, PlayerRow)
REFLECT(LeaderboardList, players, ownRow)
REFLECT_OPERATIONS(LeaderboardList, UI_PressOwnRow)

void LeaderboardRow::OnCreated() {
    if (auto* const prize = prizeImage ? prizeImage->Host().Get<engine::Button>() : nullptr)
        prize->OnClick().Add({this, [this] { SetShown(prizeTooltip, true); }});
}

// Who has no score yet has no place either.
void LeaderboardRow::ShowEntry(const LeaderboardEntry& entry, WriteScore write) {
    ShowFace(entry.playerId);
    ShowInfo(entry.name.empty() ? entry.playerId : entry.name, entry.level, entry.isVIP, 0);
    // Without a score above 0 the rank counts as 0, which shows no image and writes a dash. With
    // three images, rank 2 shows the second and hides the text, while rank 7 shows the text alone.
    const size_t rank = entry.score > 0 ? static_cast<size_t>(std::max(0, entry.rank)) : 0;
    for (size_t i = 0; i < rankImages.size(); ++i) SetShown(rankImages[i], rank == i + 1);
    SetShown(rankText, rank == 0 || rank > rankImages.size());
    SetText(rankText, rank > 0 ? std::to_string(rank) : "–");
    const auto score = static_cast<uint64_t>(std::max(0, entry.score));
    SetText(scoreText, write ? write(entry.score) : Localization::Instance()->StringFormatGameCurrency(score));
}

void LeaderboardRow::ShowPrize(const MiniGameEventLeaderboardDescriptions* prize) {
    SetShown(prizeImage, prize != nullptr);
    // A press on the prize opens the tooltip; it is closed here, or a row filled anew could keep
    // it open over another prize.
    SetShown(prizeTooltip, false);
    if (!prize) return;
    if (prizeImage) prizeImage->SetPicture(engine::Assets::Load<engine::Picture>(prize->Icon));
    if (prizeTooltip) prizeTooltip->SetContent(*prize);
}

void LeaderboardList::Show(const Leaderboard& leaderboard) {
    if (!players) return;
    const std::vector<LeaderboardRow*> rows = players->Resize<LeaderboardRow>(leaderboard.entries.size());
    for (size_t i = 0; i < rows.size(); ++i) {
        rows[i]->ShowEntry(leaderboard.entries[i], writeScore);
        rows[i]->ShowPrize(prizeOf ? prizeOf(leaderboard.entries[i].rank) : nullptr);
    }
}

void LeaderboardList::ShowOwn(const LeaderboardEntry& entry) {
    if (!ownRow) return;
    ownRow->ShowEntry(entry, writeScore);
    // An entry without a score may still carry a rank, so the score is checked before a prize is
    // looked up.
    ownRow->ShowPrize(prizeOf && entry.score > 0 ? prizeOf(entry.rank) : nullptr);
    if (auto* const button = ownRow->Host().Get<engine::Button>()) button->SetEnabled(static_cast<bool>(onOwnRowPressed));
    SetShown(ownRow, true);
}

void LeaderboardList::Clear() {
    if (players) players->Clear();
    SetShown(ownRow, false);
}

}  // namespace Kelvane::Orvo
