/*
 * Looks at the objects of a running mini-game and answers with touches on the test host. Play runs
 * once a frame and hands over to one routine for the game's type, which picks a target and taps
 * its middle. The chosen player decides the pauses and how carefully the target is picked. The
 * arcade game differs: the finger stays down between frames and only moves, until the destructor
 * lifts it.
 */
#include "tests/game/MiniGames/MiniGameHand.h"

#include <algorithm>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/host/TestHost.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/MiniGames/Games/ArcadeAlien.h"
#include "game/MiniGames/Games/FortuneTellerCardObject.h"
#include "game/MiniGames/Games/MoleObject.h"
#include "game/MiniGames/Games/SwimmingObject.h"

namespace Kelvane::Orvo {

using engine::SceneObject;
using engine::Vector2;

static Vector2 MiddleOf(const SceneObject& element) { return element.Rect()->WorldRect().Center(); }
// The result serves as an index, so it must stay below count, and count must not be zero.
static int32_t Draw(size_t count) { return engine::Random::Shared().Range(0, static_cast<int32_t>(count)); }

MiniGameHand::~MiniGameHand() {
    if (isHolding) host.Release(finger);
}

void MiniGameHand::Play(const SceneObject& game) {
    // With a script on the host the hand keeps still, or both would touch at once.
    if (player == Absent || host.HasScript()) return;
    switch (type) {
        case MiniGameTypeEnum::WhackAMole:
            return Whack(game);
        case MiniGameTypeEnum::Hammer:
            return Strike(game);
        case MiniGameTypeEnum::Arcade:
            return Shoot(game);
        case MiniGameTypeEnum::FortuneTeller:
            return FindPairs(game);
        // WaterGun has no case of its own and ends up here.
        default:
            return Splash(game);
    }
}

// A true answer already starts the next pause, so asking uses up the turn even if no target is
// found afterwards.
bool MiniGameHand::IsTimeAgain(double pause) {
    const double now = engine::Clock::TimeAsDouble();
    if (now < nextTouch) return false;
    nextTouch = now + pause;
    return true;
}

void MiniGameHand::Whack(const SceneObject& game) {
    if (!IsTimeAgain(player == Good ? 0.35 : 2)) return;
    for (const MoleObject* const hole : game.GetAllBelow<MoleObject>()) {
        // The score effect marks a mole that was hit already. Only the poor player also taps the
        // bad ones.
        const bool isBad = hole->Host().Child("window/mole")->Child(1)->IsActive(), isHit = hole->Host().Child("scoreFX")->IsActive();
        if (hole->IsHoleBusy() && !isHit && (player == Poor || !isBad)) return host.Tap(MiddleOf(hole->Host()));
    }
}

void MiniGameHand::Strike(const SceneObject& game) {
    const float turn = game.Child("dial/arrow")->LocalEulerAngles().z;
    // Angles run around the circle: 355 counts as 5 away from the top, so both sides are within
    // reach.
    if (player == Good ? std::min(turn, 360 - turn) < 9 : IsTimeAgain(2.3)) host.Tap({400, 300});
}

void MiniGameHand::Shoot(const SceneObject& game) {
    if (!isHolding) host.Press(finger = {120, 360});
    isHolding = true;
    const ArcadeAlien* nearest = nullptr;
    // Of the aliens still right of x 260, the leftmost is closest to the finger at x 120.
    for (const ArcadeAlien* const alien : game.GetAllBelow<ArcadeAlien>())
        if (alien->IsFlying() && MiddleOf(alien->Host()).x > 260 && (!nearest || MiddleOf(alien->Host()).x < MiddleOf(nearest->Host()).x))
            nearest = alien;
    if (player == Poor || !nearest) return;  // the poor one stays where it is
    // At most 25 units a call: from 360 to 500 takes six calls.
    finger.y = engine::MoveTowards(finger.y, MiddleOf(nearest->Host()).y, 25);
    host.Move(finger);
}

void MiniGameHand::FindPairs(const SceneObject& game) {
    std::vector<const FortuneTellerCardObject*> faceDown;
    const FortuneTellerCardObject* turned = nullptr;
    for (const FortuneTellerCardObject* const card : game.GetAllBelow<FortuneTellerCardObject>()) {
        const bool showsBack = card->Host().Child("backImage")->IsActive(), showsFace = card->Host().Child("frontImage")->IsActive();
        if (showsBack) faceDown.push_back(card);
        if (showsFace) seen[card] = card->Index();
        if (showsFace) turned = card;
        // A card showing neither side is out of play, and what was remembered about it goes too.
        if (!showsBack && !showsFace) seen.erase(card);
    }
    if (faceDown.empty() || !IsTimeAgain(player == Good ? 0.45 : 1.2)) return;
    const FortuneTellerCardObject* choice = faceDown[static_cast<size_t>(Draw(faceDown.size()))];
    if (player == Good) {
        // An unseen card teaches something new, so it replaces the random choice.
        for (const auto* const card : faceDown)
            if (!seen.contains(card)) choice = card;
        // A known pair beats that. With one card turned, only its partner will do. The contains
        // check comes first because seen[card] would insert an entry for an unknown card while the
        // map is being walked.
        for (const auto* const card : faceDown)
            for (const auto& [other, index] : seen)
                if (other != card && seen.contains(card) && seen[card] == index && (!turned || other == turned)) choice = card;
    }
    host.Tap(MiddleOf(choice->Host()));
}

void MiniGameHand::Splash(const SceneObject& game) {
    if (!IsTimeAgain(player == Good ? 0.4 : 1.5)) return;
    // About one touch in three goes to a random x from 100 to 1099 without looking for a target.
    if (player == Poor && Draw(3) == 0) return host.Tap({static_cast<float>(100 + Draw(1000)), 200});
    for (const SwimmingObject* const target : game.GetAllBelow<SwimmingObject>())
        if (target->IsTappable()) return host.Tap(MiddleOf(target->Host()));
}

}  // namespace Kelvane::Orvo
