/*
 * Declares the components which the templates of the card screens hold, as plain data without
 * behaviour. ParkExpertsView is the root: it leads to the slots, the collection's cards and the
 * details, and the details lead on to the big card, its stats, the upgrade row and the stamps.
 * Fields are filled from outside through reflection, and tests then change what they point to.
 */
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

// The part of a big card that only experts need. BigCardUI reaches it through
// parkExpertsElementsContainer.
struct ParkExpertsCardUI : engine::Component {
    REFLECTED;
    engine::SceneObject* statsContainer = nullptr;
    std::vector<ParkExpertCardStat*> statItems;
    engine::Label* currentStateText = nullptr;
    engine::Image* currentStateImage = nullptr;
};

// The pointers own nothing: they refer to parts of the same card, and stay null where nothing
// fills them, so code that uses one has to know that its template has it.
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

// Has no fields, but a type of its own lets the view point to its tabs. Their colour is set on the
// image beside it.
struct UISelectableButton : engine::Component {
    REFLECTED;
};

// Adds only its name. The card, the plus and the price that tests switch are fields of
// UnlockableSlot.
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

// Lies within ParkExpertsView and is shown by switching on its object, not by opening another
// view.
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
    // Tests copy its object for further slots and keep the original as one of them.
    ExpertSlot* slotTemplate = nullptr;
    // Unlike the slot, this one is only a pattern: it is copied for each expert and then hidden.
    BuildMenuCardUI* collectionCardTemplate = nullptr;
    ExpertsDetails* details = nullptr;
    engine::Label* adTimer = nullptr;
    engine::Image* giftIcon = nullptr;
};

}  // namespace Kelvane::Orvo::Gallery
