#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class StatTooltip;
struct ModifierStat;
struct StatDescriptionData;
enum class StatEnum : int32_t;

// A row of a card's stats: the value, and what the next level adds.
class StatItem final : public engine::Component {
public:
    REFLECTED;
    static constexpr float INFINITE_VALUE = -1;  // of a durability: it never breaks

    // With a modifier the row tells what the card changes in others, under the modifier's own name.
    void Initialize(std::shared_ptr<const StatDescriptionData> description, float value, float nextValue,
                    std::shared_ptr<const ModifierStat> modifier = {});
    StatEnum Stat() const;
    float Value() const { return value; }
    float NextValue() const { return nextValue; }
    // For one that counts up before the player's eyes: then it shows by how much.
    void SetValue(float newValue);
    void ShowGain(float from, float to);

    int32_t GetStatPriority() const;  // its place among the others
    bool HasUpgradeGain() const;
    bool HasInfiniteDurability() const;
    bool IsTimeRelatedStat() const;  // its value is minutes
    static bool IsStatSpecial(StatEnum stat);

private:
    void OnCreated() override;
    void ShowName(const std::string& name, std::shared_ptr<engine::Picture> picture, const std::string& text);
    void ShowValue();
    void ShowLook();

    engine::Image* icon = nullptr;
    engine::Label* nameLabel = nullptr;
    engine::Label* valueLabel = nullptr;
    engine::Image* infiniteValueIcon = nullptr;
    engine::Image* backGround = nullptr;
    engine::Label* upgradeGainLabel = nullptr;
    engine::Image* upgradeGainBackGround = nullptr;
    StatTooltip* statTooltip = nullptr;
    engine::SceneObject* sparkles = nullptr;  // a VIP's rides last longer

    std::shared_ptr<const StatDescriptionData> description;
    std::shared_ptr<const ModifierStat> modifier;
    float value = 0, nextValue = 0;
};

}  // namespace Kelvane::Orvo
