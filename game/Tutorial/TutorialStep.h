#pragma once
#include <initializer_list>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "game/Core/Device/TouchHold.h"
#include "game/Core/Maths/Point.h"
#include "game/Tutorial/TutorialActions.h"
#include "game/Tutorial/TutorialStateTracker.h"
#include "game/Tutorial/TutorialTables.h"

namespace Kelvane::Orvo {

class TutorialView;
struct TutorialPage;

// A step of a lesson while it runs: it waits until its part of the screen is free, turns its pages and lets its action work. All that it
// changes in the game for that is undone when it ends, however it ends. The tutorial manager holds it and lets it go;
// its tasks end with it.
class TutorialStep final : public engine::Object {
public:
    explicit TutorialStep(std::shared_ptr<const TutorialSequenceData> row);
    void Begin(TutorialView& view);  // the tutorial's screen, which shows it
    void Dispose();                  // undoes what it changed, the latest first

    const TutorialSequenceData& Row() const { return *row; }
    const TutorialStateTracker& Done() const { return *done; }  // what the player has done since it began
    TutorialView& Screen() const { return *view; }

    // ---- Its end. Nothing happens once it is over.
    void Next();    // the page was read, or the point of interest touched: the next page, or the end
    void Finish();  // the player has done it
    // Asks whether the player means it, the first time. Then the whole lesson is over, or only this step where its action wants that.
    void Skip();
    bool IsSkipAsked() const { return isSkipAsked; }
    bool IsDone() const { return isDone; }  // read or done to its end, not interrupted
    void LetGo() { touches.reset(); }       // of the touches that its page keeps
    void LeaveFree();                       // the player does something else first: from now on it only points at what it asks for

    // ---- For its action. It holds until the end of the step.
    void AllowGestures(std::vector<Gesture> gestures);  // only these, while its page is on the screen
    // Only these buttons of an open view, by their names; the others are grey. The view itself goes on as it always does.
    void AllowButtons(int32_t viewID, std::initializer_list<std::string_view> buttons);
    void OfferOnly(const std::string& card);  // in the open build menu. A hand shows how it is dragged into the park
    void KeepPathMenuOpen();
    void MarkTiles(const std::vector<Point>& tiles);
    void MarkPlace(const engine::Vector3& place);  // by a light above it, also on the map between the parks
    void AtEnd(engine::Callback<> undo);           // for all else

private:
    engine::Task<> Run();
    void Act();
    engine::Task<bool> WaitUntilSeen();  // false when that will never be
    bool CanBeSeen() const;              // its points of interest are in reach; without any, nothing covers the park
    bool IsScreenClosed() const;         // that it is about
    TutorialPage MakePage() const;
    void ListenToPoints();  // a touch on them is "next"
    bool IsTappedAway(double shownSince) const;
    engine::Task<> LeaveTimeToRead() const;
    void AnswerSkip(bool isMeant);

    const std::shared_ptr<const TutorialSequenceData> row;
    const TutorialAction action;
    std::shared_ptr<TutorialStateTracker> done;
    engine::Ref<TutorialView> view;
    std::vector<engine::Callback<>> undoing;
    engine::TaskHandle running, acting, reading;
    std::optional<TouchHold> touches;  // while its page is on the screen and wants something done with them
    std::optional<std::vector<Gesture>> allowed;
    size_t page = 0;
    bool isLeftFree = false, isSkipAsked = false, isAsking = false, isOver = false, isDone = false;
};

}  // namespace Kelvane::Orvo
