/*
 * Decides whether a card may be built or opened, tells the player why not, and measures blueprints
 * against what the player owns. FindBuildRefusal goes from the state of the park to the kind of
 * card and then to ownership and limits; the first reason found wins. It only returns that reason:
 * ExplainBuildRefusal takes it with the same offer and shows a message, opens a dialog or leads to
 * a shop. MayLayTrackOf stands apart from that pair, as it checks and shows its warning in one go.
 */
#include "game/Cardulum/Views/CardBuildRules.h"

#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Corporations/CorpUIManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/L10N/Localization.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkDatabase.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Player/Wallet.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Views/SocialView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {
namespace {

bool IsCoasterPart(const BaseCardData& card) {
    return dynamic_cast<const BaseCoasterPartData*>(&card) || dynamic_cast<const CoasterStationData*>(&card);
}

// The card's own limit is named before a full park. Without a park instance only the card's limit
// counts.
BuildRefusal FindRefusalOfOwned(const OwnedCard& card) {
    if (card.IsAtPlacingLimit()) return BuildRefusal::PlacingLimit;
    const Park* const park = Park::Instance();
    return park && park->GetTotalParkEntitiesAmount() >= ParkDatabase::MaxNumberOfEntities() ? BuildRefusal::ParkFull : BuildRefusal::None;
}

// The order picks the reason: a card both locked and out of season reports Locked, and inside the
// coaster builder an unlocked part stops at NotOwnedPart before achievements or seasons are looked
// at. NotOwned is what remains when nothing more special fits.
BuildRefusal FindRefusalOfMissing(const CardOffer& offer) {
    const BaseCardData& card = *offer.card;
    if (offer.isDefaultColorCard) return BuildRefusal::None;
    if (!card.IsUnlocked()) return BuildRefusal::Locked;
    if (offer.allowBuildCoasterPart) return BuildRefusal::NotOwnedPart;
    if (!card.achievementUnlock.empty()) return BuildRefusal::ByAchievement;
    if (dynamic_cast<const PhotoBoothData*>(&card)) return BuildRefusal::PhotoBooth;
    if (card.IsOutOfSeason()) return BuildRefusal::OutOfSeason;
    if (card.cardType == CardTypeEnum::Skin) return BuildRefusal::Skin;
    return CorporationManager::IsCorpMallCard(card.identificationName) ? BuildRefusal::CorporationMall : BuildRefusal::NotOwned;
}

// Dereferences ownedCard, so it is for owned cards only: PlacingLimit comes from
// FindRefusalOfOwned, and MayLayTrackOf skips pieces without one. A card with a level and limits
// {2, 3} gets the first text, with {3, 3} the last one, as the coaster text is for cards without a
// level.
const char* LimitMessage(const BaseCardData& card) {
    const OwnedCard::Limits limits = card.ownedCard->GetPlacingLimitations();
    if (card.HasLevel() && limits[1] > limits[0]) return "card__build__error__card_placing_limitation";
    const bool isCoaster =
        !card.HasLevel() && (dynamic_cast<const BaseCoasterData*>(&card) || dynamic_cast<const CoasterStationData*>(&card));
    return isCoaster ? "card__build__error__card_placing_limitation_coaster" : "card__build__error__card_placing_limitation_one";
}

void OfferFriends() {
    const auto dialog = engine::Make<GameDialog>(Localized("popup__facebook_redirection__message_card_locked"));
    dialog->title = Localized("view__card__locked_photo_booth");
    dialog->acceptButtonString = Localized("generic__yes");
    dialog->acceptButtonCallback = {+[](const engine::Data&, GameDialogView*) {
        // Read when the player accepts, not when the dialog opens, so a request that has come in
        // meanwhile counts.
        const bool isAskedFor = !Friends::Instance()->ReceivedRequests().empty();  // a "yes" is enough
        SocialView::Show(isAskedFor ? SocialViewFilters::FriendRequests : SocialViewFilters::FriendCodeFriends);
    }};
    dialog->Show();
}

// A coaster whose parts can't be had yet only says so.
void ExplainIncompleteCoaster(const CardOffer& offer) {
    if (offer.allowBuildCoasterPart) return;
    const auto* const coaster = dynamic_cast<const BaseCoasterData*>(offer.card.get());
    // Only a train that is still locked gets the bare message. A coaster without a train, or with
    // an unlocked one, leads to the shop.
    if (coaster && coaster->train && !coaster->train->IsUnlocked())
        GameWarningMessageView::ShowGameWarningLocalizedMessage("card__build__error__card_locked", GameWarningMessageType::Normal);
    else
        Wallet::GotoShopForCard(offer.card, "park_expansion__error__collection_incomplete",
                                "park_expansion__error__collection_incomplete_title");
}

void LeadToPacks(const CardOffer& offer) {
    // Below the required level, or without a requirements instance, nothing happens: GetMessage
    // has no text for NotOwned either.
    const auto requirements = RequirementPerFeatureManager::Instance();
    if (requirements && Account::GetPlayerLevel() >= requirements->GetShopFindCardRedirectionLevelUnlock())
        Wallet::GotoShopForCard(offer.card);
}

// Null means that the reason has no fixed text, and ExplainBuildRefusal goes on to its own
// branches. A new BuildRefusal without a case here lands there too and stays silent unless it gets
// a branch.
const char* GetMessage(BuildRefusal refusal, const BaseCardData& card) {
    switch (refusal) {
        case BuildRefusal::CoasterPiece:
        case BuildRefusal::BlueprintIncomplete:
            return "card__build__error__cannot_build_coaster_pieces";
        case BuildRefusal::PlacingLimit:
            return LimitMessage(card);
        case BuildRefusal::ParkFull:
            return "park_editor__error__max_entities_reached";
        case BuildRefusal::Locked:
            return "card__build__error__card_locked";
        case BuildRefusal::NotOwnedPart:
            return "card__build__error__card_unlocked_not_owned";
        case BuildRefusal::ByAchievement:
            return "card__build__error__card_locked__by_achievement";
        case BuildRefusal::OutOfSeason:
            return "view__error__season_card_only";
        default:
            return nullptr;
    }
}

}  // namespace

BuildRefusal FindBuildRefusal(const CardOffer& offer, bool toBuild) {
    const BaseCardData& card = *offer.card;
    const ParkState state = ParkEditor::GetCurrentParkState();
    // In these two modes a card can be opened from the build menu but not built, whether it is
    // owned or not.
    if (state == ParkState::CorpCardTradingMode || state == ParkState::HeliportLandmarkMode)
        return offer.inBuildMenu && !toBuild ? BuildRefusal::None : BuildRefusal::NotInThisMode;
    // Building is allowed here without a look at ownership, parts or limits, so this has to return
    // before those checks.
    if (state == ParkState::FairLandmarkMode) return toBuild || offer.inBuildMenu ? BuildRefusal::None : BuildRefusal::NotInThisMode;

    if (toBuild && !offer.allowBuildCoasterPart && IsCoasterPart(card)) return BuildRefusal::CoasterPiece;
    const auto* const coaster = dynamic_cast<const BaseCoasterData*>(&card);
    // Casting a null coaster gives null, so other cards pass by. A blueprint is judged by its
    // parts alone, for a tap as well as for building; ownedCard and the limits aren't asked.
    if (dynamic_cast<const BlueprintCoasterData*>(coaster))
        return coaster->IsCoasterIncompleted() ? BuildRefusal::BlueprintIncomplete : BuildRefusal::None;
    // Only building is refused for missing parts; a tap goes on to the ownership check.
    if (toBuild && coaster && coaster->IsCoasterIncompleted()) return BuildRefusal::CoasterIncomplete;
    if (!card.ownedCard) return FindRefusalOfMissing(offer);
    // Limits matter only for building, so an owned card that has reached its limit can still be
    // opened.
    return toBuild ? FindRefusalOfOwned(*card.ownedCard) : BuildRefusal::None;
}

void ExplainBuildRefusal(BuildRefusal refusal, const CardOffer& offer) {
    if (refusal == BuildRefusal::CorporationMall) {
        ParkEntitySelectionView::RevertParkToNormalState();
        return CorpUIManager::OpenCorpMall();
    }
    // At most one of the branches below fits. None and NotInThisMode fit none of them, so the
    // player sees nothing.
    if (const char* const message = GetMessage(refusal, *offer.card))
        return GameWarningMessageView::ShowGameWarningLocalizedMessage(message, GameWarningMessageType::Normal);
    if (refusal == BuildRefusal::Skin) {
        // The skin brings its own reason in lockLocId; the other text serves a card that has the
        // type Skin but isn't a SkinData.
        const auto* const skin = dynamic_cast<const SkinData*>(offer.card.get());
        GameWarningMessageView::ShowGameWarningLocalizedMessage(skin ? skin->lockLocId : "park_expansion__error__skin_not_found",
                                                                GameWarningMessageType::Normal);
    }
    if (refusal == BuildRefusal::CoasterIncomplete) ExplainIncompleteCoaster(offer);
    if (refusal == BuildRefusal::PhotoBooth) OfferFriends();
    if (refusal == BuildRefusal::NotOwned) LeadToPacks(offer);
}

// ---- Designed blueprints

int32_t GetRequiredBaseTrackLevel(const BlueprintCoasterData& blueprint) {
    // With 0 no particular level is asked for, but HasLongEnoughBaseTrack still wants an owned
    // base track.
    if (!blueprint.baseSet || !blueprint.coasterSaveData) return 0;
    const int32_t level = blueprint.baseSet->GetLevel();
    int32_t longest = 0;
    blueprint.TryGetStatValue(StatEnum::MaxLength, level, longest);
    return blueprint.baseSet->LevelRequiredForLength(blueprint.blueprintLength, static_cast<float>(longest), level);
}
bool HasLongEnoughBaseTrack(const BlueprintCoasterData& blueprint) {
    // If level 5 is required, an owned track of level 4 gives false and one of level 5 true. No
    // base track gives false too.
    return blueprint.baseSet && blueprint.baseSet->IsCardOwned() && blueprint.baseSet->GetLevel() >= GetRequiredBaseTrackLevel(blueprint);
}

bool MayLayTrackOf(const BlueprintCoasterData& blueprint, const ParkEntity& coaster) {
    // The entity has to have a CoasterBrick, as the pointer is dereferenced unchecked.
    const CoasterBrick& brick = *coaster.GetBrick<CoasterBrick>();
    for (const auto& [piece, count] : blueprint.specialInserts) {
        const auto* const insert = dynamic_cast<const CoasterSpecialInsertData*>(piece.get());
        if (!insert || !piece->ownedCard) continue;
        const int32_t limit = piece->ownedCard->GetPlacingLimitations()[0];
        // The pieces in this coaster make way for the new track, so they are taken off. With a
        // limit of 4 and 3 placed, 2 of them here, 1 is elsewhere: a blueprint with 3 fits (1 + 3
        // = 4), one with 4 is refused.
        const int32_t elsewhere = piece->ownedCard->GetPlacingNumber() - brick.GetSpecialInsertPlacingNumber(*insert);
        // A limit of 0 or less counts as no limit.
        if (limit <= 0 || elsewhere + count <= limit) continue;
        GameWarningMessageView::ShowGameWarningMessage(Localized(piece->locNameId) + ": " + Localized(LimitMessage(*piece)),
                                                       GameWarningMessageType::Normal);
        return false;
    }
    return true;
}

}  // namespace Kelvane::Orvo
