/*
 * Shows one card and reports presses on it to whoever set the callback, which decides whether they
 * count. Deal resets the look, Turn flips it either way, and Vanish leaves it shrunk and with its
 * parts hidden until the next Deal.
 */
#include "game/MiniGames/Games/FortuneTellerCardObject.h"

#include "engine/animation/Tween.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::FortuneTellerCardObject, backImage, frontImage, iconImage, highlight)

namespace Kelvane::Orvo {

void FortuneTellerCardObject::Deal(int32_t newIndex, std::shared_ptr<engine::Picture> picture) {
    index = newIndex;
    if (iconImage) iconImage->SetPicture(std::move(picture));
    SetShown(highlight, false);
    SetShown(frontImage, false);
    SetShown(backImage, true);
    // Needed after Vanish or the start of a deal, which both leave the scale at 0.
    Host().SetLocalScale(engine::Vector3(1));
}

engine::Task<> FortuneTellerCardObject::Turn(bool toFace, float seconds) {
    const auto narrow = [this](float share) { Host().SetLocalScale({share, 1, 1}); };
    co_await engine::WaitFor(engine::StartTween(*this, seconds / 2, [narrow](float share) { narrow(1 - share); }));
    // The sides are swapped at zero width, where the change can't be seen. A turn of 0.4 seconds
    // narrows for 0.2 and widens for 0.2.
    SetShown(backImage, !toFace);
    SetShown(frontImage, toFace);
    co_await engine::WaitFor(engine::StartTween(*this, seconds / 2, narrow));
}

engine::Task<> FortuneTellerCardObject::Vanish() {
    SetShown(highlight, true);
    co_await engine::WaitFor(engine::PunchScale(Host(), engine::Vector3(0.15f), 0.5f, 3));
    co_await engine::WaitFor(engine::ScaleTo(Host(), engine::Vector3(0), 0.25f));
    for (engine::SceneObject* const part : {highlight, frontImage, backImage}) SetShown(part, false);
}

}  // namespace Kelvane::Orvo
