/*
 * Puts refusals into the words that the analytics gets and reports with them how a call to the
 * backend went, an absent refusal being success.
 */
#include "game/Corporations/CorpQuestions.h"

#include "engine/records/Enum.h"
#include "game/Analytics/AnalyticsWrapper.h"

namespace Kelvane::Orvo {

std::string DescribeRefusal(MaybeRefused why) {
    if (!why) return {};
    switch (*why) {
        case CorpRefusal::FiredLately:
            return "Fire permission is on cooldown";
        case CorpRefusal::TooManyVPs:
            return "Maximum amount of VPs reached";
        case CorpRefusal::InOtherCorporation:
            return "PlayerIsPartOfAnotherGroup";
        case CorpRefusal::CorporationFull:
            return "GroupIsFullError";
        case CorpRefusal::InvitationGone:
            return "GroupInvitationNotFound";
        case CorpRefusal::NameTaken:
            return "GroupNameNotAvailable";
        default:
            // Depends on the order in CorpRefusal: all from ManagerPromotes to NotAllowed that
            // have no case above share this text, so a value put between them gets it too, and one
            // outside becomes UnknownError.
            return *why >= CorpRefusal::ManagerPromotes && *why <= CorpRefusal::NotAllowed ? "Not allowed to change member roles"
                                                                                           : "UnknownError";
    }
}

void ReportDeed(OnlineCall deed, MaybeRefused why, const std::string& groupId) {
    AnalyticsWrapper::SendOnlineResponse(
        deed, !why, engine::ToText(deed) + " of corporation " + groupId + " " + (why ? "failed: " + DescribeRefusal(why) : "succeeded"));
}

}  // namespace Kelvane::Orvo
