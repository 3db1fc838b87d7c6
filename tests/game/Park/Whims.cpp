/*
 * Picks one of a table of small actions at random and tries it on the running game, through the
 * same managers the game uses. Each action checks whether it is possible now and returns false if
 * not, which Follow turns into a "no " before the name. True mostly means that something was
 * begun: purchases, videos and requests go on after the function returns. All chance comes from
 * the caller's generator, but some actions return before drawing from it, so a seed repeats a run
 * only while the game is in the same state.
 */
#include "tests/game/Park/Whims.h"

#include <algorithm>
#include <vector>

#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/InputField.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/Corporations/Donations/CardDonations.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Store/QuelmIAPManager.h"
#include "game/Shop/VideoRewards.h"
#include "game/Social/EditPlayerNicknameView.h"
#include "game/Social/SignIn/SignInNetworks.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/EmbeddedPlayFab.h"

namespace Kelvane::Orvo {
namespace {

using Dice = std::mt19937;

// The list must not be empty, as the remainder by zero is undefined. The result refers into the
// list, so it lives no longer than the list does.
template <class List>
auto& OneOf(List& list, Dice& dice) {
    return list[dice() % list.size()];
}

// ---- The shop

std::shared_ptr<const ShopPack> AnyPack(Dice& dice, bool forMoney) {
    auto packs = Shop::Instance()->GetShopPacks();
    // The list is a copy, so the shop keeps its own. Packs stay when being priced in dollars
    // agrees with forMoney: true leaves the dollar packs, false all other prices.
    std::erase_if(packs, [&](const auto& pack) { return (pack->priceType == CurrencyTypeEnum::Dollar) != forMoney; });
    return packs.empty() ? nullptr : OneOf(packs, dice);
}
// True means the purchase was started, not that it went through. None is started while another is
// going on.
bool BuyForMoney(Dice& dice) {
    const auto pack = AnyPack(dice, true);
    if (!pack || QuelmIAPManager::Instance()->IsPurchasing()) return false;
    engine::StartTask(QuelmIAPManager::Instance()->PurchaseItem(pack->identificationName));
    return true;
}
bool LookAtPack(Dice& dice) {  // its dialog is open now
    // An odd number looks at a pack for money, an even one at a pack for another currency. If
    // there is none of that kind, the whim fails and doesn't try the other.
    const auto pack = AnyPack(dice, dice() % 2);
    if (!pack || PackPurchase::IsGoingOn()) return false;
    engine::StartTask(PackPurchase::Ask(pack->identificationName));
    return true;
}
bool WatchVideo(Dice&) {
    engine::StartTask(VideoRewards::Watch({.reward = "ExtraPack"}));
    return true;
}

// ---- The season

bool ClaimPaidMilestones(Dice&) {
    SeasonalManager& seasons = *SeasonalManager::Instance();
    // Without a current season there is no tracker to ask, and the whim ends with false.
    SeasonalEventMilestoneTracker* const way = seasons.Current() ? seasons.EventMilestoneTracker() : nullptr;
    bool hasClaimed = false;
    if (way && Account::Instance()->HasSeasonPass())
        for (const int32_t number : way->GetUnclaimed(RewardTrack::Paid)) hasClaimed |= way->Claim(number, RewardTrack::Paid);
    return hasClaimed;
}
bool TakeSeasonalPack(Dice&) {
    SeasonalManager& seasons = *SeasonalManager::Instance();
    if (!seasons.CanWatchSeasonalAd()) return false;
    seasons.GiveSeasonalAdPack(seasons.CurrentSeason());
    return true;
}

// ---- Games and coasters

bool BeginMiniGame(Dice& dice) { return MiniGamesManager::Instance()->TryPlay(OneOf(MiniGamesManager::GAMES, dice)); }

// Lays some track wherever the hand goes, and leaves it so, or keeps it as a blueprint.
bool BuildTrack(Dice& dice) {
    const auto coasters = Park::Instance()->GetAllBYOCoasters();
    const ParkEditor& editor = *ParkEditor::Instance();
    // Building takes several whims: one that finds the builder closed only opens it for some
    // coaster, and the next ones lay track or save. The editor is asked again after the event,
    // since opening may not have worked.
    if (!editor.IsBuildingCoaster()) {
        if (!coasters.empty()) EventSystem::Dispatch<ParkEditorEvent::CoasterBuilderEnter>(engine::Shared(OneOf(coasters, dice).get()));
        return editor.IsBuildingCoaster();
    }
    CoasterEditor& builder = *editor.GetCoasterEditor();
    // About one time in three the track is kept as a blueprint as it stands, finished or not.
    if (dice() % 3 == 0) {
        CoasterSaveData::SaveCoasterBlueprint(*builder.CoasterUnderConstruction(), 0);
        return true;
    }
    TrackEditor& track = *builder.GetTrackEditor();
    // The drag starts from the end of the track, so that node must be selected before its place is
    // read. Without a place there is nothing to drag.
    track.SelectLastSuperNode();
    const auto from = track.SelectedPlace();
    if (!from) return false;
    track.StartEdition(NodeEditionType::NodePosition);
    // Moves by -30 to 29 along x and z and keeps the height. The cast comes before the subtraction
    // because the dice are unsigned: 10 becomes 10.0 and then -20, where 10 - 30 unsigned would
    // wrap to a huge number.
    track.CoasterEditorDrag(*from + engine::Vector3(static_cast<float>(dice() % 60) - 30, 0, static_cast<float>(dice() % 60) - 30));
    // About one time in four the edition stays open, so that whatever comes next meets a drag half
    // done.
    if (dice() % 4) track.FinishEdition();
    return true;
}

// ---- Experts

bool ChangeExperts(Dice& dice) {
    ExpertsManager& manager = *ExpertsManager::Instance();
    if (!ExpertsManager::IsEnabled()) return false;
    // Drawn before the choice, so it uses up a number even when a slot is unlocked instead. The
    // manager decides whether the choice is allowed, and its refusal is the whim's.
    const ExpertIdEnum expert = OneOf(manager.Experts(), dice).ExpertCard->expertId;
    switch (dice() % 3) {
        case 0:
            return manager.TryToUnHire(expert);
        case 1:
            return manager.TryToWakeUp(expert);
        default:
            return manager.TryUnlockSlot(OneOf(manager.Slots(), dice));
    }
}

// ---- The others

bool FoundCorporation(Dice& dice) {
    // WhyNotFound gives a reason against founding, so anything it returns ends the whim.
    if (CorporationManager::Instance()->IsMember() || CorpMembership::WhyNotFound()) return false;
    CorpMembership::Found({.CorpName = "Ducks " + std::to_string(dice() % 1000), .CorpDescription = "We feed them first."}, {});
    return true;
}
bool GiveCards(Dice&) {
    if (!CorporationManager::Instance()->IsMember()) return false;
    // Runs when the requests arrive, perhaps long after GiveCards has returned true. It captures
    // nothing, so it holds no reference to a local that is gone by then. Send comes once, after
    // all requests have been given to.
    const auto give = [](const std::vector<TradeRequestItemData>& requests) {
        for (const TradeRequestItemData& request : requests) CardDonations::Instance().Give(request);
        CardDonations::Instance().Send();
    };
    CardDonations::Instance().GetRequests({{CorporationManager::Instance(), give}, {}});
    return true;
}
bool AskForCards(Dice& dice) {
    const auto& cards = CardInventory::Instance()->Cards();
    if (!CorporationManager::Instance()->IsMember() || cards.empty()) return false;
    // A free request names a card drawn from the inventory. When none is free, this whim only
    // pays, and a later one can make the request.
    if (CardDonations::Instance().CanRequestForFree())
        CardDonations::Instance().Request({OneOf(cards, dice)->entityData->identificationName, 2}, {});
    else
        CardDonations::Instance().PayForRequest({});
    return true;
}
bool TakeStarsForVideo(Dice&) {
    if (!CorpChallengeProgress::Instance()->CanWatchAd()) return false;
    CorpChallengeProgress::Instance()->GiveAdReward();
    return true;
}
bool ChangeName(Dice& dice) {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::EditPlayerNicknameView});
    // The view is looked up right after the request, so it must be shown at once. If it isn't
    // active or has no input field, the whim fails.
    auto* const view = ViewManager::Instance().GetActiveView<EditPlayerNicknameView>(View::EditPlayerNicknameView);
    auto* const field = view ? view->Host().GetBelow<engine::InputField>() : nullptr;
    if (!field) return false;
    field->SetText("Duck" + std::to_string(dice() % 1000));
    // Confirms through the view's own handler, so the name takes the path it takes when a player
    // types it.
    view->UI_ConfirmNameChange();
    return true;
}
bool SignIn(Dice& dice) {
    const auto network = static_cast<SignInNetworkEnum>(dice() % 3);
    SignInNetworks& networks = SignInNetworks::Instance();
    // Toggles: a connected network is left, another is joined. Repeated whims thus go both ways.
    networks.IsConnected(network) ? networks.Disconnect(network) : networks.Connect(network);
    return true;
}

// ---- The operators

// Tables as the game has them, so that nothing costs another price. It loads them when it next starts.
bool PublishTables(Dice& dice) {
    // The cast is unchecked, so this holds only while the PlayFab client is the embedded one.
    auto& backend = static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance());
    std::map<std::string, std::string> tables;
    // A table that can't be read is left out. If none can, an empty set is still published, but
    // the whim reports false.
    for (const char* const name : {"VIPBonus", "PlayerLevel", "PlayerLevelExtraPack"})
        if (const auto text = engine::Assets::ReadFile("JSONFiles/" + std::string(name) + ".json")) tables[name] = *text;
    backend.PublishTables("91.3." + std::to_string(dice() % 1000), tables);
    return !tables.empty();
}

// Follow draws from this table by its size, so a new whim needs only a row here. All functions
// share one signature, which is why some take dice they don't use.
const struct {
    const char* name;
    bool (*follow)(Dice& dice);
} WHIMS[]{
    {"a pack for money", &BuyForMoney},
    {"a look at a pack", &LookAtPack},
    {"a video", &WatchVideo},
    {"the season's pass", &ClaimPaidMilestones},
    {"the season's pack", &TakeSeasonalPack},
    {"a mini-game", &BeginMiniGame},
    {"a track", &BuildTrack},
    {"other experts", &ChangeExperts},
    {"a corporation of one's own", &FoundCorporation},
    {"cards for members", &GiveCards},
    {"a wish for cards", &AskForCards},
    {"stars for a video", &TakeStarsForVideo},
    {"another name", &ChangeName},
    {"a network", &SignIn},
    {"new tables", &PublishTables},
};

}  // namespace

std::string Whims::Follow(Dice& dice) {
    // With 15 rows, a draw of 21 gives row 6, "a track", or "no a track" if it couldn't be done.
    const auto& whim = WHIMS[dice() % std::size(WHIMS)];
    return (whim.follow(dice) ? "" : "no ") + std::string(whim.name);
}

}  // namespace Kelvane::Orvo
