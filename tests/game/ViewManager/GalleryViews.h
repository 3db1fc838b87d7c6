#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"

// Screens whose code is still to be written, as their templates see them: the elements alone. Once a class exists under its own name, that
// one answers, and what stands here can go.
namespace Kelvane::Orvo::Gallery {

struct BadgeCounter : engine::Component {
    REFLECTED;
    engine::SceneObject* badge = nullptr;
    engine::Label* badgeText = nullptr;
};

struct CategoryButton : engine::Component {
    REFLECTED;
    engine::Label* nameLabel = nullptr;
    engine::Image* image = nullptr;
    engine::SceneObject *unselected = nullptr, *selected = nullptr;
    BadgeCounter* redBadge = nullptr;
};

struct BuildMenuCardUI : engine::Component {
    REFLECTED;
    engine::Label *cardName = nullptr, *level = nullptr, *placingLimitationLabel = nullptr, *LvlXReq = nullptr, *cost = nullptr;
    engine::Image *parkEntityIcon = nullptr, *lockImage = nullptr, *back = nullptr, *miniUpgradeIcon = nullptr, *greenCheckmark = nullptr,
                  *costIcon = nullptr;
    engine::SceneObject *levelGroup = nullptr, *costGroup = nullptr;
    engine::SceneObject* gauge = nullptr;
    engine::Image* bar = nullptr;
    engine::Label* amount = nullptr;
};

// A place for a card: it holds one, is free, or has its price.
struct UnlockableSlot : engine::Component {
    REFLECTED;
    engine::SceneObject *cardObject = nullptr, *plusIcon = nullptr;
    engine::Button* button = nullptr;
    engine::Image *slotImage = nullptr, *lockIcon = nullptr, *currencyCostImage = nullptr;
    engine::Label* costPrice = nullptr;
};

struct ParkEntitySelectionView : engine::Component {
    REFLECTED;
    std::vector<engine::Ref<CategoryButton>> categoryButtons, subCategoryButtons, filterButtons;
    engine::ScrollView* cardScroll = nullptr;
    engine::SceneObject* cardTemplate = nullptr;
    engine::Button *backButton = nullptr, *closeButton = nullptr;
    engine::Toggle* upgradeFilterToggle = nullptr;
};

struct StatsBar : engine::Component {
    REFLECTED;
    engine::Label *statName = nullptr, *statValue = nullptr;
    engine::Image *backgroundImage = nullptr, *statIcon = nullptr, *infinityIcon = nullptr;
};

struct InfoPanelStatsPanel : engine::Component {
    REFLECTED;
    engine::Label* title = nullptr;
    engine::SceneObject* bars = nullptr;
    StatsBar *qualityPriceStatBar = nullptr, *loadStatBar = nullptr, *hourlyRevenueStatBar = nullptr, *durationStatBar = nullptr,
             *averageSpeedStatBar = nullptr, *averageBankingStatBar = nullptr, *dropCountStatBar = nullptr, *airTimeCountStatBar = nullptr,
             *inversionCountStatBar = nullptr, *averageHighStatBar = nullptr, *coverageStatsBar = nullptr;
};

struct ShowTextOnButtonClick : engine::Component {
    REFLECTED;
    engine::Button* buttonToAffect = nullptr;
};

struct StatItem : engine::Component {
    REFLECTED;
    engine::Image *icon = nullptr, *infiniteValueIcon = nullptr, *backGround = nullptr, *upgradeGainBackGround = nullptr;
    engine::Label *nameLabel = nullptr, *valueLabel = nullptr, *upgradeGainLabel = nullptr;
};

struct ParkEntityInfoView : engine::Component {
    REFLECTED;
    BuildMenuCardUI* bigCard = nullptr;
    engine::SceneObject *bigCardStatsUI = nullptr, *upgradeGroup = nullptr, *ownedStampsDisplay = nullptr, *stats = nullptr;
    engine::Label *buildLabel = nullptr, *cost = nullptr, *maxCountLabel = nullptr, *rarityLabel = nullptr, *rarityText = nullptr,
                  *cardTypeLabel = nullptr, *cardTypeText = nullptr, *description = nullptr, *upgradeCost = nullptr, *maxLevel = nullptr,
                  *stampsUpgradeCostText = nullptr, *xpAdd = nullptr, *commonStampsText = nullptr, *rareStampsText = nullptr,
                  *epicStampsText = nullptr;
    engine::Image *costIcon = nullptr, *topBackBig = nullptr, *upgradeCostIcon = nullptr, *xpAddBack = nullptr;
    engine::Button *infoButton = nullptr, *upgradeButton = nullptr, *buildButton = nullptr, *closeButton = nullptr;
};

}  // namespace Kelvane::Orvo::Gallery
