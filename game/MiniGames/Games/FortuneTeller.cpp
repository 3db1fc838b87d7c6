/*
 * Runs a game of pairs: cards are dealt one by one, two taps are compared, and the two cards then
 * vanish for points or turn back. The list of face-down cards is also the lock on input, since a
 * tap on a card that isn't in it does nothing. It is filled when a deal is complete, loses each
 * card that is turned, and is emptied while a wrong pair is on show. When the last pair has
 * vanished and the round still runs, the next deal starts.
 */
#include "game/MiniGames/Games/FortuneTeller.h"

#include <algorithm>

#include "engine/animation/Tween.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/Containers/ListExtensions.h"
#include "game/MiniGames/Games/FortuneTellerCardObject.h"
#include "game/MiniGames/MiniGamesDatabase.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(FortuneTeller, cards, cardDistribution, scoreFX)
REFLECT_BASE(FortuneTeller, MiniGame)

constexpr float SECONDS_TO_REMEMBER = 0.8f;  // of two that are no pair

static void PlayOneOf(std::vector<SoundBank::Clip> SoundBank::*clips) {
    SoundManager& sounds = *SoundManager::Instance();
    sounds.PlaySoundFX(sounds.SoundBank().*clips);
}

static const FortuneTellerGameplayData& Rules() { return MiniGamesDatabase::GetFortuneTellerGameplayData(); }

static std::vector<std::string> TakePictures() {
    std::vector<std::string> names = MiniGamesDatabase::GetFortuneTellerArtPool(SeasonalManager::Instance()->CurrentSeason());
    // A season without pictures of its own uses the general ones.
    if (names.empty()) names = MiniGamesDatabase::GetFortuneTellerArtPool(FilterEnum::None);
    ListExtensions::Shuffle(names);
    return names;
}

void FortuneTeller::OnBegun() {
    for (FortuneTellerCardObject* const card : cards) card->onTapped = {this, &FortuneTeller::OnTapped};
    StartTask(Deal());
}

engine::Task<> FortuneTeller::Deal() {
    const std::vector<std::string> pictures = TakePictures();
    // The scarcer of the two decides: 16 cards with 5 pictures make 5 pairs, and the last 6 cards
    // stay unused.
    pairsLeft = static_cast<int32_t>(std::min(cards.size() / 2, pictures.size()));
    std::vector<int32_t> order;
    // Halving gives each number twice, 0 0 1 1 2 2, and the shuffle then spreads them over the
    // table.
    for (int32_t i = 0; i < 2 * pairsLeft; ++i) order.push_back(i / 2);
    ListExtensions::Shuffle(order);

    // Hides all cards by scale. Those that are dealt get their size back one by one; unused ones
    // stay hidden.
    for (const FortuneTellerCardObject* const card : cards) card->Host().SetLocalScale(engine::Vector3(0));
    // The whole deal takes the set time: 2 seconds for 10 cards are 0.2 each. Without any pictures
    // the divisor is 1 and not 0.
    const float seconds = Rules().distributionDuration / static_cast<float>(std::max<size_t>(1, order.size()));
    const engine::Vector3 hand = cardDistribution ? cardDistribution->Position() : engine::Vector3(0);
    for (size_t i = 0; i < order.size(); ++i) {
        SoundManager::Play(&SoundBank::FortuneTellerDeal);
        if (cardDistribution) {
            // Each flight starts at the hand again, as the last one ended on a card.
            cardDistribution->SetPosition(hand);
            cardDistribution->SetActive(true);
            co_await engine::WaitFor(engine::MoveInWorld(*cardDistribution, cards[i]->Host().Position(), seconds));
        }
        cards[i]->Deal(order[i],
                       engine::Assets::Load<engine::Picture>(BaseCardData::PORTRAITS_PATH + pictures[static_cast<size_t>(order[i])]));
    }
    if (cardDistribution) cardDistribution->SetPosition(hand);
    SetShown(cardDistribution, false);
    turned = nullptr;
    // Done last, so that no card can be turned while the deal goes on.
    faceDown.assign(cards.begin(), cards.begin() + static_cast<std::ptrdiff_t>(order.size()));
}

void FortuneTeller::OnTapped(FortuneTellerCardObject& card) {
    const auto found = std::ranges::find_if(faceDown, [&](const auto& one) { return one.Get() == &card; });
    if (!IsRunning() || found == faceDown.end()) return;
    // A turned card leaves the list, so a second tap on it can't make it a pair with itself.
    faceDown.erase(found);
    SoundManager::Play(&SoundBank::FlippedCardCommon);
    card.StartTask(card.Turn(true, Rules().cardFlipDuration));
    // Takes the first card and clears it in one go, so that the next tap begins a new pair even
    // while this one is still being shown.
    const engine::Ref<FortuneTellerCardObject> first = std::exchange(turned, nullptr);
    if (!first)
        turned = &card;
    else if (first->Index() == card.Index())
        StartTask(TakePair(first, &card));
    else
        StartTask(TurnBack(first, &card));
}

engine::Task<> FortuneTeller::TakePair(engine::Ref<FortuneTellerCardObject> first, engine::Ref<FortuneTellerCardObject> second) {
    // The points count at once, while the show waits for the card to finish its turn. Other cards
    // can be tapped meanwhile, so several pairs may be vanishing at the same time.
    AddPoints(Rules().scoreIncrement);
    PlayOneOf(&SoundBank::HappyPeep);
    co_await engine::Seconds(Rules().cardFlipDuration + 0.1f);
    ShowPoints((first->Host().Position() + second->Host().Position()) * 0.5f);
    // Runs beside the second card's, and waiting for one is enough, as both take equally long.
    first->StartTask(first->Vanish());
    auto vanishing = second->Vanish();
    co_await vanishing;
    // Counted after the vanishing, so that the new deal can't reach for cards that are still
    // shrinking. Of several pairs under way, the last to finish deals.
    if (--pairsLeft > 0 || !IsRunning()) co_return;
    auto next = Deal();
    co_await next;
}

void FortuneTeller::ShowPoints(const engine::Vector3& place) {
    if (!scoreFX) return;
    // A pair found shortly before may still be moving and fading the same label, and its tweens
    // would pull the new text along.
    engine::KillTweens(*scoreFX);
    engine::KillTweens(scoreFX->Host());
    scoreFX->SetText("+" + std::to_string(Rules().scoreIncrement));
    scoreFX->SetAlpha(1);
    scoreFX->Host().SetPosition(place);
    SetShown(scoreFX, true);
    engine::MoveTo(scoreFX->Host(), scoreFX->Host().LocalPosition() + engine::Vector3(0, 110, 0), 0.9f)->SetEase(engine::Ease::OutCubic);
    // Ends with the rise: 0.6 seconds of delay and 0.3 of fading make its 0.9.
    engine::FadeTo(*scoreFX, 0, 0.3f)->SetDelay(0.6f);
}

// Meanwhile no other card can be turned.
engine::Task<> FortuneTeller::TurnBack(engine::Ref<FortuneTellerCardObject> first, engine::Ref<FortuneTellerCardObject> second) {
    // With the list empty, OnTapped finds no card. The rest wait here until both are face down
    // again.
    std::vector<engine::Ref<FortuneTellerCardObject>> others = std::exchange(faceDown, {});
    const float seconds = Rules().cardFlipDuration;
    PlayOneOf(&SoundBank::UnhappyPeep);
    // The turn is part of the wait: a flip of 0.3 leaves the faces to be seen for 0.8 of 1.1
    // seconds.
    co_await engine::Seconds(seconds + SECONDS_TO_REMEMBER);
    first->StartTask(first->Turn(false, seconds));
    auto turning = second->Turn(false, seconds);
    co_await turning;
    faceDown = std::move(others);
    faceDown.push_back(first);
    faceDown.push_back(second);
}

}  // namespace Kelvane::Orvo
