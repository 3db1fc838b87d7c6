#pragma once
#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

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
class StatsBar;
enum class CardRarityEnum : int32_t;
struct ParkExpert;

// What all info panels have in common: the header in the colour of the card's rarity, the ways to move, paint and upgrade, the experts who
// help, and the detailed stats.
class InfoPanel : public engine::Component {
public:
    REFLECTED;
    virtual void SetParkEntity(ParkEntity& entity);
    ParkEntity* CurrentParkEntity() const { return currentParkEntity.Get(); }
    virtual void RefreshInfoPanel() = 0;
    virtual void RefreshDetailedStatsValues() = 0;
    virtual void CloseInfoPanel() = 0;
    virtual void Dispose();

    virtual void MoveEntityButtonPressed();
    virtual void ColorSelectionButtonPressed();
    virtual void MiniGameButtonPressed();
    virtual void UI_UpgradeButtonPressed();
    virtual void UI_InfoButtonPressed();
    void GoToParkExpertBigCardView();

    // The smallest display order comes first.
    static void SortStatsAndSetToolTips(std::vector<std::pair<int32_t, StatsBar*>> stats, bool useBottomAlignedToolTip);

protected:
    virtual void SetLevelText() = 0;
    virtual void SetHeaderText() = 0;
    virtual void SetUpgradeButtonVisibility() = 0;
    virtual void SetHeaderBackgroundColor(CardRarityEnum rarity);
    void SetParkExpertInfluenceIcon();

    engine::Label *levelText = nullptr, *headerText = nullptr;
    engine::Button* upgradeButton = nullptr;
    engine::Image* headerBackground = nullptr;
    std::shared_ptr<engine::Picture> lightBlueHeaderImage, royalBlueHeaderImage, orangeHeaderImage, purpleHeaderImage, legendaryHeaderImage;
    InfoPanelStatsPanel* statsPanel = nullptr;
    engine::Button* parkExpertIconButton = nullptr;
    engine::Image* parkExpertIcon = nullptr;
    std::shared_ptr<engine::Picture> multipleExpertIcon;

    engine::Ref<ParkEntity> currentParkEntity;
    std::shared_ptr<OwnedCard> currentCard;
    std::vector<std::shared_ptr<ParkExpert>> influencingExperts;
};

}  // namespace Kelvane::Orvo
