/*
 * Drives one landmark's marker on the screen: which of its parts are shown, what a press does and
 * where it stands. GetLockState combines the feature switch with the player's level, and both the
 * press and the visibility refresh go by its answer. A press either opens the landmark at once or
 * shows the bubble, whose active flag is the only record of its being open. Visibility is
 * refreshed on opening, on closing, on request and at intervals, while the position follows the
 * camera in each late update.
 */
#include "game/Park/Landmarks/LandmarkIconMarker.h"

#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/FeatureTypes.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/Markers/BubbleRoom.h"
#include "game/HUD/Markers/ParkExpansionIconMarkerManager.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

// The scene data refers to these members and UI operations by name, so a rename here has to be
// carried over there.
REFLECT(LandmarkIconMarker, landmarkType, iconOffset, lockedBubble, iconBubble, landmarkBubble, requiredLevelBubbleContent,
        confirmBubbleContent, requiredLevelText, openSubBubble)
REFLECT_OPERATIONS(LandmarkIconMarker, UI_IconButtonPressed, UI_LockedButtonPressed, UI_LandmarkBubblePressed)

static constexpr double SECONDS_BETWEEN_LOOKS = 30;
static constexpr float HIGHEST_BUBBLE = 0.86f;  // of the screen's height

// ---- Whether it is open to the player

bool LandmarkIconMarker::IsFeatureEnabled() const {
    // Only landmarks with a feature switch are listed; others count as enabled.
    static constexpr std::pair<LandmarkMarkerEnum, FeatureEnum> FEATURES[] = {{LandmarkMarkerEnum::TrainStation, FeatureEnum::TrainStation},
                                                                              {LandmarkMarkerEnum::Billboard, FeatureEnum::Billboard},
                                                                              {LandmarkMarkerEnum::Office, FeatureEnum::Office},
                                                                              {LandmarkMarkerEnum::Mall, FeatureEnum::Mall},
                                                                              {LandmarkMarkerEnum::TradingFair, FeatureEnum::TradingFair},
                                                                              {LandmarkMarkerEnum::Casino, FeatureEnum::Casino},
                                                                              {LandmarkMarkerEnum::Heliport, FeatureEnum::Helipad}};
    for (const auto& [landmark, feature] : FEATURES)
        if (landmark == landmarkType) return FeatureStateManager::Instance().IsFeatureActive(feature);
    return true;
}
LandmarkIconMarker::LockState LandmarkIconMarker::GetLockState() const {
    // Checked before the level, so a landmark that is switched off never tells the player to reach
    // a level for it.
    if (!IsFeatureEnabled()) return LockState::FeatureDeactivated;
    return Account::GetPlayerLevel() < GetUnlockLevel() ? LockState::TooLowLevel : LockState::Ready;
}

// ---- Its bubble

void LandmarkIconMarker::UI_IconButtonPressed() {
    // Other open bubbles, of park expansions and of landmarks, are closed first so that one is
    // open at a time. This marker's own is closed as well, so a press while it is open closes and
    // reopens it.
    ParkExpansionIconMarkerManager::CloseCurrentlyOpenedIconMarker();
    LandmarksIconMarkerManager::Instance()->CloseIconMarkerBubbles();
    OpenLandmarkBubble();
    // The bubble stays closed when the press led straight to the landmark's screen or the feature
    // is off, and then no room is needed.
    if (landmarkBubble && landmarkBubble->IsActive()) StartTask(MakeRoomForBubble(landmarkBubble));
}

void LandmarkIconMarker::OpenLandmarkBubble() {
    const LockState state = GetLockState();
    if (state == LockState::FeatureDeactivated) return FeatureStateManager::DisplayUnavailableFeatureErrorMessage();
    // A landmark that is ready skips the bubble unless openSubBubble is set. One that still needs
    // a level goes on below, where the bubble shows that level.
    if (state == LockState::Ready && !openSubBubble) {
        CloseLandmarkBubble();
        return OpenLandmark();
    }
    // An open bubble is left alone, so the sound and the tutorial event come once per opening.
    if (!landmarkBubble || landmarkBubble->IsActive()) return;
    landmarkBubble->SetActive(true);
    SoundManager::Play(&SoundBank::PopupOpen);
    UpdateBubbleVisibilities();
    EventSystem::Dispatch<TutorialEvent::Tutorial>("Open" + std::string(engine::NameOf(landmarkType)));
}

bool LandmarkIconMarker::CloseLandmarkBubble() {
    // Answers before the sound, so closing all markers is silent for those that were not open.
    if (!landmarkBubble || !landmarkBubble->IsActive()) return false;
    landmarkBubble->SetActive(false);
    SoundManager::Play(&SoundBank::PopupClose);
    UpdateBubbleVisibilities();
    return true;
}

void LandmarkIconMarker::UpdateBubbleVisibilities() {
    // The lock and the icon exclude each other and both give way to an open bubble. At level 3
    // with an unlock level of 5, the closed marker shows the lock; at level 5 it shows the icon.
    // The bubble's two contents depend on readiness alone, so they are right before it opens.
    const bool isReady = GetLockState() == LockState::Ready, isOpen = landmarkBubble && landmarkBubble->IsActive();
    SetShown(lockedBubble, !isReady && !isOpen);
    SetShown(iconBubble, isReady && !isOpen);
    SetShown(requiredLevelBubbleContent, !isReady);
    SetShown(confirmBubbleContent, isReady);
}

// The price must not be negative: the cast to unsigned would turn -1 into a huge amount. Without a
// button or an image on it nothing is coloured.
void LandmarkIconMarker::ShowHeartPrice(engine::SceneObject* button, int32_t hearts) {
    auto* const ground = button ? button->Get<engine::Image>() : nullptr;
    const bool isEnough = Wallet::Instance()->HasEnough(CurrencyTypeEnum::Heart, static_cast<uint64_t>(hearts));
    if (ground) ground->SetColor(engine::Theme::Current().FindColor(isEnough ? "grass" : "off").value_or(engine::Color::WHITE));
}

// ---- Its life

void LandmarkIconMarker::OnStarted() {
    SetText(requiredLevelText, std::to_string(GetUnlockLevel()));
    UpdateBubbleVisibilities();
}

void LandmarkIconMarker::OnUpdate() {
    const double now = engine::Clock::Time();
    // The next time is set only when a look really happens. After a look at 100 seconds the next
    // is due at 130; if the player builds until 145, it comes at 145 rather than at a later
    // multiple of 30.
    if (now < nextTime || SystemManager::IsVisitingFriendPark() || ParkEditor::GetCurrentParkState() != ParkState::RegularMode) return;
    nextTime = now + SECONDS_BETWEEN_LOOKS;
    UpdateBubbleVisibilities();
}

engine::Vector3 LandmarkIconMarker::IconMarkerPosition() const {
    const LandmarksManager* const landmarks = LandmarksManager::Instance();
    // Without a manager the world's origin stands in for the building.
    return (landmarks ? landmarks->GetIconPosition(landmarkType) : engine::Vector3{0, 0, 0}) + iconOffset;
}

// Behind the camera it goes where nobody sees it. An open bubble stays below the bars.
void LandmarkIconMarker::OnLateUpdate() {
    const engine::Camera* const camera = CameraUtils::MainCamera();
    if (!camera) return;
    const engine::Vector3 point = camera->ToScreen(IconMarkerPosition());
    // The position has to be set before the bubble is measured, since the bubble moves with its
    // host. Starting from the projected point each time also keeps the shift below from adding up
    // over frames.
    Host().SetPosition(point.z > 0 ? engine::Vector3{point.x, point.y, 0} : engine::Vector3{-10000, 0, 0});
    if (!landmarkBubble || !landmarkBubble->IsActive()) return;
    // On a screen 1000 high the limit is 860. A bubble whose top is at 900 gives 40, and the whole
    // marker moves down by that much.
    const float hidden = landmarkBubble->Rect()->WorldRect().Max().y - HIGHEST_BUBBLE * engine::Canvas::ScreenSize().y;
    if (hidden > 0) Host().SetPosition({point.x, point.y - hidden, 0});
}

}  // namespace Kelvane::Orvo
