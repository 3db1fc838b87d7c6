#pragma once
#include <memory>
#include <optional>

#include "game/Cardulum/Views/BaseCardUI.h"
#include "game/Cardulum/Views/CardBuildRules.h"

namespace Kelvane::Orvo {

class CardModelPreview;

// A card that things are built from: how many of it stand in the park, and what the player lacks to build one.
class MainCardUI : public BaseCardUI {
public:
    REFLECTED;

    // Says why not, unless it is asked silently. `toBuild`: into the park, else only to be opened.
    bool CanBuild(bool toBuild, bool silent) const;
    // Hands the card to the park editor, which lets the player choose the place, or to the coaster builder.
    void BuildEntity(std::optional<engine::Vector2> dragPosition = {}, bool reopenMiniGameOnClose = false);
    // Tries it out on the coaster that the card was opened from (CoasterTrackManipulator), and opens the blueprints again.
    void UI_ApplyBlueprint();

    void SetGreenCheckmarkVisibility();  // this one is chosen, and no other beside it
    void EnableGreenCheckmark();         // this one too
    bool HasGreenCheckmark() const;      // it is shown

    int32_t mallCardIndex = 0;
    bool reopenMallOnClose = false;
    bool isDefaultColorCard = false;

protected:
    void OnDisabled() override;
    void ShowCard(const CardShowing& how) override;
    void InitializeCoasterBlueprintPEButtonData(const BlueprintCoasterData& blueprint, bool isOpeningCard) override;
    CardOffer Offer() const;

    engine::SceneObject* placingLimitationGroup = nullptr;
    engine::Label* placingLimitationLabel = nullptr;
    engine::Image* lockImage = nullptr;
    engine::Label* findTheCard = nullptr;
    engine::Label* LvlXReq = nullptr;
    engine::Label* incomplete = nullptr;  // how many of a coaster's parts the player has
    engine::Image* blueprintMarker = nullptr;
    engine::Image* greenCheckmark = nullptr;

private:
    void BuildCoasterPart();
    void ShowPlacingLimitation(int32_t atLevel);
    void ShowWhatIsMissing();

    std::shared_ptr<CardModelPreview> preview;
};

}  // namespace Kelvane::Orvo
