#include "game/Corporations/Views/CorpPlayerRow.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/Countdown.h"

namespace Kelvane::Orvo {

REFLECT(CorpPlayerRow, playerCorpRole, imgMemberRank, playerCardsDonated, timeToRespond, button, refuseButton, doneText)
REFLECT_BASE(CorpPlayerRow, PlayerRow)
REFLECT_OPERATIONS(CorpPlayerRow, UI_Press, UI_Refuse)

void CorpPlayerRow::ShowMember(const MemberData&) { NOT_BUILT_YET(""); }
void CorpPlayerRow::ShowExpiration(engine::DateTime) { NOT_BUILT_YET(""); }
void CorpPlayerRow::ShowDone() { NOT_BUILT_YET(""); }
void CorpPlayerRow::OnKnown(const PlayerBasicInfoSaveData&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
