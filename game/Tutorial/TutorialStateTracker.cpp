/*
 * Counts the player's reports by kind and keeps the latest value of each. The constructor
 * registers for TutorialEvent, HandleEvent fills the map, and Count and Last look it up without
 * adding entries.
 */
#include "game/Tutorial/TutorialStateTracker.h"

#include "game/Core/Events/EventSystem.h"

namespace Kelvane::Orvo {

TutorialStateTracker::TutorialStateTracker() { EventSystem::Register<TutorialEvent>(this); }

void TutorialStateTracker::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    const auto* const report = gameEvent.Need<TutorialEvent::Tutorial, TutorialReport>(data);
    if (!report) return;
    Reported& known = reports[report->kind];
    ++known.count;
    known.last = report->value;
}

int32_t TutorialStateTracker::Count(TutorialEvent kind) const {
    const auto found = reports.find(kind);
    return found == reports.end() ? 0 : found->second.count;
}
const engine::Data& TutorialStateTracker::Last(TutorialEvent kind) const {
    // Static, because Last returns a reference that must outlive the call even for a kind without
    // reports.
    static const engine::Data NOTHING;
    const auto found = reports.find(kind);
    return found == reports.end() ? NOTHING : found->second.last;
}

}  // namespace Kelvane::Orvo
