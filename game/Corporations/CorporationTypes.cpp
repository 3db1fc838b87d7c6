/*
 * Makes the names of CorporationEvent and CorpTab known to reflection; the enumerators stand in
 * the header's order.
 */
#include "game/Corporations/CorporationTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::CorporationEvent, RefreshApplications, ChatMessagePressed, RefreshUnreadMessages, CorporationJoinedByPlayer,
             PlayerHasCreatedCorp, PlayerHasLeftCorp)
REFLECT_ENUM(Kelvane::Orvo::CorpTab, Information, Members, Chat, Donations, Invitations)
