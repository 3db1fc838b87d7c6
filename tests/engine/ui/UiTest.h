/*
 * Gives interface tests a painter that records what it is told to paint, and a fixture that builds
 * elements under one canvas and moves time by hand. Element and MakeWidget set up the objects;
 * Press, Move, Release, Tap and Drag turn a gesture into contacts, and these go through Frame,
 * which runs input, events, components and layout in a fixed order. The world and the canvas live
 * for one test, and the destructor clears the engine's shared state for the next.
 */
#pragma once
#include <gtest/gtest.h>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Object.h"
#include "engine/core/PerRun.h"
#include "engine/input/Input.h"
#include "engine/render/Painter.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/UiEvents.h"

namespace engine {

// Notes what is painted: the box and the colour of each call, and the clip it lies under.
class RecordingPainter final : public Painter {
public:
    struct Call {
        Rect box;
        uint32_t color;
        std::optional<Rect> clip;
    };
    std::vector<Call> calls;

    void PushClip(const Rect& pixels) override { clips.push_back(pixels); }
    void PopClip() override { clips.pop_back(); }
    void Quads(const std::vector<PaintVertex>& corners, const Picture*, const Material*) override { Note(corners); }
    void Triangles(const std::vector<PaintVertex>& corners, const Picture*, const Material*) override { Note(corners); }

private:
    // Reduces a call to the bounding box of its corners: (30, 20), (10, 50) and (10, 20) give a
    // box from (10, 20) to (30, 50), whatever their order. A call without corners leaves no entry,
    // and the colour is that of the first corner alone.
    void Note(const std::vector<PaintVertex>& corners) {
        if (corners.empty()) return;
        Vector2 min = corners[0].position, max = min;
        for (const PaintVertex& c : corners) {
            min = glm::min(min, c.position);
            max = glm::max(max, c.position);
        }
        // Only the innermost clip is noted, as it was pushed, without cutting it by the clips
        // around it.
        calls.push_back({Rect::FromCorners(min, max), corners[0].color, clips.empty() ? std::nullopt : std::optional(clips.back())});
    }
    std::vector<Rect> clips;
};

// A canvas on a screen of 1280 x 720 pixels, and frames that run the interface's steps. It is an Object, so that callbacks may name
// it as their owner. An error line fails the test.
class UiTest : public testing::Test, public Object {
protected:
    UiTest() {
        // Set before the folders and the canvas, so that an error line from either already counts.
        SetLogSink([](LogLevel level, std::string_view line) {
            if (level == LogLevel::Error) ADD_FAILURE() << line;
        });
        Assets::SetFolders({ORVO_FONTS});
        canvas = &Element("ViewCanvas", nullptr).Add<Canvas>();
    }
    ~UiTest() override {
        // The sink goes last, so that an error line during the teardown still fails the test. From
        // here on canvas points to nothing.
        world.reset();
        FreeRetired();
        ResetPerRun();
        SetLogSink({});
    }

    SceneObject& Element(std::string_view name, SceneObject* parent) {
        SceneObject& object = SceneObject::Create(name, parent);
        object.Add<RectTransform>();
        return object;
    }
    // An element by its place on the screen, from the lower left.
    SceneObject& Element(std::string_view name, const Rect& place, SceneObject* parent = nullptr) {
        SceneObject& object = Element(name, parent ? parent : &canvas->Host());
        // With anchors and pivot in the lower left corner the position is that corner: a place
        // with Min (100, 50) and size (200, 40) covers (100, 50) to (300, 90) on the canvas.
        object.Rect()->SetAnchors({0, 0}, {0, 0});
        object.Rect()->SetPivot({0, 0});
        object.Rect()->SetSize(place.Size());
        object.SetPosition({place.Min(), 0});
        return object;
    }
    template <class T>
    T& MakeWidget(std::string_view name, const Rect& place, SceneObject* parent = nullptr) {
        SceneObject& object = Element(name, place, parent);
        object.Add<Image>();
        return object.Add<T>();
    }

    void Frame(std::vector<InputEvents::Contact> contacts = {}) {
        InputEvents events;
        events.contacts = std::move(contacts);
        Frame(events);
    }
    // One step of a thirtieth of a second. Events come before the components' updates, so these
    // see what a tap's callback has changed, and layout comes after both, so a test reads places
    // that take in the whole frame. Doomed objects are removed and freed at the very end, when
    // none of the steps uses them.
    void Frame(const InputEvents& events) {
        Clock::Advance(1.0 / 30);
        Input::Take(events);
        UiEvents::Update();
        world->StartComponents();
        world->UpdateComponents();
        world->LateUpdateComponents();
        Layout::Update();
        world->RemoveDoomed();
        FreeRetired();
    }
    void Press(Vector2 at, int finger = 0) { Frame({{finger, TouchPhase::Began, at}}); }
    void Move(Vector2 to, int finger = 0) { Frame({{finger, TouchPhase::Moved, to}}); }
    void Release(Vector2 at, int finger = 0) { Frame({{finger, TouchPhase::Ended, at}}); }
    void Tap(Vector2 at) {
        Press(at);
        Release(at);
    }
    // Takes steps + 2 frames. From (0, 0) to (100, 0) in 5 steps the finger moves to 20, 40, 60,
    // 80 and 100 and is lifted there; with 0 steps it is pressed at one end and lifted at the
    // other.
    void Drag(Vector2 from, Vector2 to, int steps = 5) {
        Press(from);
        for (int i = 1; i <= steps; ++i) Move(from + (to - from) * (static_cast<float>(i) / static_cast<float>(steps)));
        Release(to);
    }

    std::unique_ptr<SceneWorld> world = std::make_unique<SceneWorld>();
    Canvas* canvas;
};

}  // namespace engine
