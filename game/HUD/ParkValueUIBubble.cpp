/*
 * Collects pairs of label and amount for the place the player is in, then hides all lines and
 * shows again those that got a pair. On the map between the parks the amounts come from the
 * player's info, in a park from the simulation, the cards and the land. The total is read from a
 * field of its own and isn't added up from the lines.
 */
#include "game/HUD/ParkValueUIBubble.h"

#include <string>
#include <utility>
#include <vector>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Scenario/ScenarioGoalView.h"
#include "game/Simulation/SimulationManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(ParkValueUIBubble, itemsPlacedValue, itemsStoredValue, cardUpgradesValue, parkExpansionsValue, waterParkValue, mainParkValue,
        goldMedalsValue, silverMedalsValue, bronzeMedalsValue, parkValue, parkValueLabel)
REFLECT_BASE(ParkValueUIBubble, BasicUIBubble)

// A value that was never computed is kept as 1.
static std::string Text(uint64_t value) { return Localization::Instance()->StringFormatGameCurrency(value == 1 ? 0 : value); }

void ParkValueUIBubble::Initialize() {
    const PlayerBasicInfo* const player = PlayerBasicInfo::Instance();
    const SimulationManager* const simulation = SimulationManager::Instance();
    if (!player) return;
    std::vector<std::pair<engine::Label*, uint64_t>> lines;
    // This remains the total on the map, and also in a park while the simulation or the card
    // inventory is absent; no lines are shown then.
    uint64_t total = player->ParkValue;
    if (SystemManager::IsInParkHub()) {
        // One value other than 0 is enough for both lines: with 500 and 0 the second line shows 0.
        if (player->MainParkValue != 0 || player->WaterParkValue != 0)
            lines = {{mainParkValue, player->MainParkValue}, {waterParkValue, player->WaterParkValue}};
        if (ViewManager::Instance().IsRegistered(View::ScenarioGoalView))
            lines.insert(lines.end(), {{goldMedalsValue, player->ScenarioGoldMedalsParkValue},
                                       {silverMedalsValue, player->ScenarioSilverMedalsParkValue},
                                       {bronzeMedalsValue, player->ScenarioBronzeMedalsParkValue}});
    } else if (simulation && CardInventory::HasInstance()) {
        const CardInventory& cards = *CardInventory::Instance();
        const ParkValues& values = simulation->GetParkValues();
        lines = {{itemsPlacedValue, values.parkValueFromItemsPlaced},
                 {itemsStoredValue, cards.TotalPlacingCostInTheBox()},
                 {cardUpgradesValue, cards.UpgradedCardsTotalValue()}};
        // In a scenario the land has no line, and the total below is the scenario's own value.
        if (const auto land = ParkExpansionManager::Instance(); land && !SystemManager::IsPlayingScenario())
            lines.emplace_back(parkExpansionsValue, land->GetParkExpansionsValue());
        total = SystemManager::IsPlayingScenario() ? values.scenarioParkValue : values.currentParkValue;
    }
    // Lines of an earlier call may still be visible, so all nine are hidden first. The total isn't
    // among them, as it is written in each case.
    for (const engine::Label* const value : {itemsPlacedValue, itemsStoredValue, cardUpgradesValue, parkExpansionsValue, waterParkValue,
                                             mainParkValue, goldMedalsValue, silverMedalsValue, bronzeMedalsValue})
        if (value) value->Host().Parent()->SetActive(false);
    for (const auto& [label, value] : lines) {
        if (label) label->Host().Parent()->SetActive(true);
        SetText(label, Text(value));
    }
    SetText(parkValue, Text(total));
    SetText(parkValueLabel, Localized(SystemManager::IsInParkHub() ? "view__main_hud__tooltip__park_value__company_value__total_value"
                                                                   : "view__main_hud__tooltip__park_value__total_value"));
}

}  // namespace Kelvane::Orvo
