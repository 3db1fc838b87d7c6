/*
 * Shows a score as a filling bar with a light for each bracket reached, and marks the player's own
 * best and the friends' on the same scale. ShowRecords comes first in a round: it puts out the
 * lights and sets the markers. ShowScore then follows the points.
 */
#include "game/MiniGames/MiniGameGauge.h"

#include <algorithm>

#include "engine/animation/Tween.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Backend/UserDataCache.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/Social/Friends/Friends.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(MiniGameFriendMarker, picture)
REFLECT(MiniGameGauge, scoreText, scoreGauge, bracketLights, bestScore, friends)

void MiniGameFriendMarker::Show(const std::shared_ptr<engine::Picture>& friendPicture) {
    SetShown(this, true);
    if (picture && friendPicture) picture->SetPicture(friendPicture);
}

void MiniGameGauge::ShowRecords(MiniGameTypeEnum game, const MiniGameScore& emptyScore) {
    // The count and the lights are reset together, before ShowScore compares against them.
    lights = 0;
    for (engine::SceneObject* const light : bracketLights) SetShown(light, false);
    ShowScore(emptyScore);

    const int32_t own = MiniGamesManager::Instance()->GetBestScore(game);
    SetShown(bestScore, own > 0);
    if (bestScore) Place(*bestScore, emptyScore.GetFill(own));

    std::vector<std::pair<int32_t, std::string>> scores;
    if (const Friends* const all = Friends::Instance())
        for (const std::string& id : all->GetIds()) {
            const UserDataCache::Record record = UserDataCache::GetUserDataFromCache(id);
            const auto place = static_cast<size_t>(game);
            // A friend's record may be missing or its list too short for this game; a score of 0
            // earns no marker.
            if (record && place < record->miniGamesScore.size() && record->miniGamesScore[place] > 0)
                scores.emplace_back(record->miniGamesScore[place], id);
        }
    // Pairs compare by score first, so the best come to the front. With five scores and three
    // markers, the lowest two are dropped.
    std::ranges::sort(scores, std::greater());
    for (size_t i = 0; i < friends.size(); ++i) {
        SetShown(friends[i], i < scores.size());
        if (i >= scores.size()) continue;
        friends[i]->Show(Friends::Instance()->GetPicture(scores[i].second));
        Place(*friends[i]->Rect(), emptyScore.GetFill(scores[i].first));
    }
}

void MiniGameGauge::ShowScore(const MiniGameScore& score) {
    SetText(scoreText, std::to_string(score.GetPoints()));
    if (scoreGauge) scoreGauge->SetFillAmount(score.GetFill(score.GetPoints()));
    const int32_t reached = std::min(score.GetWinningBracket(), static_cast<int32_t>(bracketLights.size()));
    // Lights stay on when points are lost again, so a bracket is celebrated once a round.
    if (lights >= reached) return;
    for (; lights < reached; ++lights) {
        engine::SceneObject& light = *bracketLights[static_cast<size_t>(lights)];
        light.SetActive(true);
        engine::PunchScale(light, engine::Vector3(0.6f), 0.6f, 4);
    }
    // One sound, even if a single hit lights two at once.
    SoundManager::Play(&SoundBank::CommonNewBracket);
}

void MiniGameGauge::Place(engine::RectTransform& marker, float fill) const {
    // The fill serves as the anchor: 0.25 puts the marker's middle a quarter of the way along its
    // parent, whatever the width.
    marker.SetAnchors({fill, 0.5f}, {fill, 0.5f});
    marker.SetPivot({0.5f, 0.5f});
    marker.SetAnchoredPosition({0, 0});
}

}  // namespace Kelvane::Orvo
