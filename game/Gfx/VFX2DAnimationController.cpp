/*
 * Bursts a picture into pieces around its host and sends them one by one to a destination. Explode
 * sets up all tweens at once, staggered by delays, and each flight ends in OnArrived. If the host
 * goes away earlier, OnDestroyed delivers the callbacks that are still due.
 */
#include "game/Gfx/VFX2DAnimationController.h"

#include <cmath>
#include <numbers>
#include <utility>

#include "engine/animation/Tween.h"
#include "engine/core/Random.h"
#include "engine/scene/DestroyAfter.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"

namespace Kelvane::Orvo {
namespace {

constexpr int PIECES = 7;
constexpr float PIECE_SIZE = 52, LEAST_REACH = 45, REACH = 110;                                       // canvas units
constexpr float EXPLOSION = 0.35f, INTERVAL_BETWEEN_MOVES = 0.1f, MOVE_ITEM_TIME = 0.5f, END = 1.5f;  // seconds

}  // namespace

void VFX2DAnimationController::Explode(const std::shared_ptr<engine::Picture>& picture) {
    engine::Random& random = engine::Random::Shared();
    for (int i = 0; i < PIECES; ++i) {
        engine::SceneObject& piece = engine::SceneObject::Create("piece", &Host());
        piece.Add<engine::RectTransform>().SetSize({PIECE_SIZE, PIECE_SIZE});
        auto& image = piece.Add<engine::Image>();
        image.SetPicture(picture);
        image.SetCatchesTouches(false);
        piece.SetLocalScale(engine::Vector3(0.3f));
        engine::ScaleTo(piece, engine::Vector3(1), EXPLOSION)->SetEase(engine::Ease::OutBack);
        // Each piece keeps to its own seventh of the circle, about 51 degrees. The random part
        // covers at most 0.8 of it if FloatValue() gives 0 to 1, so neighbours never share a
        // direction.
        const float angle = (static_cast<float>(i) + random.FloatValue() * 0.8f) * 2 * std::numbers::pi_v<float> / PIECES;
        const engine::Vector3 way{std::cos(angle), std::sin(angle), 0};
        engine::MoveTo(piece, way * (LEAST_REACH + random.FloatValue() * (REACH - LEAST_REACH)), EXPLOSION)
            ->SetEase(engine::Ease::OutCubic);
        // The destination is converted once, here, so fxDestinationPos must be set before Explode.
        engine::MoveTo(piece, Host().PointToLocal(fxDestinationPos), MOVE_ITEM_TIME)
            ->SetDelay(EXPLOSION + INTERVAL_BETWEEN_MOVES * static_cast<float>(i))
            .SetEase(engine::Ease::InCubic)
            .OnComplete({this, [this, piece = vfxChildren.size()] { OnArrived(piece); }});
        vfxChildren.emplace_back(&piece);
    }
    // The last piece arrives after 0.35 + 6 * 0.1 + 0.5 = 1.45 seconds, and the host goes at 1.85.
    // More pieces or longer intervals need a larger END.
    engine::DestroyAfter(Host(), EXPLOSION + END);
}

void VFX2DAnimationController::OnArrived(size_t piece) {
    vfxChildren[piece]->SetActive(false);
    // The exchange empties the field before the call, so OnDestroyed finds nothing left to tell.
    if (piece == 0) std::exchange(onStartedCallback, {})();
    if (piece + 1 == vfxChildren.size()) std::exchange(onFinishedCallback, {})();
}

// Its screen was hidden: nobody would see the rest.
void VFX2DAnimationController::OnDisabled() { Host().Destroy(); }

void VFX2DAnimationController::CallStartAndEndCallbacks() {
    std::exchange(onStartedCallback, {})();
    std::exchange(onFinishedCallback, {})();
}

}  // namespace Kelvane::Orvo
