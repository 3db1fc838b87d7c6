#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Vectors.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Gfx/CeremonyLock.h"
#include "game/HUD/MainHUDViewTypes.h"
#include "game/HUD/MainHudTopUIBars.h"
#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

class BadgeCounter;
class CardPack;
class EntryAnim;
class MainHudBottomIcons;
class MainHudCenterIcons;
struct MainHUDCurrencyCelebrationData;
struct WalletTransactionEventData;
enum class HUDElementFlag : uint32_t;
enum class ShopCategoryEnum : int32_t;

// The screen over every open park and over the hub. Other screens tell it by a command how much of it they leave to be seen. It stays alive
// while it is closed.
class MainHUDView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    using UpdateViewCommand = Kelvane::Orvo::UpdateViewCommand;

    static MainHUDView* Instance();  // none before it was opened for the first time
    static void OpenMainHUDView(UpdateViewCommand viewCommand = UpdateViewCommand::None);
    static void UpdateMainHUDView(UpdateViewCommand viewCommand);
    static void ClearScreen();                   // closes all that covers the park
    static void OpenBuildMenu(bool keepFilter);  // `keepFilter`: for upgrades, if it was chosen
    static bool IsEntryAnimationOver();          // of the park that is open

    // ---- Packs that are still to be shown. They wait in CardCeremonies, which also knows whose turn it is.
    static void EnqueueCeremony(std::shared_ptr<CardPack> pack, bool isFromWebStore);
    static bool HasQueuedCeremonies();
    static void ClearQueuedCeremonies();
    static engine::Task<> DisplayPendingCeremonies();                    // ends when all have been shown
    static bool TriggerOpenPackCeremonyLock();                           // one is shown or about to be
    static bool IsCeremonyLocked() { return CeremonyLock::IsLocked(); }  // the counters stand still

    // ---- The counts on its buttons are found anew within a second.
    static void RefreshEntityRedBadge();  // how many new cards the build menu has
    static void RefreshExpertRedBadge();
    static void RefreshCorpChallengeRedBadge();
    static bool HasAvailableParkExpertsAd();

    // ---- Money. Currencies without a counter are passed over.
    // Lets a payment fly to its counter and the counter count up to what the wallet holds. Who counts a payment so pays it without the
    // wallet's event, on which the counter would count at once; and holds no CeremonyLock any more.
    void StartCurrencyCelebration(const MainHUDCurrencyCelebrationData& data);
    void StartRefreshLerpCurrencyOfType(CurrencyTypeEnum currencyType, uint64_t lastCurrency, uint64_t newCurrency, CountWait wait);
    void StartRefreshLerpCurrencyFromTransactionData(const WalletTransactionEventData& data);
    void StartRefreshLerpSoftCurrency(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait);
    void StartRefreshLerpHardCurrency(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait);
    void StartRefreshLerpHeartCurrency(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait);
    void StartRefreshLerpFameCurrency(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait);
    void StartRefreshLerpCorpChallengeStars(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait,
                                            engine::Callback<> onLerpCurrencyDone = {});
    // For those who let a reward fly themselves: where to, and what is to be called when its first piece arrives.
    void PlayCurrencyVFX(CurrencyTypeEnum currencyType, const engine::Vector3& celebrationOrigin);
    engine::Vector3 GetSoftCurrencyHUDPos() const;
    engine::Vector3 GetHardCurrencyHUDPos() const;
    engine::Vector3 GetHeartHUDPos() const;
    engine::Vector3 GetFameHUDPos() const;
    engine::Vector3 GetXpHUDPos() const;
    void OnSoftCurrency2DVFXStarted();
    void OnHardCurrency2DVFXStarted();
    void OnHeartCurrency2DVFXStarted();
    void OnFameCurrency2DVFXStarted();

    // ---- What its bars show of the guests, in percent but for the last
    int32_t GetPreviousPeepFun() const { return topUIBars->PreviousPeepFun(); }
    int32_t GetPreviousPeepHygiene() const { return topUIBars->PreviousPeepHygiene(); }
    int32_t GetPreviousPeepFood() const { return topUIBars->PreviousPeepFood(); }
    int32_t GetCurrentPeepSatisfactionValue() const { return topUIBars->GetCurrentPeepSatisfactionValue(); }
    int32_t GetCurrentPeepAmountValue() const { return topUIBars->GetCurrentPeepAmountValue(); }

    // ---- Its parts
    HideableHUDElement* GetSettingsButton() const { return topUIBars->SettingsButton(); }
    void SetMainHUDViewType(UpdateViewCommand command, bool forcePeepCountValue);
    void RefreshView(bool forceFinalValues);
    void SetHUDElementsHidden(HUDElementFlag mask, bool hidden);
    void SetHUDElementsInteractable(HUDElementFlag mask, bool interactable);

    void OpenShopUI(ShopCategoryEnum category);
    void UI_OpenShop();
    void UI_OpenShopCoin();
    void UI_OpenShopTicket();
    void UI_OpenShopFame();
    void UI_OpenShopHeart();
    void UI_OpenShopCardsPack();

    using BaseView::TransitionIn;
    bool TransitionIn(const engine::Data& data) override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    // An UpdateViewCommand, or UpdateViewCommandData with a payment; anything else refreshes the values.
    void UpdateView(const engine::Data& data) override;
    void ViewGainedFocus() override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnBackButtonPressedCallBack() override;
    void RefreshOpenPark();  // once a second
    void ComputeRedBadges();

    engine::SceneObject *iconButtons = nullptr, *topLeftAlignmentGroup = nullptr, *topRightAlignmentGroup = nullptr;
    MainHudTopUIBars* topUIBars = nullptr;
    MainHudCenterIcons* centerIcons = nullptr;
    MainHudBottomIcons* bottomIcons = nullptr;
    BadgeCounter *buildMenuRedBadge = nullptr, *parkExpertRedBadge = nullptr, *corpChallengeRewardsRedBadge = nullptr;
    EntryAnim *mainParkEntryAnim = nullptr, *scenarioParkEntryAnim = nullptr, *waterParkEntryAnim = nullptr;

    UpdateViewCommand lastCommand = UpdateViewCommand::ChangeToEmptyView;
    bool isInPark = false, shouldHideMainHud = false, isEntryAnimationOver = false;
};

}  // namespace Kelvane::Orvo
