/*
 * Shows one player level: its star, the experience towards it and, through LevelContent, what it
 * brings. AddAppropriateViewBasedOnPlayerLevel asks for the page with the next level as its
 * parameter, UpdateView takes that level over, and RefreshDisplay draws everything from
 * displayedLevel and the account. While the page is open, a changed nickname draws it again.
 */
#include "game/Player/LevelInfoView.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/LevelContent.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/PrestigeLevelsInfoPopupView.h"
#include "game/Social/EditPlayerNicknameView.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(LevelInfoView, playerNameLabel, xpLabel, totalXPLabel, levelRightLabel, xpBar, levelStarRightIcon, levelStarRightLockIcon, iconStar,
        iconVIP, buttonEditNickname, infoButton, centerContent)
REFLECT_BASE(LevelInfoView, BaseView)
REFLECT_OPERATIONS(LevelInfoView, UI_InfoButton, UI_EditPlayerName, UI_CloseView)

static bool IsPrestige(int32_t level) { return level >= PlayerLevel::GetFirstLevelAboveMax(); }

void LevelInfoView::AddAppropriateViewBasedOnPlayerLevel() {
    // The next level decides, not the present one: if prestige begins at 51, a player at level 50
    // already gets the prestige page.
    const int32_t next = Account::GetPlayerLevel() + 1;
    ModalPanelsManager::Instance()->RequestImmediateDisplay(
        {.viewID = IsPrestige(next) ? View::LevelViewPrestige : View::LevelView, .viewParameters = next});
}

// ---- The level

void LevelInfoView::UpdateView(const engine::Data& data) {
    // Without a level in the data the one shown before stays. A player at the highest level asks
    // for one too many and sees the highest again. The inner max keeps the upper bound at 1 or
    // more if no levels are known, as clamp needs bounds in order.
    displayedLevel = std::clamp(data.Or<int32_t>(displayedLevel), 1, std::max(1, PlayerLevel::GetTotalLevels()));
    RefreshDisplay();
}

void LevelInfoView::RefreshDisplay() {
    const Account* const account = Account::Instance();
    const PlayerBasicInfo* const player = PlayerBasicInfo::Instance();
    // ShowExperience uses the account without asking again, so it may only be reached past this
    // check.
    if (!account) return;
    const bool isLocked = displayedLevel > account->playerLevel;
    SetText(playerNameLabel, player && player->HasName() ? player->PlayerName() : Localized("level__yours"));
    SetText(levelRightLabel, std::to_string(displayedLevel));
    if (levelStarRightIcon) {
        // The VIP star needs both the status and its picture, otherwise the common star is taken.
        // If that is not set either, the image keeps what it has.
        if (const auto star = account->IsVIP() && iconVIP ? iconVIP : iconStar) levelStarRightIcon->SetPicture(star);
        ButtonUtils::ApplyGrayscaleToChildImages(levelStarRightIcon->Host(), isLocked);
    }
    SetShown(levelStarRightLockIcon, isLocked);
    ShowExperience();
    const bool isWhereLevelsCount = SystemManager::IsPlayingMainPark() || SystemManager::IsPlayingWaterPark();
    SetShown(centerContent, isWhereLevelsCount);  // elsewhere no cards are known
    if (centerContent && isWhereLevelsCount) centerContent->Show(displayedLevel);
    SetShown(infoButton, IsPrestige(displayedLevel));
    SetShown(buttonEditNickname, ViewManager::Instance().IsRegistered(View::EditPlayerNicknameView));
}

// From the level before to this one.
void LevelInfoView::ShowExperience() {
    const Account& account = *Account::Instance();
    // What leads to level 8 is stored under level 7, hence the level before.
    const int32_t need = std::max(0, PlayerLevel::GetXpNeeded(displayedLevel - 1));
    // A level already reached counts as full, the next one shows the player's experience, and
    // those further on show 0. At level 7 with 300 points, and 500 needed, level 8 shows 300/500,
    // level 7 a full bar and level 9 an empty one.
    const int32_t current = account.playerLevel >= displayedLevel       ? need
                            : account.playerLevel == displayedLevel - 1 ? account.PlayerXP()
                                                                        : 0;
    // Negative values are raised to 0 before the cast, which would turn them into huge numbers.
    const auto number = [](int32_t value) {
        return Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, value)));
    };
    SetText(xpLabel, Localized("view__main_hud__tooltip__player_level__xp") + " " + number(current) + "/" + number(need));
    const bool isNext = displayedLevel == account.playerLevel + 1;
    // PlayerXP counts only from the start of the present level, so what the levels before took is
    // added. It is shown for the next level alone.
    const int32_t total = PlayerLevel::GetPreviousXpNeeded(account.playerLevel) + account.PlayerXP();
    SetTextOrHide(totalXPLabel, isNext ? Localized("view__main_hud__tooltip__player_level__xp_total") + " " + number(total) : "");
    // A level that needs nothing has a full bar, which also avoids a division by zero.
    if (xpBar) xpBar->SetFillAmount(need > 0 ? static_cast<float>(current) / static_cast<float>(need) : 1);
}

// ---- Its buttons

void LevelInfoView::UI_InfoButton() {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::PrestigeLevelsInfoPopupView});
}
void LevelInfoView::UI_EditPlayerName() {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::EditPlayerNicknameView});
}

// ---- Its life

void LevelInfoView::TransitionIn() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    BaseView::TransitionIn();
    EventSystem::Register<UIEvent>(this);
}
void LevelInfoView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // Stops listening before the page goes out, so that a new nickname no longer redraws it on its
    // way.
    EventSystem::Unregister<UIEvent>(this);
    BaseView::TransitionOut(std::move(onOutComplete));
}
void LevelInfoView::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // Everything is drawn again, not just the name, and the displayed level stays the same.
    if (gameEvent == UIEvent::PlayerNicknameChanged) RefreshDisplay();
}

}  // namespace Kelvane::Orvo
