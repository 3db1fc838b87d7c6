#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/core/Reply.h"

namespace Kelvane::Orvo {

// Why something can't be done in a corporation. A button that is refused only looks grey; its press tells the reason.
enum class CorpRefusal : int32_t {
    NoAnswer,  // the backend could not be asked, or did not say why
    // The player
    LevelTooLow,
    LevelTooLowToFound,
    Banned,
    InCorporation,
    NotInCorporation,
    ApplicationPending,
    NotEnoughCurrency,  // the wallet leads to the shop by itself: nothing is told
    // The corporation
    CorporationFull,
    UnderRequirements,
    NameTaken,
    EmptySections,
    InvalidCharacter,
    Profanity,  // the form has said so
    NoNameChange,
    // Ranks
    ManagerPromotes,
    PromoteOtherVP,
    PromoteCEO,
    TooManyVPs,
    ManagerDemotes,
    DemoteManager,
    DemoteOtherVP,
    DemoteCEO,
    ManagerFires,
    FireOtherVP,
    FireCEO,
    FiredLately,
    SuccessorNeeded,  // a CEO can't leave the others without one
    NotAllowed,       // there is no text for it
    // Invitations
    CorporationFullForInvitations,
    NoFriendCode,
    UnknownPlayer,
    PlayerWithoutRecord,
    AlreadyInvited,
    AlreadyMember,
    InOtherCorporation,
    InvitationGone,
    // Cards
    DailyDonationsReached,
    MemberDonationsReached,
    CardNotOwned,
    NotEnoughCards,
    OwnRequest,
    RequestExpired,
    RequestFulfilled,
};

// None: nothing stands in the way.
using MaybeRefused = std::optional<CorpRefusal>;

template <class Success = void>
using CorpReply = engine::Reply<Success, CorpRefusal>;

namespace CorpRefusals {

std::string GetTextKey(CorpRefusal refusal);  // empty where nothing is told
// A short message or, where there is more to say, a dialog; that for too few cards leads to the shop.
void Show(CorpRefusal refusal);

}  // namespace CorpRefusals

}  // namespace Kelvane::Orvo
