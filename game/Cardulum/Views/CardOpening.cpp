#include "game/Cardulum/Views/CardOpening.h"

#include <algorithm>
#include <array>
#include <numeric>

#include "engine/animation/Tween.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Views/CardParent.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/L10N/Localization.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/PlayerNotificationPopupManager.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(CardOpening, cardPrefab, cardGroup, textParent, titleBanner, description, RevealButton, tapToReveal, recap, coinsCard, coinsText)
REFLECT_BASE(CardOpening, CardCeremony)

namespace {

constexpr int CARDS_A_FRAME = 4, FAN = 4;  // so many are seen on each side
constexpr float MOVE_TIME = 0.22f;

// Where a card lies that is so many places behind the one in the middle; below 0: before it.
struct Pose {
    engine::Vector3 place;
    float turn, scale;
};
Pose PoseOf(int behind) {
    if (behind == 0) return {{0, 4, 0}, 0, 1};
    const float side = behind > 0 ? 1.0f : -1.0f, away = static_cast<float>(std::abs(behind));
    return {{side * (322 + 30 * away), -34 - 5 * away * away, 0}, -side * (2 + 4 * away), 0.72f};
}

}  // namespace

const Card& CardOpening::CardAt(size_t place) const { return request->pack->cards[order[place]]; }

void CardOpening::ShowTitle() {
    const CardPack& pack = *request->pack;
    const std::string name = pack.cardPackData ? Localized(pack.cardPackData->locId) : "";
    const std::string& key = pack.totalCards == 1 ? "shop_button__confirm_purchase__card_pack__main_singular"
                                                  : "shop_button__confirm_purchase__card_pack__main";
    SetText(title, name);
    SetText(description, engine::Format(Localized(key), pack.totalCards));
}

engine::Task<> CardOpening::Play() {
    wasMissionViewOpen = ViewManager::Instance().IsActiveView(View::MissionView);
    if (wasMissionViewOpen) ModalPanelsManager::Instance()->CloseDisplay(View::MissionView);
    if (skipButton) skipButton->OnClick().Add({this, &CardOpening::UI_Skip});
    SetShown(skipButton, false);
    SetShown(okButton, false);
    SetShown(recap, false);
    SetShown(tapToReveal, false);
    SetShown(cardPrefab, false);
    ShowTitle();
    auto deal = Deal();
    co_await deal;
    turning = StartTask(TurnOverAll());
    co_await engine::TaskEnd(turning);
    if (fan.size() < 2) co_return;
    ShowRecapList();
    co_await engine::Until([] { return false; });  // the player closes it
}

engine::Task<> CardOpening::Deal() {
    order.resize(request->pack->cards.size());
    std::iota(order.begin(), order.end(), size_t{0});
    for (size_t i = order.size(); i > 1; --i)
        std::swap(order[i - 1], order[static_cast<size_t>(engine::Random::Shared().Range(0, static_cast<int32_t>(i)))]);
    for (size_t i = 0; i < order.size(); ++i) {
        engine::SceneObject& copy = engine::SceneObject::Copy(cardPrefab->Host(), cardGroup);
        copy.SetAsFirstSibling();  // the next one to be turned over lies in front
        copy.SetActive(true);
        fan.emplace_back(copy.Get<CardParent>())->Initialize(CardAt(i), {});
        copy.SetLocalPosition({0, -700, 0});
        if (i % CARDS_A_FRAME == CARDS_A_FRAME - 1) co_await engine::NextFrame();
    }
    if (SoundManager* const sounds = SoundManager::Instance()) sounds->StopLoopingSoundFX();
    SoundManager::Play(&SoundBank::PackOpening);
    RefreshFan(0, false);
    Shake(14);
    co_await engine::Seconds(0.5f);
}

void CardOpening::RefreshFan(size_t current, bool atOnce) {
    for (size_t i = 0; i < fan.size(); ++i) {
        engine::SceneObject& card = fan[i]->Host();
        const int behind = static_cast<int>(i) - static_cast<int>(current);
        card.SetActive(std::abs(behind) <= FAN);
        if (!card.IsActive()) continue;
        const Pose pose = PoseOf(behind);
        const float time = atOnce ? 0 : MOVE_TIME;
        engine::MoveTo(card, pose.place, time)->SetEase(engine::Ease::OutCubic);
        engine::TurnTo(card, engine::Quaternion(glm::radians(engine::Vector3(0, 0, pose.turn))), time);
        engine::ScaleTo(card, engine::Vector3(pose.scale), time)->SetEase(engine::Ease::OutCubic);
        if (behind <= 0) card.SetSiblingIndex(cardGroup->ChildCount() - 1 - static_cast<size_t>(-behind));
    }
    int32_t left = 0;
    for (size_t i = current + 1; i < fan.size(); ++i) left += CardAt(i).amount;
    if (current + 1 < fan.size()) fan[current + 1]->ShowCardsLeft(left);
}

// The first card waits in the middle with its back up. Each tap brings the next one there and turns it over at once.
engine::Task<> CardOpening::TurnOverAll() {
    SetShown(skipButton, fan.size() > 1);
    SetShown(tapToReveal, true);
    for (size_t i = 0; i < fan.size(); ++i) {
        auto tap = WaitForClickCallback();
        co_await tap;
        SetShown(tapToReveal, false);
        if (i > 0) {
            fan[i - 1]->DisableAllElements();
            RefreshFan(i, false);
        }
        CardParent& card = *fan[i];
        card.PlayCardAnimation(CardAt(i), "anim_cardReveal_");
        card.StartTask(card.DelayRevealCard(CardAt(i)));
        if (CardAt(i).entityData->cardRarity >= CardRarityEnum::Epic) Shake(10);
        co_await engine::Seconds(0.3f);  // two quick taps don't pass a card over unseen
    }
    SetShown(tapToReveal, true);
    SetShown(skipButton, false);
    auto tap = WaitForClickCallback();
    co_await tap;
}

// ---- The recap

void CardOpening::UI_Skip() { turning.Stop(); }

void CardOpening::ShowRecapList() {
    SoundManager::Play(&SoundBank::CardUpgrade);
    for (engine::SceneObject* const part : {textParent, cardGroup, &RevealButton->Host()}) SetShown(part, false);
    SetShown(skipButton, false);
    SetShown(recap, true);
    SetShown(okButton, true);
    const uint64_t coins = request->pack->totalConvertedCoins;
    SetShown(coinsCard, coins > 0);
    SetText(coinsText, "+" + Localization::Instance()->StringFormatGameCurrency(coins));

    using enum CardRarityEnum;
    for (const CardRarityEnum rarity : {Legendary, Special, Epic, Rare, Common}) {
        for (const Card& card : request->pack->cards) {
            if (card.entityData->cardRarity != rarity) continue;
            engine::SceneObject& copy = engine::SceneObject::Copy(cardPrefab->Host(), &recap->Content()->Host());
            copy.SetActive(true);
            auto& shown = *copy.Get<CardParent>();
            shown.Initialize(card, {});
            shown.ShowRevealed(card);
        }
    }
}

// ---- Afterwards

void CardOpening::OnClosed() {
    ParkEntitySelectionView::RefreshIfOpen();
    if (CardCeremonies::Instance().IsPackNext()) return;
    const std::string& packId = request->pack->identificationName;
    EventSystem::Dispatch<TutorialEvent::Tutorial>("FinishOpenPack");
    if (packId == "achievement" && ViewManager::Instance().IsActiveView(View::AchievementsView))
        EventSystem::Dispatch<TutorialEvent::Tutorial>("ClaimTrophy");
    if (wasMissionViewOpen) CoroutineRunner::RunCoroutine(ReopenMissionBubbleAfter(packId, request->options.missionViewTabToReopen));
}

engine::Task<> CardOpening::ReopenMissionBubbleAfter(std::string packId, int32_t tab) {
    co_await engine::Seconds(0.1f);
    const auto mayOpen = [tab] {
        return !InputSystem::HasOngoingOnScreenInput() &&
               (tab != 0 || (!TutorialManager::IsInSequence() && PlayerNotificationPopupManager::CanStartTuto()));
    };
    if (!mayOpen()) co_return;
    co_await engine::NextFrame();
    if (!mayOpen()) co_return;
    const int32_t ownTab = packId.find("Pack_Reward_CoasterSpecial") != packId.npos ? 1 : packId.find("Pack_Seasonal_Reward") != packId.npos ? 2 : tab;
    ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::MissionView, .viewParameters = ownTab});
}

}  // namespace Kelvane::Orvo
