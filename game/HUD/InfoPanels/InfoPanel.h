#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class InfoPanelStatsPanel;
class OwnedCard;
class ParkEntity;
class ProgressBar;
enum class CardRarityEnum : int32_t;
struct ParkExpert;

// What all info panels have in common: the header in the colour of the card's rarity, the ways to move, paint and upgrade, the experts who
// help, and the detailed stats.
class InfoPanel : public engine::Component {
public:
    REFLECTED;
    virtual void SetParkEntity(ParkEntity& entity);
    ParkEntity* CurrentParkEntity() const { return currentParkEntity.Get(); }
    virtual void RefreshInfoPanel();
    virtual void RefreshDetailedStatsValues();
    virtual void CloseInfoPanel();
    virtual void Dispose();

    // The player goes on to the editor, the colours, a mini-game or the card.
    void MoveEntityButtonPressed();
    void ColorSelectionButtonPressed();
    void MiniGameButtonPressed();
    virtual void UI_UpgradeButtonPressed();
    virtual void UI_InfoButtonPressed();
    virtual bool CloseDetails();  // false: none are open
    void GoToParkExpertBigCardView();

protected:
    void ShowUpgrade();
    void SetHeaderBackgroundColor(CardRarityEnum rarity);
    void SetParkExpertInfluenceIcon();
    virtual void ShowStats();

    engine::Label *levelText = nullptr, *headerText = nullptr, *messageText = nullptr;
    engine::Button *upgradeButton = nullptr, *cardButton = nullptr;  // the second one while there is nothing to upgrade
    ProgressBar* cardProgress = nullptr;                             // towards the next level
    engine::Label* cardProgressText = nullptr;
    engine::Image *headerBackground = nullptr, *portrait = nullptr;
    InfoPanelStatsPanel* statsPanel = nullptr;
    engine::Button* parkExpertIconButton = nullptr;
    engine::Image* parkExpertIcon = nullptr;
    std::shared_ptr<engine::Picture> multipleExpertIcon;

    engine::Ref<ParkEntity> currentParkEntity;
    std::shared_ptr<OwnedCard> currentCard;
    std::vector<std::shared_ptr<ParkExpert>> influencingExperts;
};

VIEW_ID(InfoPanel)

}  // namespace Kelvane::Orvo
