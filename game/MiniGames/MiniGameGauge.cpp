#include "game/MiniGames/MiniGameGauge.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(MiniGameFriendMarker, picture)
REFLECT(MiniGameGauge, scoreText, scoreGauge, bracketLights, bestScore, friends)

void MiniGameFriendMarker::Show(const std::shared_ptr<engine::Picture>&) { NOT_BUILT_YET(""); }

void MiniGameGauge::ShowRecords(MiniGameTypeEnum, const MiniGameScore&) { NOT_BUILT_YET(""); }
void MiniGameGauge::ShowScore(const MiniGameScore&) { NOT_BUILT_YET(""); }
void MiniGameGauge::Place(engine::RectTransform&, float) const { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
