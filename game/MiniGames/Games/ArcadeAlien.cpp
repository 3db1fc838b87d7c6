/*
 * Holds one reusable alien: Launch dresses and places it, Step moves it along a course set by its
 * type, and either Explode or PutAway ends the flight. Two flags of the scene carry its state: an
 * active host means in use, and a visible picture on top of that means flying. An exploding alien
 * is therefore neither a target nor free until its points have faded.
 */
#include "game/MiniGames/Games/ArcadeAlien.h"

#include <cmath>

#include "engine/animation/Tween.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/MiniGames/MiniGamesDatabase.h"
#include "game/ViewManager/ScreenParts.h"

// The numbers of these values index the sprites and colors here, and the spawners and scores of
// the game.
REFLECT_ENUM(Kelvane::Orvo::ArcadeAlien::AlienType, Commun, Rare, Epic, Legendary)
REFLECT(Kelvane::Orvo::ArcadeAlien, alienImage, sprites, scoreColors, explosion, scoreText)

namespace Kelvane::Orvo {

void ArcadeAlien::Launch(AlienType newType, engine::Vector3 start, int32_t newPoints) {
    type = newType;
    points = newPoints;
    const auto kind = static_cast<size_t>(type);
    if (alienImage && kind < sprites.size()) alienImage->SetPicture(sprites[kind]);
    if (scoreText && kind < scoreColors.size()) scoreText->SetColor(scoreColors[kind]);
    SetText(scoreText, "+" + std::to_string(points));
    // Undoes what the last explosion left, since the object is used again.
    SetShown(alienImage, true);
    SetShown(explosion, false);
    SetShown(scoreText, false);
    // A start above the middle heads down, any other heads up.
    const float towardsMiddle = start.y > 0 ? -1.f : 1.f;
    // Normalized, so that all types cover the same way per step. Epic goes from (-1, 0.5) to about
    // (-0.89, 0.45).
    direction = type == AlienType::Epic        ? engine::Normalized(engine::Vector2(-1, towardsMiddle * 0.5f))
                : type == AlienType::Legendary ? engine::Normalized(engine::Vector2(-0.4f, towardsMiddle))
                                               : engine::Vector2(-1, 0);
    Rect()->SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
    Rect()->SetPivot({0.5f, 0.5f});
    Rect()->SetAnchoredPosition({start.x, start.y});
    Host().SetActive(true);
}

void ArcadeAlien::Step(float way) {
    const engine::Vector2 place = Rect()->AnchoredPosition();
    // The slope depends on the place and not on time, so the aliens of a wave follow one another
    // on the same curve.
    if (type == AlienType::Rare)
        direction = engine::Normalized(engine::Vector2(-1, std::sin(place.x * MiniGamesDatabase::GetArcadeGameplayData().sineWidth)));
    Rect()->SetAnchoredPosition(place + direction * way);
}

void ArcadeAlien::Explode() {
    // From here on IsFlying is false, so it can be neither moved nor hit. The host stays active
    // for another 0.75 seconds to show the points.
    SetShown(alienImage, false);
    SetShown(explosion, true);
    SetShown(scoreText, true);
    if (scoreText) engine::PunchScale(scoreText->Host(), engine::Vector3(0.4f), 0.4f, 3);
    StartTask(FadeAway());
}

engine::Task<> ArcadeAlien::FadeAway() {
    co_await engine::Seconds(0.25f);
    SetShown(explosion, false);
    co_await engine::Seconds(0.5f);
    PutAway();
}

void ArcadeAlien::PutAway() { Host().SetActive(false); }
bool ArcadeAlien::IsFlying() const { return Host().IsActive() && alienImage && alienImage->Host().IsActive(); }
bool ArcadeAlien::IsFree() const { return !Host().IsActive(); }

}  // namespace Kelvane::Orvo
