/*
 * Runs the ceremony of one opened pack as a chain of tasks that Play awaits in turn: copies of the
 * card prefab are made, the pouch falls and opens, the cards are dealt as a fan, and taps turn
 * them over one by one. A recap follows when there are at least two cards. The shuffled order
 * links a place in the fan to a card of the pack and has to be filled before any card is dealt. On
 * closing, a free pack may first offer another one for a video, and the missions view may come
 * back afterwards.
 */
#include "game/Cardulum/Views/CardOpening.h"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "engine/animation/Tween.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/Achievements/AchievementsView.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Packs/PlayerLevelExtraPackData.h"
#include "game/Cardulum/Views/CardPackScenery.h"
#include "game/Cardulum/Views/CardParent.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/Engagement/EngagementHandler.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Missions/MissionView.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Shop/ShopBonusData.h"
#include "game/Shop/VideoRewards.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(PlayerLevelExtraPackData, level)
REFLECT_ROW(PlayerLevelExtraPackData, .table = "PlayerLevelExtraPack")
REFLECT(CardOpening, cardPrefab, cardGroup, textParent, titleBanner, description, RevealButton, tapToReveal, sceneryParent, lightParent,
        recap, coinsCard, coinsText, extraPack, watchAdButton, skipAdButton)
REFLECT_BASE(CardOpening, CardCeremony)

namespace {

constexpr size_t CARDS_A_FRAME = 4, FAN = 4;  // so many are seen on each side
constexpr float MOVE_TIME = 0.22f;
constexpr float OPENS_BY_ITSELF = 3;  // seconds
constexpr float FLIGHT_TIME = 0.3f;   // out of the pouch
constexpr size_t RECAP_COLUMNS = 6;
constexpr float BETWEEN_RECAP_CARDS = 0.05f;

// Where a card lies that is so many places behind the one in the middle; below 0: before it.
struct Pose {
    engine::Vector3 place;
    float turn, scale;
};
// One place behind the middle gives x = 352, y = -39, a turn of -6 degrees and scale 0.72. Two
// places before it gives x = -382, y = -54 and a turn of +10, so the sides mirror each other and
// sink faster the farther out they are.
Pose PoseOf(int behind) {
    if (behind == 0) return {{0, 4, 0}, 0, 1};
    const float side = behind > 0 ? 1.0f : -1.0f, away = static_cast<float>(std::abs(behind));
    return {{side * (322 + 30 * away), -34 - 5 * away * away, 0}, -side * (2 + 4 * away), 0.72f};
}

}  // namespace

// The place must be below order.size(), and the pack's cards must keep their places while the
// ceremony runs, since order holds indices into them.
const Card& CardOpening::CardAt(size_t place) const { return request->pack->cards[order[place]]; }

void CardOpening::ShowTitle() {
    const CardPack& pack = *request->pack;
    // A pack with a name of its own shows it as the title and the number of cards below. Without
    // one, the number becomes the title and the description gets no text.
    const std::string& name = pack.Row().locId;
    const std::string& key =
        pack.totalCards == 1 ? "shop_button__confirm_purchase__card_pack__main_singular" : "shop_button__confirm_purchase__card_pack__main";
    const std::string count = engine::Format(Localized(key), pack.totalCards);
    SetText(title, name.empty() ? count : Localized(name));
    SetTextOrHide(description, name.empty() ? "" : count);
}

engine::Task<> CardOpening::Play() {
    if (const auto* const missions = ViewManager::Instance().GetActiveView<MissionView>(View::MissionView)) {
        // Read before the view is closed, because OnClosed needs the tab to bring the missions
        // back as they were.
        missionViewTabBeforeCeremony = static_cast<int32_t>(missions->SelectedTab());
        ModalPanelsManager::Instance()->CloseDisplay(View::MissionView);
    }
    if (skipButton) skipButton->OnClick().Add({this, &CardOpening::UI_Skip});
    SetShown(skipButton, false);
    SetShown(okButton, false);
    SetShown(recap, false);
    SetShown(tapToReveal, false);
    SetShown(cardPrefab, false);
    ShowTitle();
    auto cards = MakeCards();
    co_await cards;
    auto opening = OpenPouch();
    co_await opening;
    auto deal = Deal();
    co_await deal;
    // A task with a handle of its own, so that UI_Skip can stop the turning without stopping Play.
    // Play only waits for its end, whether the last card was reached or the player skipped, and
    // then goes on to the recap.
    turning = StartTask(TurnOverAll());
    co_await engine::TaskEnd(turning);
    // A lone card has been seen in full already, so the ceremony ends without a recap.
    if (fan.size() < 2) co_return;
    auto list = ShowRecapList();
    co_await list;
    co_await engine::Until([] { return false; });  // the player closes it
}

void CardOpening::ShowHint(const char* key) {
    SetShown(tapToReveal, key != nullptr);
    if (key) SetText(tapToReveal, Localized(key));
}

engine::Task<> CardOpening::MakeCards() {
    order.resize(request->pack->cards.size());
    std::iota(order.begin(), order.end(), size_t{0});
    // Shuffles the indices from the back, swapping each place with a random one not behind it. The
    // upper end of the range has to be left out, as index i lies past the end in the first round.
    // The pack itself stays as it was, and the recap goes by its order.
    for (size_t i = order.size(); i > 1; --i)
        std::swap(order[i - 1], order[static_cast<size_t>(engine::Random::Shared().Range(0, static_cast<int32_t>(i)))]);
    for (size_t i = 0; i < order.size(); ++i) {
        engine::SceneObject& copy = engine::SceneObject::Copy(cardPrefab->Host(), cardGroup);
        copy.SetAsFirstSibling();  // the next one to be turned over lies in front
        fan.emplace_back(copy.Get<CardParent>());
        // Copying is spread over frames so that a large pack doesn't stall one of them: with 10
        // cards it pauses after the fourth and the eighth.
        if (i % CARDS_A_FRAME == CARDS_A_FRAME - 1) co_await engine::NextFrame();
    }
}

engine::Task<> CardOpening::OpenPouch() {
    auto* const pouch = CardPackScenery::Create(*request->pack, *sceneryParent, *lightParent);
    // Without a pouch the cards are dealt straight away.
    if (!pouch) co_return;
    if (SoundManager* const sounds = SoundManager::Instance()) sounds->StopLoopingSoundFX();
    pouch->Drop();
    auto fall = WaitForClickCallback(CardPackScenery::FALL_TIME);
    co_await fall;
    SoundManager::Play(&SoundBank::Drop);
    Shake(18);
    pouch->Tremble();
    ShowHint("ceremony__open");
    auto tap = WaitForClickCallback(OPENS_BY_ITSELF);
    co_await tap;
    ShowHint(nullptr);
    SoundManager::Play(&SoundBank::PackOpening);
    pouch->Open();
}

// They shoot out of the pouch and come down as a fan.
engine::Task<> CardOpening::Deal() {
    // Deals the first card and up to four behind it. The rest stay inactive, and RefreshFan sets
    // them up as they come near. Those dealt here need Initialize now, because RefreshFan does
    // that for inactive cards alone.
    for (size_t i = 0; i < fan.size() && i <= FAN; ++i) {
        engine::SceneObject& card = fan[i]->Host();
        card.SetActive(true);
        fan[i]->Initialize(CardAt(i), {});
        card.SetLocalPosition({0, 20, 0});
        card.SetLocalScale(engine::Vector3(0.3f));
        // Five cards fly to x = -340, -170, 0, 170 and 340. The first ends at y = 105, turned by
        // about 24 degrees, the third upright at y = 190.
        const float side = (static_cast<float>(i) - 2) * 170;  // on both sides of the pouch, and below the title
        engine::MoveTo(card, {side, 190 - std::abs(side) / 4, 0}, FLIGHT_TIME)->SetEase(engine::Ease::OutCubic);
        engine::ScaleTo(card, engine::Vector3(0.6f), FLIGHT_TIME);
        engine::TurnTo(card, engine::Quaternion(glm::radians(engine::Vector3(0, 0, -side / 14))), FLIGHT_TIME);
    }
    // Slightly longer than the flight, so that the moves RefreshFan starts don't pull at cards
    // still in the air.
    co_await engine::Seconds(FLIGHT_TIME + 0.05f);
    RefreshFan(0);
    co_await engine::Seconds(0.4f);
}

void CardOpening::RefreshFan(size_t current) {
    // With place 6 in the middle and four shown on each side, places 2 to 10 are active and the
    // others are switched off. TurnOverAll only moves forward, so a card that has left on the left
    // doesn't return and isn't laid face down again.
    for (size_t i = 0; i < fan.size(); ++i) {
        engine::SceneObject& card = fan[i]->Host();
        // Both are made signed before the subtraction, since unsigned places would wrap around for
        // cards before the middle.
        const int behind = static_cast<int>(i) - static_cast<int>(current);
        // Whether a card is new to the fan has to be read before SetActive changes it.
        const bool isNear = std::abs(behind) <= static_cast<int>(FAN), comes = isNear && !card.IsActive();
        card.SetActive(isNear);
        if (!isNear) continue;
        const Pose pose = PoseOf(behind);
        if (comes) {
            fan[i]->Initialize(CardAt(i), {});
            // A newcomer starts 60 units to the right of its place at its final size, and the
            // moves below slide it in.
            card.SetLocalPosition(pose.place + engine::Vector3(60, 0, 0));
            card.SetLocalScale(engine::Vector3(pose.scale));
        }
        engine::MoveTo(card, pose.place, MOVE_TIME)->SetEase(engine::Ease::OutCubic);
        engine::TurnTo(card, engine::Quaternion(glm::radians(engine::Vector3(0, 0, pose.turn))), MOVE_TIME);
        engine::ScaleTo(card, engine::Vector3(pose.scale), MOVE_TIME)->SetEase(engine::Ease::OutCubic);
        // Opened cards pile up with the latest on top: one place before the middle goes to the
        // last index, two places before it to the one below. The loop reaches the farthest first,
        // so the latest is put on top at the end.
        if (behind < 0) card.SetSiblingIndex(cardGroup->ChildCount() - static_cast<size_t>(-behind));
        if (behind == 0) card.SetAsFirstSibling();  // its light lies behind all others
    }
    // Adds up copies, not places: if the cards behind the middle stand for 1 and 5 copies, the
    // next card's back says 6. After the last card there is no back to write on.
    int32_t left = 0;
    for (size_t i = current + 1; i < fan.size(); ++i) left += CardAt(i).amount;
    if (current + 1 < fan.size()) fan[current + 1]->ShowCardsLeft(left);
}

// The first card waits in the middle with its back up. Each tap brings the next one there and turns it over at once.
engine::Task<> CardOpening::TurnOverAll() {
    // A lone card can't be skipped, as there would be no recap to skip to.
    SetShown(skipButton, fan.size() > 1);
    for (size_t i = 0; i < fan.size(); ++i) {
        ShowHint(i == 0 ? "ceremony__turn" : "ceremony__tap");
        auto tap = WaitForClickCallback();
        co_await tap;
        ShowHint(nullptr);
        // Deal has already put the first card in the middle. From the second on, the previous card
        // loses its effects before the fan moves it aside.
        if (i > 0) {
            fan[i - 1]->DisableAllElements();
            RefreshFan(i);
        }
        // This ends once the face is seen. The card goes on counting its copies by itself, so the
        // player may tap onward before the count is done.
        auto turn = fan[i]->TurnOver(CardAt(i), "anim_cardReveal_");
        co_await turn;
        Shake(CardParent::GetForce(CardAt(i).entityData->cardRarity));
        co_await engine::Seconds(0.3f);  // two quick taps don't pass a card over unseen
    }
    SetShown(skipButton, false);
    ShowHint("ceremony__go_on");
    // One more tap, so that the last card stays until the player has looked at it.
    auto tap = WaitForClickCallback();
    co_await tap;
}

// ---- The recap

void CardOpening::UI_Skip() { turning.Stop(); }

engine::Task<> CardOpening::ShowRecapList() {
    SoundManager::Play(&SoundBank::CardUpgrade);
    // The button as large as the screen goes too, so that it doesn't lie in the way of the recap's
    // list.
    for (engine::SceneObject* const part : {textParent, cardGroup, sceneryParent, lightParent, &RevealButton->Host()})
        SetShown(part, false);
    SetShown(skipButton, false);
    SetShown(recap, true);
    SetShown(okButton, true);
    const uint64_t coins = request->pack->totalConvertedCoins;
    // The coins take a tile of their own. 13 tiles need 3 rows of at most 6. Rounding 13 / 3 up
    // then gives 5 columns, so the rows hold 5, 5 and 3 instead of 6, 6 and 1.
    const size_t count = fan.size() + (coins > 0), rows = (count + RECAP_COLUMNS - 1) / RECAP_COLUMNS;
    if (auto* const grid = recap->Host().GetBelow<engine::GridLayout>(); grid && rows > 1)  // about as many in each row
        grid->SetColumns(static_cast<int>((count + rows - 1) / rows));
    if (rows <= 1)  // a single row stands in the middle
        recap->Host().SetLocalPosition(recap->Host().LocalPosition() - engine::Vector3(0, 150, 0));
    SetShown(coinsCard, coins > 0);
    SetText(coinsText, "+" + Localization::Instance()->StringFormatGameCurrency(coins));
    if (coins > 0) EventSystem::Dispatch<TutorialEvent::Tutorial>("CardToGoldOnRecap");

    // Goes through the pack once for each rarity, so cards of equal rarity keep the pack's order.
    // A rarity that isn't in RARITIES_BY_WORTH would be left out of the recap.
    for (const CardRarityEnum rarity : RARITIES_BY_WORTH) {
        for (const Card& card : request->pack->cards) {
            if (card.entityData->cardRarity != rarity) continue;
            engine::SceneObject& copy = engine::SceneObject::Copy(cardPrefab->Host(), &recap->Content()->Host());
            copy.SetActive(true);
            copy.Get<CardParent>()->ShowInRecap(card);
            copy.SetLocalScale(engine::Vector3(0.5f));
            engine::ScaleTo(copy, engine::Vector3(1), 0.25f)->SetEase(engine::Ease::OutBack);
            SoundManager::Play(&SoundBank::NumberIncrement);
            co_await engine::Seconds(BETWEEN_RECAP_CARDS);
        }
    }
}

// ---- One more pack

bool CardOpening::HasExtraPack() const {
    const auto row = SystemManager::Instance()->StaticGameDataProvider().GetInstance<PlayerLevelExtraPackData>();
    // All of these must hold: a free pack, an offer to show, a player level that has reached the
    // row's, and a video that can be played now. A missing row means no offer.
    return request->options.isFreePackCeremony && extraPack && row && Account::GetPlayerLevel() >= row->level &&
           EngagementHandler::HasInstance() && EngagementHandler::Instance()->IsAdActive() &&
           RewardVideosManager::Instance().CanPlayVideos();
}
bool CardOpening::MayClose() {
    // The first call uses up the offer, whether or not there is one to make. If there is, closing
    // is refused once and the offer takes the place of the OK button. Every later call lets the
    // view close.
    if (std::exchange(wasExtraPackOffered, true) || !HasExtraPack()) return true;
    SetShown(okButton, false);
    SetShown(extraPack, true);
    if (watchAdButton) watchAdButton->OnClick().Add({this, &CardOpening::UI_WatchAd});
    if (skipAdButton) skipAdButton->OnClick().Add({this, &CardOpening::UI_Close});
    return false;
}
static void GiveExtraPack(const PromisedVideo&) {
    const auto rows = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<VideoAdRewardData>();
    // The reward row, and with it the pack, depends on whether the player is a VIP. If the row or
    // its pack is missing, an error is logged and nothing is given.
    const auto row = std::ranges::find(rows, Account::Instance()->IsVIP() ? "VIP" : "Normal", &VideoAdRewardData::id);
    const auto definition = row == rows.end() ? nullptr : CardPack::GetCardPackOfPackId(row->reward);
    if (!definition) {
        DebugTools::LogError("There is no pack for the video after the free one");
        return;
    }
    const auto pack = CardPack::CreateCardPack(definition);
    // The cards go into the inventory before the ceremony is asked for, so they don't depend on it
    // being shown. It waits for a free screen, as this function knows nothing of what is open when
    // the video ends.
    pack->OpenPack(true, *CardInventory::Instance());
    CardInventory::StartOpenPackCeremony(pack, {.waitsForFreeScreen = true});
}
// Registered once as the program starts. UI_WatchAd asks for the video by the name returned here.
static const char* const EXTRA_PACK = VideoRewards::Add("ExtraPack", {.videoType = RewardVideoType::FreePack, .give = GiveExtraPack});

void CardOpening::UI_WatchAd() {
    engine::StartTask(VideoRewards::Watch({.reward = EXTRA_PACK}));
    UI_Close();
}

// ---- Afterwards

void CardOpening::OnClosed() {
    ParkEntitySelectionView::RefreshIfOpen();
    // Runs on the CoroutineRunner and takes the tab by value, because this view is closing and the
    // wait may outlast it.
    if (missionViewTabBeforeCeremony) CoroutineRunner::RunCoroutine(ReopenMissionBubbleAfter(*missionViewTabBeforeCeremony));
    // With another pack waiting, the tutorial isn't told yet. It hears of the end once the last
    // pack in the row has closed.
    if (CardCeremonies::Instance().IsPackNext()) return;
    const std::string& packId = request->pack->identificationName;
    EventSystem::Dispatch<TutorialEvent::Tutorial>("FinishOpenPack");
    if (packId == "achievement" && ViewManager::Instance().IsActiveView(View::AchievementsView))
        EventSystem::Dispatch<TutorialEvent::Tutorial>("ClaimTrophy");
}

engine::Task<> CardOpening::ReopenMissionBubbleAfter(int32_t tab) {
    auto rest = CardCeremonies::Instance().UntilOver();
    co_await rest;
    // Looked at after the wait, since the player may have begun something else meanwhile. In that
    // case the missions stay closed.
    if (InputSystem::HasOngoingOnScreenInput() || !ScreenTurns::IsFree(Turn::PopUp)) co_return;
    if (SystemManager::IsPlayingMainPark())
        ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::MissionView, .viewParameters = tab});
}

}  // namespace Kelvane::Orvo
