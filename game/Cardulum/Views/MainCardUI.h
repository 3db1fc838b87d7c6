#pragma once
#include <optional>

#include "game/Cardulum/Views/BaseCardUI.h"

namespace engine {
class Template;
}

namespace Kelvane::Orvo {

class CardModelPreview;
class PopAnim;

// A card that things are built from: how many of it stand in the park, and what the player lacks to build one.
class MainCardUI : public BaseCardUI {
public:
    REFLECTED;
    static constexpr engine::Color PLACING_LIMITATION_RED{1, 0.27f, 0.27f, 1};

    // Says why not, unless it is asked silently. `toBuild`: into the park, else only to be opened.
    bool CanBuild(bool toBuild, bool silent) const;
    // Hands the card to the park editor, which lets the player choose the place, or to the coaster builder.
    void BuildEntity(std::optional<engine::Vector2> dragPosition = {}, bool reopenMiniGameOnClose = false);
    // Tries it out on the coaster that the card was opened from (CoasterTrackManipulator), and opens the blueprints again.
    void UI_ApplyBlueprint();

    void SetGreenCheckmarkVisibility();                                           // this one is chosen, and no other
    void EnableGreenCheckmark();                                                  // this one too
    static engine::Task<> BigAnim(engine::Ref<engine::RectTransform> transform);  // grows and comes back

    int32_t mallCardIndex = 0;
    bool reopenMallOnClose = false;
    bool isDefaultColorCard = false;

protected:
    void OnDisabled() override;
    void ShowCard(const CardShowing& how) override;
    void InitializeScenarioCard() override;
    void InitializeWaterParkCard() override;
    void InitializeCoasterBlueprintPEButtonData(const BlueprintCoasterData& blueprint, bool isOpeningCard) override;

    engine::Label* placingLimitationLabel = nullptr;
    engine::Image* placingLimitationBackground = nullptr;
    engine::Image* lockImage = nullptr;
    engine::Label* findTheCard = nullptr;
    engine::Label* LvlXReq = nullptr;
    engine::Label* incomplete = nullptr;
    engine::Image* blueprintMarker = nullptr;
    engine::Image* greenCheckmark = nullptr;
    PopAnim* popAnim = nullptr;

private:
    void BuildCoasterPart();

    std::shared_ptr<engine::Template> previewCamera;
    engine::Image* rawImage = nullptr;  // shows the model
    std::shared_ptr<CardModelPreview> preview;
};

}  // namespace Kelvane::Orvo
