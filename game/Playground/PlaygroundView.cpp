/*
 * Runs a small demo screen: it fills a diary with opening entries, turns the scene's carousel at a
 * set speed, and answers each cheer with a count and a new diary line.
 */
#include "game/Playground/PlaygroundView.h"

#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"

namespace Kelvane::Orvo {

REFLECT(PlaygroundView, answer, cheerButton, speed, diary)
REFLECT_OPERATIONS(PlaygroundView, Cheer, SetSpeed)

void PlaygroundView::OnStarted() {
    carousel = engine::SceneWorld::Get().ActiveScene().Root("Carousel");
    speed->SetRange(0, 30);
    speed->SetValue(6);
    for (const char* entry :
         {"The gate is open.", "A guest smells ice cream.", "Somebody waved at the carousel.", "The carousel waved back.",
          "A pigeon took the front seat.", "The tower is still a tower.", "Three balloons got away.", "One came back."})
        WriteDown(entry);
}

void PlaygroundView::WriteDown(std::string_view entry) { engine::Theme::Current().MakeLabel(diary->Content()->Host(), "entry", entry); }

void PlaygroundView::OnUpdate() {
    // One turn a minute is 360 degrees / 60 seconds = 6 degrees a second, so 5 turns a minute give
    // 30. Without a carousel in the scene nothing turns.
    if (carousel) carousel->Rotate({0, turnsAMinute * 6 * engine::Clock::DeltaTime(), 0});
}

void PlaygroundView::Cheer() {
    ++cheers;
    // The first text has no placeholder, so the count shows from the second cheer on.
    answer->SetText(engine::Format(cheers == 1 ? "The crowd goes wild!" : "The crowd went wild {0} times.", cheers));
    WriteDown(engine::Format("{0}. Somebody cheered.", cheers));
}

void PlaygroundView::SetSpeed(float turns) { turnsAMinute = turns; }

}  // namespace Kelvane::Orvo
