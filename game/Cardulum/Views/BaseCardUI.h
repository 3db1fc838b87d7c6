#pragma once
#include <vector>

#include "engine/core/Vectors.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Cardulum/Views/CardUI.h"

namespace engine {
class Graphic;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class ProgressBar;
struct BlueprintCoasterData;

// The front of a card: name, picture, level and copies. All kinds of parks show it alike;
// what a card costs there is the CardCostUI's matter.
class BaseCardUI : public CardUI {
public:
    REFLECTED;
    static constexpr engine::Color BLUE_FONT_COLOR{0.02f, 0.36f, 0.45f, 1}, YELLOW_FONT_COLOR{0.984f, 0.765f, 0.282f, 1};

    // Each class draws what it adds in ShowCard. What is special about a blueprint comes after all of them.
    void Initialize(std::shared_ptr<BaseCardData> card, const CardShowing& how = {}) final;

    // For those that count up before the player's eyes
    void UpdateLevelRelatedValues(bool refreshAmount);
    void RefreshCardAmount(float copies, bool playSound);
    void SetLevelText(int32_t shown);
    void SetAmountText(int32_t current, int32_t needed, bool playSound);
    void DisableUpgradeArrowPulseAnimation();

    virtual void UI_ButtonTapped() {}

    static engine::Color GetRarityColor(CardRarityEnum rarity);
    static std::string GetUnlockText(const BaseCardData& card);  // the level from which on the player gets it, or the day of the adventure

protected:
    virtual void ShowCard(const CardShowing& how);
    virtual void InitializeCoasterBlueprintPEButtonData(const BlueprintCoasterData& blueprint, bool isOpeningCard);
    void ShowPicture();

    // How a picture looks whose card the player lacks: a silhouette for what is still locked, grey for what is within reach. Colours that are
    // locked are pale.
    enum class PictureLook { Full, Pale, Gray, Silhouette };
    static void SetLook(engine::Graphic* picture, PictureLook look);

    bool IsLocked() const;           // the player's level is too low
    bool IsAchievementCard() const;  // only an achievement gives it

    // ---- Parts that a template may lack
    engine::Label* cardName = nullptr;
    engine::Image* parkEntityIcon = nullptr;
    engine::Image* back = nullptr;  // the colour of its rarity
    engine::SceneObject* levelGroup = nullptr;
    engine::Label* level = nullptr;
    engine::Image* maxLevelIcon = nullptr;
    engine::SceneObject* gauge = nullptr;
    ProgressBar* bar = nullptr;
    engine::Label* amount = nullptr;
    engine::Label* collection = nullptr;   // what a card without levels says instead
    engine::SceneObject* badge = nullptr;  // "new"
    engine::Image* miniUpgradeIcon = nullptr;
    engine::SceneObject* subCardGroup = nullptr;  // which part of a coaster it is
    engine::Label* subCardLabel = nullptr;
    engine::Image* seasonalIcon = nullptr;
    engine::SceneObject* coasterMarker = nullptr;  // the type of coaster that it belongs to
    engine::Label* coasterMarkerText = nullptr;
    engine::SceneObject* vipBackground = nullptr;  // a legendary card of the water park, for VIPs

private:
    void ShowLevelAndCopies(int32_t atLevel);
    void ShowSeason();
    std::string GetCollectionLine() const;
    bool IsNew() const;

    int32_t shownLevel = 0;
};

}  // namespace Kelvane::Orvo
