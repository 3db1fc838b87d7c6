/*
 * Plays the reveal of a single card, the first of the request's pack: it is set up, shaken, turned
 * over, and then rocks to and fro. Play runs these steps in order with waits between them, and
 * shows the button only once the card has stopped counting. OnClosed refreshes the park's
 * selection view and then tells the tutorial.
 */
#include "game/Cardulum/Views/CardTrade.h"

#include "engine/animation/Tween.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Views/CardParent.h"
#include "game/Core/Events/EventSystem.h"
#include "game/L10N/Localization.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CardTrade, cardPrefab, cardGroup)
REFLECT_BASE(CardTrade, CardCeremony)

engine::Task<> CardTrade::Play() {
    SetShown(okButton, false);
    if (request->origin == RewardOrigin::Gift) SetText(title, Localized("gift_recap_title"));
    // front() needs a card, so an empty pack ends the play here with the button still hidden.
    if (request->pack->cards.empty()) co_return;
    const Card card = request->pack->cards.front();
    cardPrefab->Initialize(card, {});
    if (SoundManager* const sounds = SoundManager::Instance()) sounds->StopLoopingSoundFX();
    SoundManager::Play(&SoundBank::PackOpening);
    Shake(14);
    co_await engine::Seconds(0.65f);

    auto turn = cardPrefab->TurnOver(card, "anim_cardRevealTrade_");
    co_await turn;
    Shake(CardParent::GetForce(card.entityData->cardRarity));
    co_await engine::Seconds(0.6f);
    RotateLoopAnimation(*cardGroup);
    co_await engine::Until([this] { return !cardPrefab->IsCounting(); });
    SetShown(okButton, true);
    auto tap = WaitForClickCallback();
    co_await tap;
}

void CardTrade::RotateLoopAnimation(engine::SceneObject& card) {
    const auto lean = [&card](float degrees, float seconds) -> engine::Tween& {
        return engine::TurnTo(card, engine::FromEulerAngles({0, 0, degrees}), seconds)->SetEase(engine::Ease::InOutSine);
    };
    // From upright the first lean covers 2 degrees in 1 second; the loop then swings 4 degrees,
    // from 2 to -2, in 2 seconds, so the pace stays the same.
    lean(2, 1).OnComplete({&card, [lean] { lean(-2, 2).SetLoops(engine::Loop::BackAndForth); }});
}

void CardTrade::OnClosed() {
    ParkEntitySelectionView::RefreshIfOpen();
    EventSystem::Dispatch<TutorialEvent::Tutorial>("FinishOpenPackFair");
}

}  // namespace Kelvane::Orvo
