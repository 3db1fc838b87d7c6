#include "game/Seasonal/SeasonalImageChange.h"

#include "engine/render/Picture.h"
#include "engine/ui/Image.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/DataSets/SeasonalSpriteDataset.h"

namespace Kelvane::Orvo {

REFLECT(SeasonalImageChange, imageToChange, sprites)

void SeasonalImageChange::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void SeasonalImageChange::OnStarted() { NOT_BUILT_YET(""); }
void SeasonalImageChange::OnDestroyed() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
