/*
 * Fills three labels with the park value that bronze, silver and gold medals add, taken from the
 * table's rows each time the panel comes in.
 */
#include "game/Scenario/ScenarioMedalsValuesPanel.h"

#include "engine/ui/Text.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Scenario/ScenarioData.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ScenarioMedalsValuesPanel, bronzeValueLabel, silverValueLabel, goldValueLabel)
REFLECT_BASE(Kelvane::Orvo::ScenarioMedalsValuesPanel, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ScenarioMedalsValuesPanel, UI_ClosePopup)

namespace Kelvane::Orvo {

void ScenarioMedalsValuesPanel::TransitionIn() {
    const auto medals = SystemManager::Instance()->StaticGameDataProvider().GetInstances<ScenarioMedalsValue>();
    engine::Label* const labels[] = {bronzeValueLabel, silverValueLabel, goldValueLabel};
    // Rows are matched to labels by position, so their order must be bronze, silver, gold. With
    // two rows, the gold label keeps its text.
    for (size_t i = 0; i < std::min(std::size(labels), medals.size()); ++i) {
        // A negative value counts as 0, since the unsigned cast would make it huge.
        const uint64_t value = static_cast<uint64_t>(std::max(0, medals[i].parkValue)) * ScenarioMedalsValue::ParkValueMultiplier;
        SetText(labels[i], "+" + Localization::Instance()->StringFormatGameCurrency(value));
    }
    BaseView::TransitionIn();
}

}  // namespace Kelvane::Orvo
