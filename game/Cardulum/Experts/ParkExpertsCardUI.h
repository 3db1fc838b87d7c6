#pragma once
#include <memory>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Experts/ParkExpertTypes.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

struct ModifierStat;

// A row of what an expert changes.
class ParkExpertCardStat final : public engine::Component {
public:
    REFLECTED;
    void Initialize(const ParkExpert& expertCard, const ModifierStat& stat);  // at the card's level

private:
    engine::Image* statIcon = nullptr;
    engine::Label* statValue = nullptr;
};

// What an expert's card has beside the others: what they change, and whether they are free, at work or at rest, and how long.
class ParkExpertsCardUI final : public engine::Component {
public:
    REFLECTED;
    void InitializeStatsDisplay(const ParkExpert& expertCard);
    void SetExpert(ExpertIdEnum id);
    void UpdateVisuals();

private:
    void OnEnabled() override;
    engine::Task<> UpdateTimerText();

    engine::SceneObject* statsContainer = nullptr;
    std::vector<ParkExpertCardStat*> statItems;  // of the template; more are copied
    engine::Label* currentStateText = nullptr;
    engine::Image* currentStateImage = nullptr;
    std::shared_ptr<engine::Picture> cooldownSprite, activitySprite;

    ExpertIdEnum expert = ExpertIdEnum::None;
    engine::TaskHandle timer;
};

}  // namespace Kelvane::Orvo
