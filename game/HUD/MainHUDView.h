#pragma once
#include <cstdint>

#include "engine/core/Vectors.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/HUD/MainHUDViewTypes.h"
#include "game/HUD/MainHudTopUIBars.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class BadgeCounter;
class EntryAnim;
class MainHudBottomIcons;
class MainHudCenterIcons;
struct MainHUDCurrencyCelebrationData;
enum class GameStateEvent : int32_t;
enum class ShopCategoryEnum : int32_t;
enum class TutorialRequest : int32_t;
enum class UIEvent : int32_t;

// The screen over every open park and over the hub. A command tells how much of it is to be seen; open screens leave less of that, as their
// rows say. It stays alive while it is closed.
class MainHUDView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    using UpdateViewCommand = Kelvane::Orvo::UpdateViewCommand;

    static engine::Found<MainHUDView> Instance();  // none before it was opened for the first time
    static void OpenMainHUDView(UpdateViewCommand viewCommand = UpdateViewCommand::None);
    static void UpdateMainHUDView(UpdateViewCommand viewCommand);
    static void ClearScreen();                   // closes all that covers the park
    static void OpenBuildMenu(bool keepFilter);  // `keepFilter`: for upgrades, if it was chosen

    // ---- The counts on its buttons are found anew within a second.
    static void RefreshEntityRedBadge();  // how many new cards the build menu has
    static void RefreshExpertRedBadge();
    static void RefreshCorpChallengeRedBadge();
    static bool HasAvailableParkExpertsAd();

    // ---- Money. Currencies without a counter are passed over.
    bool HasCounter(CurrencyTypeEnum currency) const { return topUIBars->BarOf(currency) != nullptr; }
    // Lets a payment fly to its counter and the counter count up to what the wallet holds. Who counts a payment so pays it without the
    // wallet's event, on which the counter would count at once; and holds no CeremonyLock any more.
    void StartCurrencyCelebration(const MainHUDCurrencyCelebrationData& data);
    void StartRefreshLerpCurrencyOfType(CurrencyTypeEnum currencyType, uint64_t lastCurrency, uint64_t newCurrency, CountWait wait);
    // For those who let a reward fly themselves: where to, and what is to be called when its first piece arrives.
    void PlayCurrencyVFX(CurrencyTypeEnum currency, const engine::Vector3& celebrationOrigin);
    engine::Vector3 GetCurrencyHUDPos(CurrencyTypeEnum currency) const;  // of fame that of the coins while it has no counter
    engine::Vector3 GetXpHUDPos() const { return topUIBars->GetPlayerLevelDestinationPositionVFX(); }
    void OnCurrency2DVFXStarted(CurrencyTypeEnum currency);

    // ---- What its bars show of the guests, in percent but for the last
    int32_t GetPreviousPeepFun() const { return topUIBars->PreviousPeepFun(); }
    int32_t GetPreviousPeepHygiene() const { return topUIBars->PreviousPeepHygiene(); }
    int32_t GetPreviousPeepFood() const { return topUIBars->PreviousPeepFood(); }
    int32_t GetCurrentPeepSatisfactionValue() const { return topUIBars->GetCurrentPeepSatisfactionValue(); }
    int32_t GetCurrentPeepAmountValue() const { return topUIBars->GetCurrentPeepAmountValue(); }

    // ---- Its parts
    void SetMainHUDViewType(UpdateViewCommand command, bool forcePeepCountValue);
    void RefreshView(bool forceFinalValues);
    void SetHUDElementsInteractable(HUDElementFlag mask, bool interactable);

    void UI_OpenShop(ShopCategoryEnum category);

    using BaseView::TransitionIn;
    bool TransitionIn(const engine::Data& data) override;
    // An UpdateViewCommand, or UpdateViewCommandData with a payment; anything else refreshes the values.
    void UpdateView(const engine::Data& data) override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnUpdate() override;

private:
    void OnBackButtonPressedCallBack() override;
    void OpenInPark();
    void ApplyLayout(UpdateViewCommand command);
    void ShowParkHubElements();
    void ApplyLevelRequirements();
    void SetHUDElementsHidden(HUDElementFlag& reason, HUDElementFlag mask, bool hidden);
    void HandleGameState(GameStateEvent gameEvent);
    void HandleUIEvent(UIEvent gameEvent);
    void HandleTutorialRequest(TutorialRequest request, const engine::Data& data);
    void RefreshOpenPark();  // once a second
    void ComputeRedBadges();

    engine::SceneObject* iconButtons = nullptr;
    MainHudTopUIBars* topUIBars = nullptr;
    MainHudCenterIcons* centerIcons = nullptr;
    MainHudBottomIcons* bottomIcons = nullptr;
    BadgeCounter *buildMenuRedBadge = nullptr, *parkExpertRedBadge = nullptr, *corpChallengeRewardsRedBadge = nullptr;
    EntryAnim* entryAnim = nullptr;
    HUDElementFlag hiddenByLessons = HUDElementFlag::None, hiddenByLevel = HUDElementFlag::None;

    UpdateViewCommand lastCommand = UpdateViewCommand::ChangeToEmptyView;
    bool isInPark = false, isParkEdited = false;
    bool isEntityBadgeOld = true, isExpertBadgeOld = true, isCorpChallengeBadgeOld = true;
    float nextTime = 0;
};

VIEW_ID(MainHUDView)

}  // namespace Kelvane::Orvo
