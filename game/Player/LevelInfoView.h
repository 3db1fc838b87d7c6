#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <vector>

#include "game/Core/Events/IEventObserver.h"
#include "game/Shop/WalletTypes.h"
#include "game/ViewManager/BaseView.h"

namespace engine {
class Image;
class Label;
class Material;
class Picture;
class Scrollbar;
class Template;
}  // namespace engine

namespace Kelvane::Orvo {

class LevelUnlockedItem;
class LevelUpView;

// A player level with all that it brings: cards, or for prestige levels stamps and fame. Levels that are still to come are grey. As a page
// of its own it begins with the next level; within a level-up screen it shows the one just reached.
class LevelInfoView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    static void AddAppropriateViewBasedOnPlayerLevel();  // prestige levels have a page of their own

    int32_t DisplayedLevel() const { return displayedLevel; }
    void SetDisplayedLevel(int32_t newDisplayedLevel) { displayedLevel = newDisplayedLevel; }  // seen with the next refresh
    void RefreshDisplay();
    void ResetUnlockItems();
    void ShowLevelCompleteOnXPBar();
    void UpdateLevelLockedState();

    void UI_PreviousLevel();
    void UI_NextLevel();
    void UI_InfoButton();  // what the next prestige levels bring
    void UI_EditPlayerName();
    void UI_CloseView();

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // the level
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnStarted() override;

private:
    void OnBackButtonPressedCallBack() override;
    void UpdateViewContent();

    engine::Label *playerNameLabel = nullptr, *xpLabel = nullptr, *totalXPLabel = nullptr, *levelRightLabel = nullptr,
                  *levelCenterLabel = nullptr, *nextLevelUnlockLabel = nullptr, *nextLevelUnlocksNothingLabel = nullptr,
                  *nextLevelReceiveCurrenciesLabel = nullptr, *currencyReceivedAmount = nullptr;
    engine::Scrollbar* xpBar = nullptr;
    engine::Image *headerStar = nullptr, *levelStarRightIcon = nullptr, *levelStarCenterIcon = nullptr, *levelStarRightLockIcon = nullptr,
                  *levelStarCenterLockIcon = nullptr;
    std::shared_ptr<engine::Picture> iconStar, iconVIP;
    std::shared_ptr<engine::Material> desaturateMaterial;
    engine::Button *leftButton = nullptr, *rightButton = nullptr, *buttonEditNickname = nullptr;
    engine::SceneObject *iconEditNickname = nullptr, *centerContent = nullptr, *currenciesReceiveContainer = nullptr,
                        *levelUnlockItemsContainer = nullptr;
    std::shared_ptr<engine::Template> levelUnlockedItem;
    std::vector<std::shared_ptr<engine::Picture>> coasterMarkersSprites;  // by coaster type, from 1 on
    std::map<CurrencyTypeEnum, std::shared_ptr<engine::Picture>> spriteByCurrency;
    float expandedSize = 0, shrunkSize = 0;
    engine::Ref<LevelUpView> levelUpView;  // none: a page of its own

    std::vector<engine::Ref<LevelUnlockedItem>> unlockItems;
    int32_t displayedLevel = 1;
};

}  // namespace Kelvane::Orvo
