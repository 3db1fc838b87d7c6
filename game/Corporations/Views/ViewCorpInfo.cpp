/*
 * Fills the labels and the logo of a corporation's page from one corporation in a single pass. It
 * keeps nothing of it, so Show has to be called again whenever the data has changed.
 */
#include "game/Corporations/Views/ViewCorpInfo.h"

#include "engine/core/Format.h"
#include "engine/ui/Text.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/CorporationLogo.h"
#include "game/L10N/Localization.h"
#include "game/Social/Friends/PlayfabIDTools.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(ViewCorpInfo, corpLogo, txtCorpName, txtCorpID, txtCorpDescription, txtMemberAmount, txtMinParkValue, txtLevelRequirement,
        txtCorpType)

void ViewCorpInfo::Show(const Corporation& corporation) {
    const CorpData& data = corporation.data;
    // A page without a logo is allowed.
    if (corpLogo) corpLogo->SetCorpLogo(data);
    SetText(txtCorpName, data.CorpName);
    SetText(txtCorpID, PlayfabIDTools::PlayfabIDWithDashes(corporation.groupId));
    SetText(txtCorpDescription, data.CorpDescription);
    const int32_t mostMembers = CorporationManager::Instance()->Rules().details.maxNumMembers;
    // Members now and the most that the rules allow, such as "12 / 50".
    SetText(txtMemberAmount, engine::Format("{0} / {1}", corporation.members.size(), mostMembers));
    // A negative value stands for no requirement and is shown as 0. It is raised before the cast,
    // since -1 would turn into an enormous unsigned value.
    const auto leastValue = static_cast<uint64_t>(std::max<int64_t>(data.MinParkValue, 0));
    SetText(txtMinParkValue, Localization::Instance()->StringFormatFloorParkValue(leastValue));
    SetText(txtLevelRequirement, std::to_string(data.MinPlayerLevel));
    SetText(txtCorpType, Localized(data.IsInviteOnly ? "view__clan__for_invited" : "view__clan__for_all"));
}

}  // namespace Kelvane::Orvo
