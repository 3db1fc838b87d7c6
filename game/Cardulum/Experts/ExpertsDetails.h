#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Experts/ParkExpertTypes.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class BigCardUI;
class CardStatsUI;
class CardUpgradeRow;
class OwnedCard;
class ParkExpertsView;

// One expert at large, over the experts' screen: hire, upgrade, wake up, or end the contract.
class ExpertsDetails final : public engine::Component {
public:
    REFLECTED;
    void SetExpert(ExpertIdEnum id);  // shows it
    void UpdateExpert();              // its texts, and that the player has seen it
    void UpdateVisuals();             // what may change meanwhile

private:
    void OnCreated() override;
    void Hide();
    void ShowNeighbour(int32_t step);  // the next owned one
    enum class DisplayMode { StatsMode, DescriptionMode };
    void UpdateDisplayedInfo(DisplayMode mode);
    void Hire();
    void OnUpgraded(const std::shared_ptr<OwnedCard>& card);  // by the upgrade row: its ceremony comes
    void WakeUp();
    void AskToCancelContract();
    ParkExpertsView& View() const;  // the screen that it lies over

    engine::Button* backButton = nullptr;
    engine::Button* leftArrow = nullptr;
    engine::Button* rightArrow = nullptr;
    engine::Button* displayModeButton = nullptr;
    engine::Label* typeText = nullptr;
    engine::Label* rarityText = nullptr;
    engine::Image* rarityBack = nullptr;
    engine::Label* description = nullptr;
    engine::Label* information = nullptr;
    engine::SceneObject* statsContainer = nullptr;
    engine::SceneObject* descriptionContainer = nullptr;
    BigCardUI* bigCard = nullptr;
    CardStatsUI* bigCardStats = nullptr;
    CardUpgradeRow* upgradeRow = nullptr;
    engine::Button* hireButton = nullptr;
    engine::Label* hireCost = nullptr;
    engine::Button* wakeUpButton = nullptr;
    engine::Label* wakeUpCost = nullptr;
    engine::Button* cancelButton = nullptr;

    ExpertIdEnum expert = ExpertIdEnum::None;
    bool isDescribing = false;
};

}  // namespace Kelvane::Orvo
