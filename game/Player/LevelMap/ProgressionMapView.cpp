/*
 * Builds the road of levels and moves the window along it. When the view opens, it joins each
 * level's cards, features and rewards into one ProgressionMapLevel for the scroller, and a frame
 * later it centres the player's place. The skip buttons read the current middle and scroll to a
 * new one, so all movement goes through ScrollToMiddle, with places counted in pieces.
 */
#include "game/Player/LevelMap/ProgressionMapView.h"

#include <algorithm>
#include <utility>

#include "engine/ui/Button.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Player/ContentPerLevel.h"
#include "game/Player/PlayerLevel.h"

REFLECT(Kelvane::Orvo::ProgressionMapScroller, prefabTemplate, spacer)
REFLECT(Kelvane::Orvo::ProgressionMapView, levels, fastScrollForwardButton, fastScrollBackwardButton)
REFLECT_BASE(Kelvane::Orvo::ProgressionMapView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ProgressionMapView, UI_ScrollForward, UI_ScrollBackward, UI_CloseButton)

namespace Kelvane::Orvo {

// The window shows so many pieces of the road, whose length is that of all levels.
void ProgressionMapScroller::ScrollToMiddle(float place) {
    const float piece = prefabTemplate->Rect()->GetRect().width, window = scrollRectTransform->GetRect().width / piece;
    const float hidden = static_cast<float>(ElementCount()) - window;
    // The scroll position runs from 0 to 1 over the hidden part. With 100 levels and a window of 5
    // pieces, place 50 gives (50 - 2.5) / 95 = 0.5. Places near an end are clamped, and a road
    // shorter than the window stays at 0.
    ScrollTo(hidden > 0 ? std::clamp((place - window / 2) / hidden, 0.f, 1.f) : 0);
}
// The inverse of ScrollToMiddle: 0.5 * 95 + 2.5 gives 50 again. A change to one formula needs the
// same change in the other.
float ProgressionMapScroller::GetMiddle() const {
    const float piece = prefabTemplate->Rect()->GetRect().width, window = scrollRectTransform->GetRect().width / piece;
    return scrollRect->HorizontalNormalizedPosition() * (static_cast<float>(ElementCount()) - window) + window / 2;
}

void ProgressionMapView::TransitionIn() {
    BaseView::TransitionIn();
    if (!levels) return;
    const ContentPerLevel content = CardDatabase::InitializeContentPerLevel(SystemManager::Instance()->GameDataProvider());
    for (const DisplayedCardsPerLevel& one : content.cards) {
        ProgressionMapLevel level{.level = one.level};
        // A level without features or without a row in the level table is still added, with those
        // parts left at their defaults.
        if (const auto found = content.displayedFeaturesPerLevels.find(one.level); found != content.displayedFeaturesPerLevels.end())
            level.features = found->second;
        if (const auto row = PlayerLevel::PlayerLevelDataPerLevel().find(one.level); row != PlayerLevel::PlayerLevelDataPerLevel().end())
            level.rewards = row->second;
        for (const ProgressionMapCardData& card : one.levelSpecificItems) level.cards.push_back(card.card);
        levels->AddElementToList(std::move(level));
    }
    StartTask(ShowPlayersLevel());
}
engine::Task<> ProgressionMapView::ShowPlayersLevel() {
    co_await engine::NextFrame();  // the window has its size
    levels->ScrollToMiddle(ProgressionMapSet::GetPlayersPlace());
}

void ProgressionMapView::Skip(float pieces) {
    if (levels) levels->ScrollToMiddle(levels->GetMiddle() + pieces);
}
void ProgressionMapView::UI_ScrollForward() { Skip(SKIPPED_LEVELS); }
void ProgressionMapView::UI_ScrollBackward() { Skip(-SKIPPED_LEVELS); }

}  // namespace Kelvane::Orvo
