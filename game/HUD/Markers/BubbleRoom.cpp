/*
 * Measures how far an opened bubble sticks out of the free part of the screen, sends the camera
 * the matching distance over the ground, then keeps the shop's offers hidden until the bubble is
 * gone. It is a coroutine, so its first and last steps wait across frames.
 */
#include "game/HUD/Markers/BubbleRoom.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Time/AtEnd.h"
#include "game/HUD/MainHUDView.h"
#include "game/Shop/ShopPromo.h"

namespace Kelvane::Orvo {

// What buttons and counters cover, and what lies between bubble and sheet, in heights of the screen
static constexpr float BESIDE = 0.19f, ABOVE = 0.16f, BELOW = 0.22f, MARGIN = 0.03f;
static constexpr float MARKER_HEIGHT = 30;  // above the ground, about

// Starts after the tap, whose end stops the camera.
engine::Task<> MakeRoomForBubble(engine::Ref<engine::SceneObject> bubble, engine::Ref<engine::SceneObject> sheet) {
    co_await engine::NextFrame();
    ParkCamera* const camera = CameraUtils::GetParkCamera();
    // Tested only after the wait, since the bubble may have gone during that frame.
    if (!camera || !bubble) co_return;
    const engine::Rect place = bubble->Rect()->WorldRect();
    const engine::Vector2 screen = engine::Canvas::ScreenSize();
    const auto wayBetween = [&](float begin, float length, float from, float to) {
        return std::max(0.f, from * screen.y - begin) - std::max(0.f, begin + length - to);
    };
    const float end = sheet ? sheet->Rect()->WorldRect().x - MARGIN * screen.y : screen.x - BESIDE * screen.y;
    // The shift the bubble needs on each axis, 0 where it fits. On a screen of 2000 by 1000
    // without a sheet, x is free from 190 to 1810: a bubble at 1700, 200 wide, ends at 1900, so
    // way.x is -90.
    const engine::Vector2 way{wayBetween(place.x, place.width, BESIDE, end),
                              wayBetween(place.y, place.height, BELOW, screen.y - ABOVE * screen.y)};
    if (way != engine::Vector2(0)) {
        const engine::Vector2 foot{place.x + place.width / 2, place.y};
        // The camera moves against the bubble: for a shift to the left, it goes to the right.
        const engine::Vector3 destination = CameraUtils::ScreenToGround(screen / 2.f) + CameraUtils::ScreenToGround(foot, MARKER_HEIGHT) -
                                            CameraUtils::ScreenToGround(foot + way, MARKER_HEIGHT);
        camera->SetDestinationPosition({destination.x, destination.z});
    }
    ShopPromo* const offers =
        MainHUDView::Instance() ? MainHUDView::Instance()->Host().GetBelow<ShopPromo>(engine::Inactive::Include) : nullptr;
    if (!offers) co_return;
    offers->SetForcedHidden(true);
    const AtEnd closed({offers, [offers] { offers->SetForcedHidden(false); }});
    // A destroyed bubble ends the wait just as a hidden one does.
    co_await engine::Until([&bubble] { return !bubble || !bubble->IsActiveInScene(); });
}

}  // namespace Kelvane::Orvo
