/*
 * Shows a prop or photo booth and offers the buttons that fit its card. SetParkEntity stores the
 * entity and refreshes; the refresh first decides on the message and then on the buttons, because
 * several of them give way to a message. Toggling the path changes the prop at once, while saving
 * the park and placing the path props wait a moment in a coroutine shared by quick presses.
 */
#include "game/HUD/InfoPanels/InfoPanelProps.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/HUD/InfoPanels/InfoPanelStatsPanel.h"
#include "game/HUD/InfoPanels/ParticlesAmountPanel.h"
#include "game/L10N/Localization.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Social/PhotoBooth/ScreenshotHUDView.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(InfoPanelProps, photoBoothButton, pathToggleButton, infoButton, colorButton, particlesButton, particlesColorButton, pathOn, pathOff,
        particlesAmountPanel)
REFLECT_BASE(InfoPanelProps, InfoPanel)
REFLECT_OPERATIONS(InfoPanelProps, UI_OnPhotoBoothPressed, UI_OnParticleButtonPressed, UI_OnPathToggleButtonPressed)

void InfoPanelProps::SetParkEntity(ParkEntity& entity) {
    // The base class takes the entity first, as the refresh reads currentParkEntity.
    InfoPanel::SetParkEntity(entity);
    RefreshInfoPanel();
}

void InfoPanelProps::RefreshInfoPanel() {
    InfoPanel::RefreshInfoPanel();
    if (!currentParkEntity) return;
    const auto* const photoBooth = dynamic_cast<const PhotoBoothData*>(currentParkEntity->card.get());
    // The level is hidden for photo booths and for cards that are unlocked by an achievement.
    SetShown(levelText ? levelText->Host().Parent() : nullptr, currentParkEntity->card->achievementUnlock.empty() && !photoBooth);
    SetShown(pathOn, currentParkEntity->hasPathTextureBase);
    SetShown(pathOff, !currentParkEntity->hasPathTextureBase);
    // Only a photo booth has to be connected to the entrance; other props show no message here.
    const bool isCutOff = photoBooth && !currentParkEntity->ConnectedToEntrance();
    SetTextOrHide(messageText, isCutOff ? Localized("view__park_entity_info__not_connected") : "");
    // Must follow the message, since the buttons are chosen by whether its label is active.
    SetButtonsVisibility();
}

// Reads the state of the message label and needs a current entity, which RefreshInfoPanel has
// checked.
void InfoPanelProps::SetButtonsVisibility() {
    const BaseCardData& card = *currentParkEntity->card;
    const bool hasMessage = messageText && messageText->Host().IsActive(), isCompound = card.subCategory == SubCategoryEnum::Compound;
    const bool isProp = dynamic_cast<const PropData*>(&card), showsPhotos = dynamic_cast<const PhotoBoothData*>(&card) && !hasMessage;
    SetShown(photoBoothButton, showsPhotos && ViewManager::Instance().IsRegistered(View::ScreenshotHUDView));
    // Sent at each refresh in which a photo booth has no message, not just at the first.
    if (showsPhotos) EventSystem::Dispatch<TutorialEvent::Tutorial>("OpenPhotoBooth");
    SetShown(pathToggleButton, isProp && !isCompound && !hasMessage);
    // Unlike the photo, path and info buttons, the colour button does not depend on the message.
    SetShown(colorButton, isCompound || card.isColorCustomizable);
    SetShown(infoButton, isProp && !hasMessage);

    const auto* const firework = dynamic_cast<const PropFireworkData*>(&card);
    SetShown(particlesButton, firework);
    SetShown(particlesColorButton, firework && firework->isParticlesColorCustomizable);
    if (!particlesAmountPanel) return;
    // Closed at every refresh, so that the amount of a firework does not stay open for a prop that
    // is none.
    particlesAmountPanel->DisablePanel();
    if (firework) particlesAmountPanel->SetParkEntityAsFireworkData(*currentParkEntity);
}

void InfoPanelProps::CloseInfoPanel() {
    if (particlesAmountPanel) particlesAmountPanel->DisablePanel();
    InfoPanel::CloseInfoPanel();
}

// ---- Its buttons

void InfoPanelProps::UI_OnPhotoBoothPressed() { ViewManager::Instance().AddView(View::ScreenshotHUDView); }

void InfoPanelProps::UI_OnParticleButtonPressed() {
    // The statistics make way, so that they and the particle amount are not open together.
    if (statsPanel) statsPanel->Hide();
    if (particlesAmountPanel) particlesAmountPanel->TogglePanel();
}

// Once for several presses. It goes on when the panel is closed.
static engine::Task<> SaveSoon() {
    // Park and world are fetched after the wait and tested, since either may be gone by then.
    co_await engine::Seconds(0.2f);
    if (Park* const park = Park::Instance()) park->RequestSave();
    if (World* const world = World::Instance()) world->PlacePathProps();
}
void InfoPanelProps::UI_OnPathToggleButtonPressed() {
    if (!currentParkEntity) return;
    if (statsPanel) statsPanel->Hide();
    // The new state is the opposite of the present one, and is kept in a variable so that prop and
    // both icons agree.
    const bool isPaved = !currentParkEntity->hasPathTextureBase;
    currentParkEntity->AddPropUnderPath(isPaved);
    SetShown(pathOn, isPaved);
    SetShown(pathOff, !isPaved);
    // Stopping the pending run starts the wait afresh: presses at 0, 0.1 and 0.2 seconds lead to
    // one save at about 0.4.
    saving.Stop();
    saving = CoroutineRunner::RunCoroutine(SaveSoon());
}

}  // namespace Kelvane::Orvo
