#pragma once
#include "engine/animation/Animator.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/HUD/MainHudInfoBar.h"
#include "game/UI/Widgets/ShowTextOnButtonClick.h"
#include "tests/game/ViewManager/GalleryViews.h"

// The moments of cards, as their templates see them: opening a pack, upgrades, trades, the experts, and the landmarks that give cards.
namespace Kelvane::Orvo::Gallery {

struct ParkExpertCardStat : engine::Component {
    REFLECTED;
    engine::Image* statIcon = nullptr;
    engine::Label* statValue = nullptr;
};

struct ParkExpertsCardUI : engine::Component {
    REFLECTED;
    engine::SceneObject* statsContainer = nullptr;
    std::vector<ParkExpertCardStat*> statItems;
    engine::Label* currentStateText = nullptr;
    engine::Image* currentStateImage = nullptr;
};

struct BigCardUI : engine::Component {
    REFLECTED;
    engine::Label *cardName = nullptr, *level = nullptr, *roundLevel = nullptr, *amount = nullptr, *collection = nullptr,
                  *placingLimitationLabel = nullptr, *placingLimitationAddLabel = nullptr, *currentStatusLabel = nullptr,
                  *sizeText = nullptr, *mallBadgeText = nullptr;
    engine::Image *parkEntityIcon = nullptr, *back = nullptr, *miniUpgradeIcon = nullptr, *maxLevelIcon = nullptr, *seasonalIcon = nullptr,
                  *placingLimitationAddBack = nullptr, *parkExpertIcon = nullptr;
    engine::SceneObject *levelGroup = nullptr, *roundLevelGroup = nullptr, *gauge = nullptr, *badge = nullptr, *footprint = nullptr,
                        *mallBadge = nullptr;
    ProgressBar* bar = nullptr;
    ParkExpertsCardUI* parkExpertsElementsContainer = nullptr;
};

struct CardStatsUI : engine::Component {
    REFLECTED;
    std::vector<engine::SceneObject*> statListContents;
    StatItem* statItemPrefab = nullptr;
};

struct UISelectableButton : engine::Component {
    REFLECTED;
};

struct ExpertSlot : UnlockableSlot {
    REFLECTED;
};

struct CardUpgradeRow : engine::Component {
    REFLECTED;
    engine::Button* upgradeButton = nullptr;
    engine::Label *upgradeCost = nullptr, *maxLevel = nullptr, *stampsUpgradeCostText = nullptr, *xpAdd = nullptr;
    engine::SceneObject *upgradeCostIcon = nullptr, *xpGroup = nullptr;
    std::vector<engine::SceneObject*> stampParts;
};

struct OwnedStampsDisplayUpdater : engine::Component {
    REFLECTED;
    engine::Label *commonStampsText = nullptr, *rareStampsText = nullptr, *epicStampsText = nullptr;
};

struct ExpertsDetails : engine::Component {
    REFLECTED;
    engine::Button *backButton = nullptr, *leftArrow = nullptr, *rightArrow = nullptr, *displayModeButton = nullptr, *hireButton = nullptr,
                   *wakeUpButton = nullptr, *cancelButton = nullptr;
    engine::Label *typeText = nullptr, *rarityText = nullptr, *description = nullptr, *information = nullptr, *hireCost = nullptr,
                  *wakeUpCost = nullptr;
    engine::SceneObject *statsContainer = nullptr, *descriptionContainer = nullptr;
    engine::Image* topBorder = nullptr;
    BigCardUI* bigCard = nullptr;
    CardStatsUI* bigCardStats = nullptr;
    CardUpgradeRow* upgradeRow = nullptr;
    OwnedStampsDisplayUpdater* ownedStamps = nullptr;
};

struct ParkExpertsView : engine::Component {
    REFLECTED;
    engine::Button *backButton = nullptr, *infoButton = nullptr, *shopButton = nullptr, *freeCardButton = nullptr;
    UISelectableButton *mainTab = nullptr, *collectionTab = nullptr;
    MainHudInfoBar *coinBar = nullptr, *ticketBar = nullptr;
    BadgeCounter* newExpertsBadge = nullptr;
    engine::SceneObject *mainScreenContainer = nullptr, *collectionContainer = nullptr, *adIsReady = nullptr;
    ExpertSlot* slotTemplate = nullptr;
    BuildMenuCardUI* collectionCardTemplate = nullptr;
    ExpertsDetails* details = nullptr;
    engine::Label* adTimer = nullptr;
    engine::Image* giftIcon = nullptr;
};

struct MallCardUI : engine::Component {
    REFLECTED;
    engine::Label *cardName = nullptr, *level = nullptr, *amount = nullptr;
    engine::Image *parkEntityIcon = nullptr, *back = nullptr;
    engine::SceneObject *levelGroup = nullptr, *gauge = nullptr;
    ProgressBar* bar = nullptr;
    engine::RectTransform* popAnimTransform = nullptr;
};

struct StandardMallView : engine::Component {
    REFLECTED;
    engine::SceneObject *panel = nullptr, *rerollCostGroup = nullptr, *yellowLayer = nullptr, *effectLayer = nullptr,
                        *grayedLayer = nullptr;
    engine::Label *rerollTimer = nullptr, *rerollCost = nullptr, *weekendTimer = nullptr;
    engine::Button* rerollButton = nullptr;
    std::vector<MallCardUI*> cards;
    std::vector<engine::Image*> cardBacks;
    std::vector<engine::Label*> costs, stickerTexts;
    std::vector<engine::SceneObject*> costIconHearts, costIconCoins, costIconTickets, stickers, costGroup;
    std::vector<engine::Button*> cardButtons;
};

struct MallView : engine::Component {
    REFLECTED;
    void CloseUi() {}
    StandardMallView* standardMall = nullptr;
};

struct TradingFairView : engine::Component {
    REFLECTED;
    void UI_QuestionMark() {}
    std::vector<engine::Label*> rewardCardAmounts, heartCosts, cardCosts;
    engine::RectTransform* rulesBackgroundTransform = nullptr;
};

struct TradingFairTradePopupView : engine::Component {
    REFLECTED;
    BuildMenuCardUI* currentGivenPEData = nullptr;
    engine::SceneObject *cardAmountGameObject = nullptr, *mysteryCard = nullptr, *mysteryCardLegendaryBackground = nullptr;
    engine::Label *cardAmountText = nullptr, *tradeButtonText = nullptr, *mysteryCardAmount = nullptr;
    engine::Button *plusButton = nullptr, *minusButton = nullptr;
    ShowTextOnButtonClick* tradeButton = nullptr;
    engine::Image* mysteryCardBackground = nullptr;
};

struct SpinWheelSlotWidget : engine::Component {
    REFLECTED;
    engine::Image *image = nullptr, *cardIcon = nullptr, *slotBackgroundImage = nullptr, *lightOnImage = nullptr,
                  *slotOffBackgroundImage = nullptr, *lightOffImage = nullptr;
    engine::Label* amountText = nullptr;
    engine::SceneObject *newBanner = nullptr, *ceremonyTarget = nullptr;
    engine::Button* button = nullptr;
};

struct SpinWheelPanel : engine::Component {
    REFLECTED;
    virtual void RefreshSpinAmount() = 0;
    SpinWheelSlotWidget* slotTemplate = nullptr;
    engine::RectTransform *slotContent = nullptr, *arrow = nullptr, *timerBanner = nullptr, *rewardBanner = nullptr;
    engine::Label *spinAmount = nullptr, *timerText = nullptr, *timerStoppedText = nullptr;
    engine::Button *spinButton = nullptr, *closeButton = nullptr, *tooltipButton = nullptr;
    engine::SceneObject* fireworksCanvas = nullptr;
};

struct CasinoWheelPanel : SpinWheelPanel {
    REFLECTED;
    void RefreshSpinAmount() override {}
    engine::SceneObject *spinHeart = nullptr, *spinTicket = nullptr;
};

struct CasinoView : engine::Component {
    REFLECTED;
    engine::SceneObject* tabsContainer = nullptr;
    std::vector<CategoryButton*> categoryButtons;
    std::vector<SpinWheelPanel*> panels;
    engine::Button* helpButton = nullptr;
};

struct HeliportView : engine::Component {
    REFLECTED;
    void UI_ClaimCard() {}
    engine::Button *closeButton = nullptr, *speedUpButton = nullptr;
    engine::RectTransform* rulesBackgroundTransform = nullptr;
    engine::Label *commonCardAmount = nullptr, *commonCost = nullptr, *rareCardAmount = nullptr, *rareCost = nullptr,
                  *epicCardAmount = nullptr, *epicCost = nullptr, *ruleDetails = nullptr, *titleText = nullptr, *timeLeftText = nullptr,
                  *timerText = nullptr, *detailText = nullptr, *speedCostText = nullptr, *speedLabelText = nullptr,
                  *titleClaimText = nullptr, *claimButtonText = nullptr;
    engine::SceneObject *inProgressCardGroup = nullptr, *claimCardGroup = nullptr;
    BuildMenuCardUI *cardButton = nullptr, *cardClaimData = nullptr;
    engine::Image *godRays1 = nullptr, *godRays2 = nullptr;
};

}  // namespace Kelvane::Orvo::Gallery
