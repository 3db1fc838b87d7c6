#pragma once
#include <string>

#include "game/Tutorial/TutorialTables.h"
#include "game/Tutorial/TutorialView.h"
#include "tests/game/CoasterBuilder/CoasterTest.h"

namespace Kelvane::Orvo {

// A new player who does what the lessons ask for, by touches.
class LessonsTest : public CoasterTest {
protected:
    LessonsTest() { seesLessons = seesFirstPack = true; }

    void Begin();                                           // in the park
    void KnowAllBut(int32_t lesson);                        // while the game starts
    void OpenParkWithout(int32_t lesson);                   // the same, who is in the park then, and not new there
    static std::string Shown();                             // what the advisor says, or nothing
    static const TutorialSequenceData* ShownStep();         // of which the text is, or none
    testing::AssertionResult Says(const std::string& key);  // within half a minute. With PICTURES=1 it leaves one

    void Read() { TapElement(View::TutorialView, "nextButton"); }
    void Skip();                                                 // and says so when asked
    void ReturnToPark();                                         // through whatever is open
    void DragCard(const std::string& card, engine::Vector2 to);  // out of the open build menu
    void PlaceAt(Point tile);                                    // what is in the hand
    static Point FindRoom();                                     // for it, near the gate
    void DrawPathTo(const std::string& card);                    // with the open path tool, from the gate
    void LeadHome();                                             // the open track, into the station
    void Pinch();
    void Follow(const TutorialSequenceData& step);  // whatever it asks for

    static void ExpectNothingLocked();

private:
    double begin = 0;
    int pictures = 0;
};

}  // namespace Kelvane::Orvo
