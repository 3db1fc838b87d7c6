#include "game/Tutorial/TutorialManager.h"

#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::SceneLoading, 1, [](SystemManager&) {
    if (!TutorialManager::HasInstance()) TutorialManager::Create();
});

TutorialManager::TutorialManager() { EventSystem::Register<TutorialEvent>(this); }

// The lessons decide when a new building gets its buttons. Until there are any: at once.
void TutorialManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == TutorialEvent::BuildingEntityCreated) EventSystem::Dispatch<GameStateEvent::OpenParkEntityEditorHUDView>();
}

bool TutorialManager::IsSequenceCompleted(int32_t) {
    NOT_BUILT_YET("tutorial sequences: all count as completed");
    return true;
}
bool TutorialManager::IsSequence1Completed() { return IsSequenceCompleted(1); }

// Until there are lessons: who has no more than the coasters that everybody has gets the cards of the first one.
static const bool firstCards = ParkStartUp::Add(ParkStage::Entered, 90, [](ParkManager&) {
    const CardInventory* const inventory = CardInventory::Instance();
    if (!SystemManager::IsPlayingPlayerMainPark() || !inventory) return;
    const bool isNewPlayer =
        std::ranges::all_of(inventory->Cards(), [](const auto& card) { return card->entityData->cardType == CardTypeEnum::BYO; });
    if (isNewPlayer) EventSystem::Dispatch<TutorialRewardEvent::FirstPack>();
});

bool TutorialManager::IsInSequence() {
    NOT_BUILT_YET("tutorial sequences: none runs");
    return false;
}
bool TutorialManager::IsInStep() {
    NOT_BUILT_YET("tutorial steps: none is current");
    return false;
}

void TutorialManager::Load() { NOT_BUILT_YET(""); }
void TutorialManager::Dispose() { NOT_BUILT_YET(""); }
bool TutorialManager::IsStepFinished(int32_t, int32_t) {
    NOT_BUILT_YET("");
    return false;
}
bool TutorialManager::IsWaitingFor(std::string_view) {
    NOT_BUILT_YET("");
    return false;
}
bool TutorialManager::IsTutorialAllowingEntitySelection(const ParkEntity&) {
    NOT_BUILT_YET("");
    return false;
}
bool TutorialManager::IsInColorTutorialSequence() {
    NOT_BUILT_YET("");
    return false;
}
void TutorialManager::FinishStepWaitingFor(std::string_view) { NOT_BUILT_YET(""); }
void TutorialManager::CompleteSequences(const std::vector<int32_t>&) { NOT_BUILT_YET(""); }
void TutorialManager::CompleteSequencesOf(std::initializer_list<std::string_view>) { NOT_BUILT_YET(""); }
void TutorialManager::ArrangeHUD() { NOT_BUILT_YET(""); }
void TutorialManager::FinishStep(bool) { NOT_BUILT_YET(""); }
void TutorialManager::StopCurrentSequence() { NOT_BUILT_YET(""); }
void TutorialManager::StopAskingBeforeSkipping() { NOT_BUILT_YET(""); }
void TutorialManager::OnTrigger(const std::string&) { NOT_BUILT_YET(""); }
void TutorialManager::OnGameEvent(const Event&) { NOT_BUILT_YET(""); }
engine::Task<> TutorialManager::WatchTriggers() {
    NOT_BUILT_YET("");
    co_return;
}
TutorialManager::Step TutorialManager::Choose(std::string_view) const {
    NOT_BUILT_YET("");
    return {};
}
TutorialManager::Step TutorialManager::ChooseWithoutTrigger() const {
    NOT_BUILT_YET("");
    return {};
}
bool TutorialManager::CanStart(const TutorialSequenceData&) const {
    NOT_BUILT_YET("");
    return false;
}
bool TutorialManager::IsNeeded(std::string_view) const {
    NOT_BUILT_YET("");
    return false;
}
bool TutorialManager::IsBuiltAlready(int32_t) const {
    NOT_BUILT_YET("");
    return false;
}
bool TutorialManager::IsScreenFree() {
    NOT_BUILT_YET("");
    return false;
}
void TutorialManager::Begin(Step) { NOT_BUILT_YET(""); }
engine::Task<> TutorialManager::BeginWhenFree() {
    NOT_BUILT_YET("");
    co_return;
}
void TutorialManager::Run(Step) { NOT_BUILT_YET(""); }
void TutorialManager::SkipRest(const TutorialSequenceData&) { NOT_BUILT_YET(""); }
void TutorialManager::End(const TutorialSequenceData&, bool) { NOT_BUILT_YET(""); }
void TutorialManager::Raise(const std::string&) { NOT_BUILT_YET(""); }
void TutorialManager::Report(const TutorialSequenceData&, Status) { NOT_BUILT_YET(""); }
void TutorialManager::WriteRecord() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
