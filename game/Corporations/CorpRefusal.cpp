/*
 * Turns a refusal into what the player gets to see. Show looks up the text key, says nothing where
 * there is none, and otherwise picks a notice, a dialog that leads to the card shop, or a short
 * warning. GetNumber supplies the figure for the warnings that have a place for one, from the game
 * rules and the time of the last firing. One refusal, NotAllowed, has no text but makes the game
 * load the player's membership again.
 */
#include "game/Corporations/CorpRefusal.h"

#include <cmath>
#include <map>

#include "engine/core/Numbers.h"
#include "engine/records/Enum.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorporationManager.h"
#include "game/L10N/Localization.h"
#include "game/Player/Wallet.h"
#include "game/Shop/ShopTypes.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"

// This stands outside the namespace, hence the full type name. The list is separate from the enum
// in the header, so a refusal that is added or renamed there has to be changed here too.
REFLECT_ENUM(Kelvane::Orvo::CorpRefusal, NoAnswer, LevelTooLow, LevelTooLowToFound, Banned, InCorporation, NotInCorporation,
             ApplicationPending, NotEnoughCurrency, CorporationFull, UnderRequirements, NameTaken, EmptySections, InvalidCharacter,
             Profanity, NoNameChange, ManagerPromotes, PromoteOtherVP, PromoteCEO, TooManyVPs, ManagerDemotes, DemoteManager, DemoteOtherVP,
             DemoteCEO, ManagerFires, FireOtherVP, FireCEO, FiredLately, SuccessorNeeded, NotAllowed, CorporationFullForInvitations,
             NoFriendCode, UnknownPlayer, PlayerWithoutRecord, AlreadyInvited, AlreadyMember, InOtherCorporation, InvitationGone,
             DailyDonationsReached, MemberDonationsReached, CardNotOwned, NotEnoughCards, OwnRequest, RequestExpired, RequestFulfilled)

namespace Kelvane::Orvo {

// NotEnoughCurrency, Profanity, SuccessorNeeded, NotAllowed and RequestFulfilled have no entry and
// give an empty string, which Show takes as the sign to stay silent. A new refusal that is left
// out of the map is silent in the same way.
std::string CorpRefusals::GetTextKey(CorpRefusal refusal) {
    // Built at the first call and kept for later ones. The values are string literals, so the
    // stored pointers stay valid.
    static const std::map<CorpRefusal, const char*> keys{
        {CorpRefusal::NoAnswer, "generic__error_server"},
        {CorpRefusal::LevelTooLow, "view__clan__error__low_level"},                // {0}: the level
        {CorpRefusal::LevelTooLowToFound, "view__clan__error__low_level_create"},  // {0}: the level
        {CorpRefusal::Banned, "view__clan__desc__ban_from_any_corporation"},       // a dialog
        {CorpRefusal::InCorporation, "view__clan__error__already_in_a_corp"},
        {CorpRefusal::NotInCorporation, "player_not_in_corporation_description"},  // a dialog
        {CorpRefusal::ApplicationPending, "view__clan__tooltip__application_pending"},
        {CorpRefusal::CorporationFull, "view__clan__error__corp_full"},
        {CorpRefusal::UnderRequirements, "view__clan__error__under_requirement"},
        {CorpRefusal::NameTaken, "view__clan__error__same_clan_name"},
        {CorpRefusal::EmptySections, "view__clan__error__empty_sections"},
        {CorpRefusal::InvalidCharacter, "view__clan__error__invalid_character"},
        {CorpRefusal::NoNameChange, "view__clan__error__no_name_change"},
        {CorpRefusal::ManagerPromotes, "view__clan__error__manager_promote"},
        {CorpRefusal::PromoteOtherVP, "view__clan__error__promote_other_vp"},
        {CorpRefusal::PromoteCEO, "view__clan__error__promote_ceo"},
        {CorpRefusal::TooManyVPs, "view__clan__error__vp_max"},
        {CorpRefusal::ManagerDemotes, "view__clan__error__manager_demote"},
        {CorpRefusal::DemoteManager, "view__clan__error__demote_manager"},
        {CorpRefusal::DemoteOtherVP, "view__clan__error__demote_other_vp"},
        {CorpRefusal::DemoteCEO, "view__clan__error__demote_ceo"},
        {CorpRefusal::ManagerFires, "view__clan__error__manager_fire"},
        {CorpRefusal::FireOtherVP, "view__clan__error__fire_other_vp"},
        {CorpRefusal::FireCEO, "view__clan__error__fire_ceo"},
        {CorpRefusal::FiredLately, "view__clan__error__fire_before_cooldown"},  // {0}: hours, rounded up
        {CorpRefusal::CorporationFullForInvitations, "view__clan__error__corp_full_invite_blocked"},
        {CorpRefusal::NoFriendCode, "view__social__friends_code__error_2"},
        {CorpRefusal::UnknownPlayer, "view__clan__error__wrong_id"},
        {CorpRefusal::PlayerWithoutRecord, "view__clan__error__criteria_not_met"},
        {CorpRefusal::AlreadyInvited, "view__clan__error__invite_already_sent_player"},
        {CorpRefusal::AlreadyMember, "view__clan__error__player_already_member"},
        {CorpRefusal::InOtherCorporation, "view__clan__error__friend_already_in_corp"},
        {CorpRefusal::InvitationGone, "view__clan__error__Invitation_refusal_failed"},
        {CorpRefusal::DailyDonationsReached, "view__clan__error__donation_cooldown"},
        {CorpRefusal::MemberDonationsReached, "view__clan__error__donation_maxamount_reached"},
        {CorpRefusal::CardNotOwned, "view__clan__error__donation_card_locked"},
        {CorpRefusal::NotEnoughCards, "view__clan__desc__donation_shop_redirection"},  // a dialog
        {CorpRefusal::OwnRequest, "view__clan__error__donation_yourself"},
        {CorpRefusal::RequestExpired, "view__clan__error__request_server_error"},
    };
    const auto found = keys.find(refusal);
    return found == keys.end() ? "" : found->second;
}

namespace {

// The places in the texts.
int32_t GetNumber(CorpRefusal refusal) {
    // Rules and clock are read when the message is shown, not when the refusal arose, so the
    // number fits the moment at which the player reads it.
    const CorporationManager& corporations = *CorporationManager::Instance();
    const CorpDetailsData& details = corporations.Rules().details;
    if (refusal == CorpRefusal::LevelTooLow) return details.playerLevel;
    if (refusal == CorpRefusal::LevelTooLowToFound) return details.corpCreationMinLevel;
    const engine::TimeSpan since = TimeManager::Instance().GetDateTime() - corporations.lastFiringTime;
    // Hours still to wait, rounded up so that a part of an hour doesn't read as 0: with a cooldown
    // of 24 hours and 22.5 gone by, 1.5 becomes 2. Refusals without a number in their text get 0.
    return refusal == CorpRefusal::FiredLately ? engine::ToInteger<int32_t>(std::ceil(details.vpFiringCooldown - since.TotalHours())) : 0;
}

// Expects the finished text, not its key; Show localizes it before the call.
void OfferCards(const std::string& message) {
    const auto dialog = engine::Make<GameDialog>(message);
    dialog->title = Localized("view__clan__title__donation_shop_redirection");
    dialog->acceptButtonString = Localized("generic__yes");
    // The lambda captures nothing, so it doesn't depend on this function's locals when the player
    // answers. The shop opens at the card packs only through this button.
    dialog->acceptButtonCallback = {Wallet::Instance(),
                                    [](const engine::Data&, GameDialogView*) { Wallet::GotoShopView(ShopCategoryEnum::CardsPack); }};
    dialog->Show();
}

}  // namespace

void CorpRefusals::Show(CorpRefusal refusal) {
    using enum CorpRefusal;
    // This has to come before the check for an empty key: NotAllowed has no text, so the function
    // would return there without loading anything. The reply is left empty because nothing here
    // waits for the outcome.
    if (refusal == NotAllowed) CorpMembership::LoadOwn({});  // sent away or demoted meanwhile: the screens follow
    const std::string key = GetTextKey(refusal);
    if (key.empty()) return;
    // The two notices are given keys for title and text, while the card dialog and the warning
    // below get texts that are already looked up.
    if (refusal == Banned) return GameDialog::Notice("view__clan__title__ban_from_any_corporation", key)->Show();
    if (refusal == NotInCorporation) return GameDialog::Notice("player_not_in_corporation_title", key)->Show();
    if (refusal == NotEnoughCards) return OfferCards(Localized(key));
    // All refusals that have a text and no dialog end here. For LevelTooLow with a playerLevel of
    // 8 in the rules, GetNumber gives 8 for the place {0}. Only InvalidCharacter is shown in the
    // style of an error.
    GameWarningMessageView::ShowGameWarningMessage(
        Localization::Instance()->GetFormatted(key, GetNumber(refusal)),
        refusal == InvalidCharacter ? GameWarningMessageType::Error : GameWarningMessageType::Normal);
}

}  // namespace Kelvane::Orvo
