#include "game/Tutorial/TutorialStep.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Tutorial/TutorialView.h"

namespace Kelvane::Orvo {

TutorialStep::TutorialStep(std::shared_ptr<const TutorialSequenceData> row) : row(std::move(row)) {}
void TutorialStep::Begin(TutorialView&) { NOT_BUILT_YET(""); }
void TutorialStep::Dispose() { NOT_BUILT_YET(""); }
bool TutorialStep::NeedsPlayer() const {
    NOT_BUILT_YET("");
    return false;
}
void TutorialStep::Next() { NOT_BUILT_YET(""); }
void TutorialStep::Finish() { NOT_BUILT_YET(""); }
void TutorialStep::Skip() { NOT_BUILT_YET(""); }
void TutorialStep::AllowGestures(std::initializer_list<Gesture>) { NOT_BUILT_YET(""); }
void TutorialStep::AllowAllGestures() { NOT_BUILT_YET(""); }
void TutorialStep::AllowButtons(int32_t, std::initializer_list<std::string_view>) { NOT_BUILT_YET(""); }
void TutorialStep::OfferOnly(const std::string&) { NOT_BUILT_YET(""); }
void TutorialStep::KeepPathMenuOpen() { NOT_BUILT_YET(""); }
void TutorialStep::MarkTiles(const std::vector<Point>&) { NOT_BUILT_YET(""); }
void TutorialStep::MarkPlace(const engine::Vector3&) { NOT_BUILT_YET(""); }
void TutorialStep::AtEnd(engine::Callback<>) { NOT_BUILT_YET(""); }
engine::Task<> TutorialStep::Run() {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<bool> TutorialStep::WaitUntilSeen() {
    NOT_BUILT_YET("");
    co_return false;
}
bool TutorialStep::CanBeSeen() const {
    NOT_BUILT_YET("");
    return false;
}
TutorialPage TutorialStep::MakePage() const {
    NOT_BUILT_YET("");
    return {};
}
void TutorialStep::ListenToPoints() { NOT_BUILT_YET(""); }
const TutorialAction* TutorialStep::FindAction(std::string&) const {
    NOT_BUILT_YET("");
    return nullptr;
}
void TutorialStep::AnswerSkip(bool) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
