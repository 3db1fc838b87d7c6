/*
 * Opens and closes the bubble of fence types, marks the chosen one and keeps count of newly
 * unlocked fences. ToggleFenceMenuVisibility is the centre: it flips the state, then brings
 * bubble, badge, locks, arrow and sound in line with it. A fence is new while its button is
 * unlocked but the account has no note of it. Opening the menu writes that note, so the badge has
 * fewer to count after closing.
 */
#include "game/ParkEditor/FenceMenu.h"

#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/ParkEditor/TerraformFenceButton.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::FenceMenu, bubble, fenceRedBadge, fenceMenuArrowButton, fenceMenuArrowImage)

namespace Kelvane::Orvo {

static engine::PerRun<std::string> lastAnnouncedFences;  // a set of new ones is announced once, whichever menu has it

void FenceMenu::OnCreated() {
    // Matches the initial closed state, whatever the scene was saved with.
    SetShown(bubble, false);
    if (fenceMenuArrowButton) fenceMenuArrowButton->OnClick().Add({this, &FenceMenu::UI_FenceArrowButtonPressed});
}
void FenceMenu::OnStarted() { RefreshFenceRedBadge(); }

std::vector<TerraformFenceButton*> FenceMenu::FindButtons() const {
    // The buttons lie in the bubble, which is hidden while the menu is closed, so inactive ones
    // must be included.
    return bubble ? bubble->GetAllBelow<TerraformFenceButton>(engine::Inactive::Include) : std::vector<TerraformFenceButton*>();
}
void FenceMenu::SetOnPressed(const engine::Callback<TerraformFenceButton&>& callback) {
    for (TerraformFenceButton* const button : FindButtons()) button->SetOnPressed(callback);
}
std::shared_ptr<engine::Picture> FenceMenu::Choose(int32_t fenceButtonID) {
    std::shared_ptr<engine::Picture> picture;
    // The loop does not stop at the match, since the button chosen before has to lose its mark. An
    // unknown id clears them all and gives no picture.
    for (TerraformFenceButton* const button : FindButtons()) {
        const bool isChosen = button->FenceButtonID() == fenceButtonID;
        button->SetChosen(isChosen);
        if (isChosen) picture = button->GetSpriteUsed();
    }
    return picture;
}

// ---- Opening. The water park has one kind of each.

void FenceMenu::OpenFenceMenu() {
    if (isFenceMenuOpened || SystemManager::IsPlayingWaterPark()) return;
    ToggleFenceMenuVisibility();
}
void FenceMenu::CloseFenceMenu() {
    if (isFenceMenuOpened) ToggleFenceMenuVisibility();
}
void FenceMenu::ToggleFenceMenuVisibility() {
    // The water park blocks only opening, so a menu that is already open can still be closed
    // there.
    if (!isFenceMenuOpened && SystemManager::IsPlayingWaterPark()) return;
    // The state changes before the badge is refreshed, because RefreshFenceRedBadge counts nothing
    // for an open menu.
    isFenceMenuOpened = !isFenceMenuOpened;
    SetShown(bubble, isFenceMenuOpened);
    RefreshFenceRedBadge();
    if (isFenceMenuOpened) UpdateFenceLock();
    // A height scale of -1 turns the arrow upside down while the menu is open.
    if (fenceMenuArrowImage) fenceMenuArrowImage->Host().SetLocalScale({1, isFenceMenuOpened ? -1 : 1, 1});
    SoundManager::Play(isFenceMenuOpened ? &SoundBank::PopupOpen : &SoundBank::PopupClose);
}
void FenceMenu::SetMenuButtonVisibility(bool visible) { SetShown(fenceMenuArrowButton, visible && !SystemManager::IsPlayingWaterPark()); }

// ---- New fences

static bool IsNew(const TerraformFenceButton& button) {
    // The lock is read as the button last stored it, which is why UpdateFenceLock refreshes it
    // before asking.
    return button.Host().IsActive() && button.GetFenceID() != FilterEnum::None && !button.IsFenceLocked() &&
           !Account::Instance()->IsFenceUnlocked(button.FenceButtonID());
}

void FenceMenu::RefreshFenceRedBadge() {
    if (!fenceRedBadge) return;
    // Set to zero first, so the early return below leaves no old count on the badge.
    fenceRedBadge->RefreshTextValue(0);
    if (!SystemManager::IsPlayingMainPark() || !Account::HasInstance()) return;
    int32_t count = 0;
    std::string ids, names;
    if (!isFenceMenuOpened)
        for (const TerraformFenceButton* const button : FindButtons())
            if (IsNew(*button)) {
                ++count;
                // The space keeps sets apart: 1 and 12 give "1 12 ", 11 and 2 give "11 2 ", where
                // plain digits would both read 112.
                ids += std::to_string(button->FenceButtonID()) + ' ';
                names += (names.empty() ? "" : ", ") + TerraformFenceButton::NameOf(button->GetFenceID());
            }
    fenceRedBadge->RefreshTextValue(count);
    // The exchange stores the new set and compares the old one with it. After "3 7 " the same set
    // stays silent, while "3 7 9 " is announced. A count of zero skips the exchange, so the last
    // set stays remembered.
    if (count > 0 && std::exchange(*lastAnnouncedFences, ids) != ids)
        GameDialog::Notice("menu__terraform__new_fence_popup_title",
                           Localization::Instance()->GetFormatted("menu__terraform__new_fence_popup_message", names))
            ->Show();
    const auto requirements = RequirementPerFeatureManager::Instance();
    // This does not depend on new fences: from the required level on, each refresh in the main
    // park that gets here raises it.
    if (requirements && Account::GetPlayerLevel() >= requirements->GetFencesUnlockLevel())
        EventSystem::Dispatch<TutorialEvent::Tutorial>("OpenTerraforming");
}

void FenceMenu::UpdateFenceLock() {
    if (!SystemManager::IsPlayingMainPark()) return;
    for (TerraformFenceButton* const button : FindButtons()) {
        button->RefreshLock();
        if (!IsNew(*button)) continue;
        AnalyticsWrapper::SendEvent("fenceAdded",
                                    {{"fenceType", button->GetFenceID()}, {"fenceUnlockPlayerLevel", Account::GetPlayerLevel()}});
        // From this note on IsNew turns the fence down, so fenceAdded is not sent for it again.
        Account::Instance()->AddUnlockedFence(button->FenceButtonID());
    }
}

}  // namespace Kelvane::Orvo
