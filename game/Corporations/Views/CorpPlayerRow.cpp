/*
 * Adds role, rank icon, donated cards and an invitation's countdown to a player's row. Lists and
 * the member card call the Show methods they need, and parts that a layout lacks are skipped. What
 * a press means is left to the callbacks that the owner sets.
 */
#include "game/Corporations/Views/CorpPlayerRow.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/CorpRoles.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpPlayerRow, playerCorpRole, imgMemberRank, playerCardsDonated, timeToRespond, button, refuseButton, doneText)
REFLECT_BASE(CorpPlayerRow, PlayerRow)
REFLECT_OPERATIONS(CorpPlayerRow, UI_Press, UI_Refuse)

void CorpPlayerRow::ShowMember(const MemberData& member) {
    ShowRole(member.roleID);
    ShowPlayer(member.playfabID);
}

void CorpPlayerRow::ShowRole(const std::string& role) {
    SetText(playerCorpRole, CorpRoles::GetName(role));
    const auto icon = CorpRoles::GetIcon(role);
    // A role without an icon hides the image, so no earlier rank stays visible.
    SetShown(imgMemberRank, icon != nullptr);
    if (imgMemberRank) imgMemberRank->SetPicture(icon);
}

void CorpPlayerRow::ShowExpiration(engine::DateTime end) {
    const TimeManager& time = TimeManager::Instance();
    // The end is moved from the server's clock to the one used for counting. With the server at
    // 12:00, the local clock at 12:10 and the end at 15:00, it counts to 15:10, still three hours
    // away.
    if (timeToRespond) timeToRespond->CountTo(time.GetDateTime() + (end - time.GetServerTime()));
}

void CorpPlayerRow::ShowDone() {
    SetShown(button, false);
    SetShown(refuseButton, false);
    SetShown(doneText, true);
}

void CorpPlayerRow::OnKnown(const PlayerBasicInfoSaveData& record) {
    SetText(playerCardsDonated, std::to_string(record.totalCorpCardsDonated));
}

}  // namespace Kelvane::Orvo
