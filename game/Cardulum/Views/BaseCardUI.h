#pragma once
#include <vector>

#include "engine/core/Vectors.h"
#include "game/Cardulum/Views/CardUI.h"

namespace engine {
class Image;
class Label;
class Material;
class Picture;
class RectTransform;
}  // namespace engine

namespace Kelvane::Orvo {

class ParkExpertsCardUI;
class ProgressBar;
struct BlueprintCoasterData;

// The front of a card: name, picture, level and copies. Scenarios, the water park and blueprints change its look.
class BaseCardUI : public CardUI {
public:
    REFLECTED;
    static constexpr engine::Color BLUE_FONT_COLOR{0.02f, 0.36f, 0.45f, 1}, YELLOW_FONT_COLOR{0.984f, 0.765f, 0.282f, 1};

    // Each class draws what it adds in ShowCard. The looks come after all of them, the blueprint's last.
    void Initialize(std::shared_ptr<BaseCardData> card, const CardShowing& how = {}) final;

    // For those that count up before the player's eyes
    void UpdateLevelRelatedValues(bool refreshAmount);
    void RefreshCardAmount(float copies, bool playSound);
    void SetAmountText(int32_t current, int32_t needed, bool playSound);
    void DisableUpgradeArrowPulseAnimation();

    virtual void UI_ButtonTapped() {}

    bool canBeResized = false, forceResized = false;  // drawn smaller, as the parts of a coaster are

protected:
    void OnCreated() override;
    virtual void ShowCard(const CardShowing& how);
    virtual void InitializeScenarioCard();
    virtual void InitializeWaterParkCard();
    virtual void InitializeCoasterBlueprintPEButtonData(const BlueprintCoasterData& blueprint, bool isOpeningCard);
    void SetHeaderFont(const engine::Color& color, bool outlined);

    // ---- Parts that a template may lack
    engine::RectTransform* cardContent = nullptr;
    engine::Label* cardName = nullptr;
    std::shared_ptr<engine::Material> textMaterialPresetWithOutline, textMaterialPresetWithoutOutline, desaturateMaterial;
    engine::Image* parkEntityIcon = nullptr;
    engine::Image* secondaryParkEntityIcon = nullptr;
    engine::SceneObject* levelGroup = nullptr;
    engine::Label* level = nullptr;
    engine::SceneObject* roundLevelGroup = nullptr;
    engine::Image* roundLevelBack = nullptr;
    engine::Label* roundLevel = nullptr;
    engine::Label* amount = nullptr;
    engine::SceneObject* gauge = nullptr;
    ProgressBar* bar = nullptr;
    engine::Image* barHandle = nullptr;
    std::shared_ptr<engine::Picture> barHandleGreen, barHandleBlue, barHandleYellow;
    engine::Label* collection = nullptr;
    engine::Image* back = nullptr;
    engine::Image* backLegendary = nullptr;
    engine::SceneObject* badge = nullptr;  // "new"
    engine::SceneObject* header = nullptr;
    engine::Image* miniUpgradeIcon = nullptr;
    engine::Image* maxLevelIcon = nullptr;
    std::shared_ptr<engine::Picture> arrowGreen, arrowBlack;
    engine::SceneObject* subCardGroup = nullptr;
    engine::Label* subCardLabel = nullptr;
    engine::Image* seasonalIcon = nullptr;
    std::vector<engine::Image*> coasterMarkers;  // one for each coaster type
    engine::Label* blueprintText = nullptr;

    ParkExpertsCardUI* parkExpertsElementsContainer = nullptr;
    engine::Image* parkExpertIcon = nullptr;
    engine::Image* parkExpertMiniUpgradeIcon = nullptr;

    engine::Image* wpGauge = nullptr;
    engine::SceneObject* wpRoundLevel = nullptr;
    engine::Label* wpRoundLevelText = nullptr;
    engine::SceneObject* wpUpgradeArrow = nullptr;
    engine::RectTransform* wpFameCost = nullptr;
    engine::Label* wpCostText = nullptr;
    engine::SceneObject* wpFameIcon = nullptr;
    engine::SceneObject* wpBoxGroup = nullptr;
    engine::Label* wpBoxText = nullptr;
    engine::SceneObject* wpVIPBackground = nullptr;

private:
    bool resized = false;
    float cardContentHeight = 0;  // as the template has it; the looks enlarge it
    engine::Vector2 cardImageSize{0, 0};
};

}  // namespace Kelvane::Orvo
