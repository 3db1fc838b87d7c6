/*
 * Fills one bar with a localized name, a value, an icon and a ground colour, and connects the
 * button on its host to the tooltip. The click is connected in OnStarted, while Show replaces the
 * contents and can be called again for another stat.
 */
#include "game/HUD/InfoPanels/StatsBar.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/StatDescriptionData.h"
#include "game/Cardulum/Views/StatTooltip.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(StatsBar, statName, statValue, backgroundImage, statIcon, toolTip)

void StatsBar::OnStarted() {
    if (auto* const button = Host().Get<engine::Button>(); button && toolTip)
        button->OnClick().Add({toolTip, &StatTooltip::UI_StatTooltipPressed});
}

void StatsBar::Show(const StatDescriptionData& description, const std::string& value, const engine::Color& ground) {
    SetText(statName, Localized(description.name));
    SetText(statValue, value);
    SetShown(statIcon, description.parsedSprite != nullptr);
    if (statIcon) statIcon->SetPicture(description.parsedSprite);
    if (backgroundImage) backgroundImage->SetColor(ground);

    const std::string& explanation = description.GetDescription();
    // Set both ways, because a bar that is filled again may have had no explanation before.
    // Without one there is nothing to open.
    if (auto* const button = Host().Get<engine::Button>()) button->SetInteractable(!explanation.empty());
    if (toolTip) toolTip->SetString(description.name, explanation, description.parsedParameters);
}

}  // namespace Kelvane::Orvo
