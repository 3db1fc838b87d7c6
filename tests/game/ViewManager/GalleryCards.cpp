/*
 * Makes the components of the card screens known to the engine's reflection, so that templates can
 * refer to types and fields by name. The macros take the names as they are written in the header,
 * and all fields declared there are listed here. ExpertSlot has none of its own and names
 * UnlockableSlot as its base, from which its fields come.
 */
#include "tests/game/ViewManager/GalleryCards.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"

namespace Kelvane::Orvo::Gallery {

// A field added to a struct has to be added to its list as well, or reflection does not know it.
// One that is renamed in the header no longer compiles here until the list follows.
REFLECT(ParkExpertCardStat, statIcon, statValue)
REFLECT(ParkExpertsCardUI, statsContainer, statItems, currentStateText, currentStateImage)
REFLECT(BigCardUI, cardName, level, roundLevel, amount, collection, placingLimitationLabel, placingLimitationAddLabel, currentStatusLabel,
        sizeText, mallBadgeText, parkEntityIcon, back, miniUpgradeIcon, maxLevelIcon, seasonalIcon, placingLimitationAddBack,
        parkExpertIcon, levelGroup, roundLevelGroup, gauge, badge, footprint, mallBadge, bar, parkExpertsElementsContainer)
REFLECT(CardStatsUI, statListContents, statItemPrefab)
REFLECT(UISelectableButton)
REFLECT(ExpertSlot)
REFLECT_BASE(ExpertSlot, UnlockableSlot)
REFLECT(CardUpgradeRow, upgradeButton, upgradeCost, maxLevel, stampsUpgradeCostText, xpAdd, upgradeCostIcon, xpGroup, stampParts)
REFLECT(OwnedStampsDisplayUpdater, commonStampsText, rareStampsText, epicStampsText)
REFLECT(ExpertsDetails, backButton, leftArrow, rightArrow, displayModeButton, hireButton, wakeUpButton, cancelButton, typeText, rarityText,
        description, information, hireCost, wakeUpCost, statsContainer, descriptionContainer, topBorder, bigCard, bigCardStats, upgradeRow,
        ownedStamps)
REFLECT(ParkExpertsView, backButton, infoButton, shopButton, freeCardButton, mainTab, collectionTab, coinBar, ticketBar, newExpertsBadge,
        mainScreenContainer, collectionContainer, adIsReady, slotTemplate, collectionCardTemplate, details, adTimer, giftIcon)

}  // namespace Kelvane::Orvo::Gallery
