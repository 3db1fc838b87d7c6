#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Callback.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Time/MultiActionCooldown.h"
#include "game/ViewManager/BaseView.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class BigCardUI;
class CardMallOffer;
class CardRaritySpriteDataset;
class CardStatsUI;
class CardUpgradeRow;
class OwnedCard;
class OwnedStampsDisplayUpdater;
class ParkEntity;
class ShowTextOnButtonClick;
struct BaseCardData;

// How a card is opened large.
struct ParkEntityDataInitializeInfo {
    std::shared_ptr<BaseCardData> cardData;
    engine::Ref<ParkEntity> parkEntity;  // the placed one that it was opened from, or none
    bool allowUpgrade = false;
    bool allowBuildCoasterPart = false;  // from the coaster builder
    bool showGreenCheckmark = false;     // this part is not on the coaster yet
    bool isBlueprintSubCard = false;
    // Where closing leads back to. The screen that was open is found by itself.
    bool reopenBuildMenuOnClose = false, reopenBlueprintsSelectionOnClose = false, reopenMallOnClose = false, reopenMiniGameOnClose = false;
    int32_t mallCardIndex = 0;  // with the mall: its offer
};

// What the open screen is told.
enum class UIUpdateEvent : int32_t { None, StopPulsateUpgradeArrowIcon };

// A card as large as the screen, with the one action that fits where the player came from: build it, upgrade it, use the blueprint, trade it,
// have it flown in, buy it, or ask the corporation for it.
class ParkEntityInfoView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    static void Show(const ParkEntityDataInitializeInfo& info);  // at once, when the screen allows it
    static void CloseView();
    static void StopPulsateUpgradeArrow();
    // Shows an upgrade that was made. `onCeremonyViewClosed` is heard at its end.
    static void RunUpgradeCardCeremony(std::shared_ptr<OwnedCard> card, engine::Callback<OwnedCard&> onCeremonyViewClosed);

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    enum class Action { Build, TakeFromBox, ApplyBlueprint, Trade, FlyIn, RequestFromCorporation, Buy, None };

    void OnBackButtonPressedCallBack() override { UI_CloseButtonClick(); }
    void UI_CloseButtonClick();
    void UI_InfoButtonClick();  // the description in place of the stats, and back
    void UI_MagnifyingGlassClick();
    void UI_BuildButtonClick();
    void UI_ApplyBlueprint();
    void UI_TradeButtonClick();
    void UI_HeliportButtonClick();
    void UI_CorpCardTradeButtonClick();

    void Initialize();
    Action FindAction() const;
    void ShowBuildButton();
    void ShowHeader();
    void OnOrientationChange();  // leaves room for the notch
    void InitializeHeliportBigCard();
    void PutAwayOpener();
    void ReturnToOpener();

    void ShowMainParkElements();  // closes this for the park's normal screen

    // After an upgrade the card opens again on its own, once the screen is free, unless a new level is celebrated.
    void OnUpgraded(const std::shared_ptr<OwnedCard>& card);
    static void ReopenOrUpdateParkEntityInfoView(const ParkEntityDataInitializeInfo& info);
    static engine::Task<> ReopenBigCardWhenIfPossible(ParkEntityDataInitializeInfo info);

    BigCardUI* bigCard = nullptr;
    CardStatsUI* bigCardStatsUI = nullptr;
    CardUpgradeRow* upgradeRow = nullptr;
    CardMallOffer* mallOffer = nullptr;
    OwnedStampsDisplayUpdater* ownedStampsDisplay = nullptr;

    engine::SceneObject* notchOnLeftSpace = nullptr;
    engine::SceneObject* notchOnRightSpace = nullptr;
    engine::Button* closeButton = nullptr;
    engine::Button* infoButton = nullptr;
    engine::Image* infoImage = nullptr;
    engine::Image* statsImage = nullptr;
    engine::SceneObject* stats = nullptr;
    engine::Label* description = nullptr;
    engine::Button* magnifyingGlass = nullptr;

    engine::Image* topBackBig = nullptr;
    std::shared_ptr<CardRaritySpriteDataset> topBacks;
    engine::Label* rarityText = nullptr;
    engine::Label* cardTypeText = nullptr;

    // ---- One of these is shown
    engine::Button* buildButton = nullptr;
    ShowTextOnButtonClick* buildButtonDisabler = nullptr;  // says why it is off
    engine::Label* addLabel = nullptr;                     // on a coaster's part, in place of the next
    engine::Label* buildLabel = nullptr;
    engine::Label* cost = nullptr;
    engine::SceneObject* costIcon = nullptr;
    engine::Label* maxCountLabel = nullptr;
    engine::Button* boxButton = nullptr;
    engine::Label* boxLabel = nullptr;
    engine::Button* blueprintButton = nullptr;
    engine::Label* footerBlueprintText = nullptr;
    engine::Button* tradeButton = nullptr;
    engine::Button* heliportButton = nullptr;
    engine::Label* heliportCostText = nullptr;
    engine::Label* heliportDetailText = nullptr;
    engine::Button* corpCardRequestButton = nullptr;
    engine::Label* txtCorpCardRequest = nullptr;

    MultiActionCooldown multiActionCooldown;  // of all its buttons
    ParkEntityDataInitializeInfo info;
    engine::Ref<BaseView> coveredView;  // lost the focus to this one and gets it back
};

}  // namespace Kelvane::Orvo
