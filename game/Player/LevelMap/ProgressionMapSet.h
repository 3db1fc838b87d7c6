#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Callback.h"
#include "game/Player/FeatureDatabase.h"
#include "game/Player/PlayerLevelData.h"
#include "game/Player/WalletTypes.h"
#include "game/UI/Widgets/PooledScroller.h"

namespace engine {
class Button;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class LevelUnlockedItem;
class ProgressBar;
class RowList;
struct BaseCardData;

// All that one player level brings, as the map of levels shows it.
struct ProgressionMapLevel {
    int32_t level = 1;
    std::vector<DisplayedFeaturePerLevel> features;
    PlayerLevelData rewards;
    std::vector<std::shared_ptr<BaseCardData>> cards;
};

// One thing of a level: a feature, a currency, a card, or how many cards more there are. A tap tells about it.
class ProgressionMapItem final : public engine::Component {
public:
    REFLECTED;
    void ShowFeature(const DisplayedFeaturePerLevel& feature);
    void ShowCurrency(CurrencyTypeEnum currency, int32_t amount, int32_t level);
    void ShowCard(const std::shared_ptr<BaseCardData>& card);
    void ShowMoreCards(std::vector<std::shared_ptr<BaseCardData>> cards);

private:
    void OnCreated() override;
    void Show(std::shared_ptr<engine::Picture> picture, const std::string& text);

    LevelUnlockedItem* content = nullptr;
    engine::Button* button = nullptr;
    engine::Callback<> onTapped;
};

// A level's piece of the road. Of a level that is still to come the star is grey.
class ProgressionMapSet final : public BasePooledScrollElement<ProgressionMapLevel> {
public:
    REFLECTED;
    void PrepareForRevealAt(int32_t newIndex, const ProgressionMapLevel& element) override;
    int32_t GetIndex() const override { return index; }
    void UI_ShowExperience();  // what the level takes, until the next touch
    // How far along the road the player is, in pieces from its beginning: levels have their star in the middle of theirs.
    static float GetPlayersPlace();

private:
    // There is room for six. Features come first and take two places each, then currencies, then cards; the last place counts the cards
    // that are left over.
    static constexpr int32_t PLACES = 6, PLACES_OF_FEATURE = 2;
    void OnUpdate() override;

    engine::Label *levelText = nullptr, *experienceText = nullptr;
    engine::SceneObject *lock = nullptr, *experienceBubble = nullptr;
    ProgressBar* progress = nullptr;
    RowList* items = nullptr;  // of ProgressionMapItem
    int32_t index = -1, level = 1;
};

}  // namespace Kelvane::Orvo
