/*
 * Checks how raw contacts become the touches that a game looks at once a frame. Frame() hands one
 * frame's contacts to Input::Take and spells the touches out as a short text. Input keeps fingers
 * and waiting contacts between calls, so the order of the Frame() calls matters within a test, and
 * the destructor resets what is left for the next one.
 */
#include "engine/input/Input.h"

#include <gtest/gtest.h>

#include "engine/core/Clock.h"
#include "engine/core/PerRun.h"

namespace engine {
namespace {

class InputTest : public testing::Test {
protected:
    ~InputTest() override { ResetPerRun(); }

    static InputEvents::Contact Began(int id, float x = 0) { return {id, TouchPhase::Began, {x, 0}}; }
    static InputEvents::Contact Moved(int id, float x) { return {id, TouchPhase::Moved, {x, 0}}; }
    static InputEvents::Contact Ended(int id, float x = 0) { return {id, TouchPhase::Ended, {x, 0}}; }

    // What a frame shows, e.g. "1B 2M5": finger, phase, and the way it moved.
    static std::string Frame(std::vector<InputEvents::Contact> contacts = {}) {
        InputEvents events;
        events.contacts = std::move(contacts);
        Input::Take(events);
        std::string seen;
        for (const Touch& t : Input::Touches()) {
            // The phase is the index into "BMSEC", so the letters must stand in the order of
            // TouchPhase's values.
            seen += (seen.empty() ? "" : " ") + std::to_string(t.id) + "BMSEC"[static_cast<size_t>(t.phase)];
            if (t.movement.x != 0) seen += std::to_string(static_cast<int>(t.movement.x));
        }
        return seen;
    }
};

TEST_F(InputTest, ARestingFingerIsSeenEveryFrameAndItsEndOnce) {
    EXPECT_EQ(Frame({Began(1), Began(2)}), "1B 2B");
    EXPECT_EQ(Frame(), "1S 2S");
    // Two moves in one frame become one, measured from where the finger was in the frame before:
    // from 0 to 7.
    EXPECT_EQ(Frame({Moved(2, 3), Moved(2, 7)}), "1S 2M7");
    EXPECT_EQ(Frame({Ended(1)}), "1E 2S");
    EXPECT_EQ(Frame(), "2S");
}

TEST_F(InputTest, WhatHappensWithinOneFrameIsSeenOneAfterTheOther) {
    // A finger shows one phase a frame and the rest waits. Finger 1 needs five frames here: it
    // begins, moves by 5, ends, begins again, now behind finger 2, and ends.
    EXPECT_EQ(Frame({Began(1), Moved(1, 5), Ended(1, 5), Began(1), Ended(1), Began(2)}), "1B 2B");
    EXPECT_EQ(Frame(), "1M5 2S");
    EXPECT_EQ(Frame(), "1E 2S");
    EXPECT_EQ(Frame(), "2S 1B");
    EXPECT_EQ(Frame(), "2S 1E");
    EXPECT_EQ(Frame(), "2S");
}

// Wild clicking while pictures are slow must not go on by itself.
TEST_F(InputTest, ClicksThatCouldNotBeginInTimeAreForgotten) {
    std::vector<InputEvents::Contact> clicks;
    for (int i = 0; i < 20; ++i) clicks.insert(clicks.end(), {Began(1), Ended(1)});
    EXPECT_EQ(Frame(clicks), "1B");
    int begun = 1;
    for (int i = 0; i < 20; ++i) {
        Clock::Advance(0.2);
        begun += Frame() == "1B";
    }
    // At 0.2 s a frame, just one more of the twenty clicks begins before the waiting ones are
    // dropped.
    EXPECT_EQ(begun, 2);
    EXPECT_EQ(Frame({Began(1)}), "1B") << "the next one counts at once";
}

TEST_F(InputTest, WithoutMultiTouchASecondFingerIsNotSeen) {
    Input::SetMultiTouch(false);
    EXPECT_EQ(Frame({Began(1), Began(2), Moved(2, 9)}), "1B");
    // Finger 2 began while 1 was down and stays unseen to its end. Finger 3 began after 1 had
    // ended, so it counts, one frame later.
    EXPECT_EQ(Frame({Ended(1), Moved(2, 4), Began(3)}), "1E");
    EXPECT_EQ(Frame(), "3B");  // came after the first had left
    EXPECT_EQ(Frame({Ended(2), Ended(3)}), "3E");
    EXPECT_EQ(Frame(), "");

    Input::SetMultiTouch(true);
    EXPECT_EQ(Frame({Began(1), Began(2)}), "1B 2B");
    Input::SetMultiTouch(false);
    EXPECT_EQ(Input::Touches().size(), 1u);
    EXPECT_EQ(Frame({Moved(2, 4)}), "1S");
}

TEST_F(InputTest, AFingerWhoseEndGotLostCanPressAgain) {
    EXPECT_EQ(Frame({Began(1)}), "1B");
    // A second beginning without an end cancels the old touch first; the new press follows a frame
    // later.
    EXPECT_EQ(Frame({Began(1)}), "1C");
    EXPECT_EQ(Frame(), "1B");
}

}  // namespace
}  // namespace engine
