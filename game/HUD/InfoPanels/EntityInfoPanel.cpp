/*
 * Extends the common info panel with a button for colours, a button that cycles an entity's
 * displays, and a message when the entity is not connected to the entrance. SetParkEntity lets the
 * base class store the entity first, because the choice of buttons and the refresh that follows
 * read it from there.
 */
#include "game/HUD/InfoPanels/EntityInfoPanel.h"

#include "engine/resources/Assets.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/L10N/Localization.h"
#include "game/Park/Bricks/DisplayTogglingBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"
#include "game/UI/Widgets/CyclingButton.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(EntityInfoPanel, colorCustomizeButton, influenceToggleButton)
REFLECT_BASE(EntityInfoPanel, InfoPanel)

void EntityInfoPanel::SetParkEntity(ParkEntity& entity) {
    InfoPanel::SetParkEntity(entity);
    SetShown(colorCustomizeButton, ShouldCreateColorCustomizeButton());
    if (influenceToggleButton) InitializeInfluenceTogglingButton(entity, *influenceToggleButton);
    RefreshInfoPanel();
}

void EntityInfoPanel::RefreshInfoPanel() {
    InfoPanel::RefreshInfoPanel();
    // Props are exempt: one that stands apart gets no message.
    const bool isCutOff =
        currentParkEntity && !currentParkEntity->ConnectedToEntrance() && !ParkEntityIdentityHelper::IsProp(*currentParkEntity);
    SetTextOrHide(messageText, isCutOff ? Localized("view__park_entity_info__not_connected") : "");
}

bool EntityInfoPanel::ShouldCreateColorCustomizeButton() const {
    CardList<SkinData> owned, unlocked, locked;
    // The card's own flag settles it without a look at the skins. Otherwise the search decides,
    // and its three lists are dropped afterwards.
    return currentParkEntity->card->isColorCustomizable ||
           CardDatabase::TryGetSkinCardsByStateForEntity(*currentParkEntity, owned, unlocked, locked);
}

void EntityInfoPanel::InitializeInfluenceTogglingButton(ParkEntity& entity, CyclingButton& button) {
    const auto* const displays = entity.GetBrick<DisplayTogglingBrick>();
    button.Host().SetActive(displays != nullptr);
    if (!displays) return;
    CyclingButton::Sprites pictures;
    for (const std::string& path : displays->GetTogglingImagePaths()) pictures.push_back(engine::Assets::Load<engine::Picture>(path));
    // The button may have served another entity before, so the former listener has to go first;
    // otherwise a click would also switch that entity's displays.
    button.RemoveOnClickListeners();
    button.SetSpritesToCycle(std::move(pictures));
    button.Initialize(static_cast<int32_t>(displays->DisplayIndex()));
    // The brick is looked up at each click instead of keeping the pointer from above, so an entity
    // that has lost it is passed over.
    button.AddListener(engine::Callback<>{&entity, [&entity] {
                                              if (auto* const brick = entity.GetBrick<DisplayTogglingBrick>()) brick->DisplayNext();
                                          }});
}

}  // namespace Kelvane::Orvo
