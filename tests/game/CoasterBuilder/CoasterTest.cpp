/*
 * Plays the builder's part for the tests: places a coaster, opens its track for editing and shapes
 * the track in two ways. One moves the mouse on the screen and chases a pixel that is worked out
 * again each frame; the other calls the track editor directly in small steps. Both need the
 * builder to be open, so OpenBuilder comes first. LayTrack takes offsets from the station's first
 * point, whereas PullTo and PullUpTo take places and heights in the world.
 */
#include "tests/game/CoasterBuilder/CoasterTest.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/ui/RectTransform.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/CoasterBuilder/Views/CoasterNodeEditorView.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {

using engine::Vector2;
using engine::Vector3;

const std::vector<Vector3> CoasterTest::OVAL{{0, 0, 70}, {-50, 0, 70}, {-50, 0, -40}, {0, 0, -40}, {0, 0, -2}};

// The money comes first, so that it is there when the purchase is confirmed.
void CoasterTest::PlaceCoaster(const std::string& card) {
    Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 10'000'000);
    Build(card);
    Press("confirmButton");
    Pass(1);
}
// A failed ASSERT leaves this helper but not the test that called it, which goes on to its next
// line.
void CoasterTest::OpenBuilder(const std::string& card) {
    PlaceCoaster(card);
    TapElement(View::CoasterCustomizeView, "editTrackButton");
    Pass(1.5);
    ASSERT_TRUE(Builder().IsOpen());
}

CoasterEditor& CoasterTest::Builder() { return *ParkEditor::Instance()->GetCoasterEditor(); }
TrackEditor& CoasterTest::Track() { return *Builder().GetTrackEditor(); }
// Needs at least one placed coaster, since the last entry is taken without asking.
CoasterBrick& CoasterTest::Coaster() { return *Park::Instance()->GetAllBYOCoasters().back()->GetBrick<CoasterBrick>(); }

Vector2 CoasterTest::PixelOf(const Vector3& place) {
    const Vector3 pixel = CameraUtils::MainCamera()->ToScreen(place);
    return {pixel.x, pixel.y};
}
bool CoasterTest::IsAbove(const Vector3& a, const Vector3& b, float tolerance) { return std::hypot(a.x - b.x, a.z - b.z) < tolerance; }

// On and on until `isThere`. Where the screen ends the finger is lifted and takes it once more.
void CoasterTest::Pull(const char* widget, const std::function<Vector2()>& target, const std::function<bool()>& isThere) {
    // At most ten pulls of up to 60 moves each, so a target out of reach ends in a failed
    // expectation and not in an endless loop.
    for (int pulls = 0; pulls < 10 && !isThere(); ++pulls) {
        const engine::SceneObject* const element =
            std::string_view(widget) == ITSELF ? nullptr : FindElement(View::CoasterNodeEditorView, widget);
        ASSERT_TRUE(std::string_view(widget) == ITSELF || (element && element->IsActiveInScene())) << widget;
        const Vector2 node =
            PixelOf(std::string_view(widget) == ITSELF ? Track().Track().Points().back().position : *Track().SelectedPlace());
        Vector2 mouse = element ? element->Rect()->WorldRect().Center() : node;
        // The widget is seldom drawn right on the node. With the widget at x 130 and the node at
        // 100 the grip is 30, and the mouse aims 30 beside the target so that the node itself
        // arrives there.
        const Vector2 grip = mouse - node;
        Host().Press(mouse);
        Frames(20);  // the camera finds its place
        for (int i = 0; i < 60 && !isThere(); ++i) {
            // Asked again each frame, because the same place has another pixel once the camera
            // moves.
            const Vector2 way = target() + grip - mouse;
            // Moves at most 14 pixels: of 140 it covers a tenth, while the last 10 are covered at
            // once. The inner limit of 1 avoids a division by zero on arrival.
            mouse += way * std::min(1.f, 14 / std::max(1.f, glm::length(way)));
            mouse = glm::clamp(mouse, Vector2(8), screen - Vector2(8));
            Host().Move(mouse);
            Frames(1);
            if (!IsOpen(View::CoasterNodeEditorView)) break;
        }
        Host().Release(mouse);
        PlayScript();
        Pass(1);
        if (!Track().SelectedPlace()) return;  // the track is closed
    }
    EXPECT_TRUE(isThere()) << widget;
}
void CoasterTest::PullTo(const Vector3& place, const char* widget) {
    // The end's own height is used for the target, so that only the place on the ground counts.
    const auto end = [] { return Track().Track().Points().back().position; };
    Pull(
        widget,
        [&] {
            return PixelOf({place.x, end().y, place.z});
        },
        [&] { return Track().Track().IsClosed() || IsAbove(end(), place); });
}
void CoasterTest::PullUpTo(float height) {
    Pull(
        "heightWidget",
        [&] {
            return PixelOf({Track().SelectedPlace()->x, height, Track().SelectedPlace()->z});
        },
        [&] { return std::abs(Track().SelectedPlace()->y - height) < 1.5f; });
}

void CoasterTest::LayTrack(const std::vector<Vector3>& corners) {
    // A copy, because the points change while the track is laid.
    const Vector3 station = Track().Track().Points().front().position;
    Track().SelectLastSuperNode();
    for (const Vector3& corner : corners) {
        Track().StartEdition(NodeEditionType::NodePosition);
        // Read once per corner: the 40 steps lead evenly from here to the corner, and the last one
        // lands on it exactly.
        const Vector3 begin = *Track().SelectedPlace();
        for (int i = 1; i <= 40; ++i) Track().CoasterEditorDrag(engine::Lerp(begin, station + corner, static_cast<float>(i) / 40));
        Track().FinishEdition();
    }
}

// The height is added to what the node has. A raise of 60 is made in 40 steps of 1.5, within one
// edition.
void CoasterTest::Raise(int32_t node, float height) {
    ASSERT_TRUE(Track().SelectNode(node)) << node;
    Track().StartEdition(NodeEditionType::NodeHeight);
    for (int i = 0; i < 40; ++i) Track().ChangeTrackHeight(height / 40);
    Track().FinishEdition();
}

}  // namespace Kelvane::Orvo
