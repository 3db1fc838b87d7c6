/*
 * Adapts the common landmark marker to the heliport. The base class updates its bubble first, and
 * then the usual bubble is exchanged for a progress bubble during a flight, or its picture is
 * chosen by whether cards are waiting. State and remaining time are read from Heliport on each
 * call, so the marker keeps no copy of them.
 */
#include "game/Park/Landmarks/HeliportIconMarker.h"

#include "engine/render/Picture.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Park/Landmarks/Heliport.h"
#include "game/Park/Landmarks/HeliportView.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(HeliportIconMarker, iconImage, inProgressImage, inProgressBubble, heartSprite, readySprite)
REFLECT_BASE(HeliportIconMarker, LandmarkIconMarker)

static Heliport& GetHeliport() { return LandmarksManager::Instance()->GetHeliport(); }

int32_t HeliportIconMarker::GetUnlockLevel() const { return LandmarkDatabase::GetHeliportData().unlockLevel; }
void HeliportIconMarker::OpenLandmark() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    EventSystem::Dispatch<GameStateEvent::HeliportLandmarkState>();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::HeliportView});
}

void HeliportIconMarker::UpdateBubbleVisibilities() {
    LandmarkIconMarker::UpdateBubbleVisibilities();
    const HeliportViewState state = GetHeliport().CurrentState();
    // The progress bubble only takes the place of an icon bubble that is active after the base
    // call. If that one is hidden, both stay hidden.
    const bool isFlying = state == HeliportViewState::InProgress && iconBubble && iconBubble->IsActive();
    if (isFlying) iconBubble->SetActive(false);
    SetShown(inProgressBubble, isFlying);
    if (iconImage) iconImage->SetPicture(state == HeliportViewState::ReadyToClaim ? readySprite : heartSprite);
}

// The ring empties until the helicopter is back.
void HeliportIconMarker::OnUpdate() {
    LandmarkIconMarker::OnUpdate();
    const auto left = inProgressImage ? GetHeliport().GetHelicopterEndsIn() : std::nullopt;
    const int32_t minutes = LandmarkDatabase::GetHeliportCardFetchTime();
    // With 30 of 120 minutes left the ring is filled to 0.25. A fetch time of zero is skipped to
    // avoid dividing by it, and without a flight the ring keeps its last fill.
    if (left && minutes > 0) inProgressImage->SetFillAmount(static_cast<float>(left->TotalMinutes() / minutes));
}

}  // namespace Kelvane::Orvo
