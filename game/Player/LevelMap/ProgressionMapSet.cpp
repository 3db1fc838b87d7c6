#include "game/Player/LevelMap/ProgressionMapSet.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Player/LevelUnlockedItem.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/UI/Widgets/RowList.h"

REFLECT(Kelvane::Orvo::ProgressionMapItem, content, button)
REFLECT(Kelvane::Orvo::ProgressionMapSet, levelText, experienceText, lock, experienceBubble, progress, items)
REFLECT_OPERATIONS(Kelvane::Orvo::ProgressionMapSet, UI_ShowExperience)

namespace Kelvane::Orvo {

void ProgressionMapItem::ShowFeature(const DisplayedFeaturePerLevel&) { NOT_BUILT_YET(""); }
void ProgressionMapItem::ShowCurrency(CurrencyTypeEnum, int32_t, int32_t) { NOT_BUILT_YET(""); }
void ProgressionMapItem::ShowCard(const std::shared_ptr<BaseCardData>&) { NOT_BUILT_YET(""); }
void ProgressionMapItem::ShowMoreCards(std::vector<std::shared_ptr<BaseCardData>>) { NOT_BUILT_YET(""); }
void ProgressionMapItem::OnCreated() { NOT_BUILT_YET(""); }

void ProgressionMapSet::PrepareForRevealAt(int32_t, const ProgressionMapLevel&) { NOT_BUILT_YET(""); }
void ProgressionMapSet::UI_ShowExperience() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
