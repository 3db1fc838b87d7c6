/*
 * Opens and closes a small panel for the sender of a pressed chat line. The stored player id is
 * also its state: empty means closed, so a second press for the same sender closes it, while a
 * press for another sender moves it there.
 */
#include "game/Corporations/Chat/ChatPlayerInteractionPanel.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Corporations/Views/CorpMemberCardView.h"
#include "game/Social/Friends/VisitPark.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(ChatPlayerInteractionPanel, interactionPanel, viewProfileButton, visitButton)
REFLECT_OPERATIONS(ChatPlayerInteractionPanel, UI_ViewProfile, UI_VisitFriend)

void ChatPlayerInteractionPanel::Toggle(const std::string& senderID, const engine::Vector3& position) {
    if (playerID == senderID) return Hide();
    playerID = senderID;
    SetShown(visitButton, VisitPark::CanVisitFriendPark());
    SetShown(interactionPanel, true);
    if (interactionPanel) interactionPanel->SetPosition(position);
    SoundManager::Play(&SoundBank::PopupOpen);
}

void ChatPlayerInteractionPanel::Hide() {
    // The exchange empties the id, so a second call in a row returns here and plays no sound.
    if (std::exchange(playerID, {}).empty()) return;
    SetShown(interactionPanel, false);
    SoundManager::Play(&SoundBank::PopupClose);
}

void ChatPlayerInteractionPanel::UI_ViewProfile() {
    // Copied first, because Hide empties playerID.
    const std::string id = playerID;
    Hide();
    if (!id.empty()) CorpMemberCardView::Show(id);
}

void ChatPlayerInteractionPanel::UI_VisitFriend() {
    if (!playerID.empty()) VisitPark::VisitPlayerPark(playerID);
}

}  // namespace Kelvane::Orvo
