/*
 * Shows a corporation in a list and passes a press on joining to the list's owner. Both forms of
 * Show end in the second, which keeps the id, data and member count; WhyNotJoin judges by these,
 * for the look of the button and again at the press.
 */
#include "game/Corporations/Views/CorpRow.h"

#include "engine/core/Format.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/CorporationLogo.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpRow, corpLogo, txtCorpName, txtCorpDescription, txtMemberCount, buttonJoin, buttonVisit, buttonRefuse, isInvitation)
REFLECT_OPERATIONS(CorpRow, UI_Join, UI_Visit, UI_Refuse)

void CorpRow::Show(const Corporation& corporation) {
    Show(corporation.groupId, corporation.data, static_cast<int32_t>(corporation.members.size()));
}

void CorpRow::Show(const std::string& id, const CorpData& data, int32_t count) {
    // Kept before the button is set below, since WhyNotJoin reads the stored data and count, not
    // the arguments.
    groupId = id;
    corpData = data;
    memberCount = count;
    if (corpLogo) corpLogo->SetCorpLogo(data);
    SetText(txtCorpName, data.CorpName);
    SetText(txtCorpDescription, data.CorpDescription);
    // With 12 members and room for 50 this reads "12 / 50".
    SetText(txtMemberCount, engine::Format("{0} / {1}", count, CorporationManager::Instance()->Rules().details.maxNumMembers));
    if (buttonJoin) ButtonUtils::ShowOff(buttonJoin->Host(), WhyNotJoin().has_value());
}

MaybeRefused CorpRow::WhyNotJoin() const {
    if (isInvitation) return {};  // who is invited need not fit, and the backend counts the members
    return CorpMembership::WhyNotJoin(corpData, memberCount);
}

void CorpRow::UI_Join() {
    // The button only looks switched off, so the press is tested too and tells the player the
    // reason; onJoin runs only without one.
    if (const MaybeRefused why = WhyNotJoin()) return CorpRefusals::Show(*why);
    onJoin(*this);
}

}  // namespace Kelvane::Orvo
