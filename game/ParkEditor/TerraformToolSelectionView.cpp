/*
 * Runs the panel of painting tools: presses on toggles and type menus become editor events, and
 * the panel shows what is chosen. Opening, tool presses and type choices all end in SelectTool,
 * which closes the menus, redraws the toggles and announces the tool. The chosen types live in the
 * TerrainPainter, so a panel opened later finds them again. Events of a stroke make the panel
 * slide away and come back, and refresh the count against a scenario's path limit. TransitionIn
 * registers for them; TransitionOut unregisters and puts the painter away.
 */
#include "game/ParkEditor/TerraformToolSelectionView.h"

#include <utility>

#include "engine/core/Format.h"
#include "engine/core/PerRun.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/L10N/Localization.h"
#include "game/Park/World/Fence.h"
#include "game/Park/World/World.h"
#include "game/ParkEditor/FenceDialogView.h"
#include "game/ParkEditor/FenceMenu.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/ParkEditor/TerraformFenceButton.h"
#include "game/ParkEditor/TerrainPainter.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/UI/Animations/PopAnim.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/UI/Widgets/GenericCategoryToggle.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::TerraformToolSelectionView, paintPathToggle, fenceToggle, paintGrassToggle, cameraToggle, toggles, pathMenu,
        fenceMenu, limit, placingPathLimitationText, lockImage, closeButton, hudElementsTransform)
REFLECT_BASE(Kelvane::Orvo::TerraformToolSelectionView, Kelvane::Orvo::BaseView)

namespace Kelvane::Orvo {
namespace {

constexpr float VIEW_HIDE_ANIMATION_TIME = 0.5f;
constexpr engine::Color PLACING_LIMITATION_RED{1, 0.27f, 0.27f, 1};

// Kept outside the view, so it can be set before a panel is open and holds for the next one too.
engine::PerRun<bool> isKeptOpen;

TerrainPainter* Painter() { return ParkEditor::HasInstance() ? &ParkEditor::Instance()->Painter() : nullptr; }

// Without the requirements manager fences count as unlocked. With an unlock level of 10, a player
// at 9 is refused and one at 10 is not.
bool AreFencesUnlocked() {
    const auto requirements = RequirementPerFeatureManager::Instance();
    return !requirements || Account::GetPlayerLevel() >= requirements->GetFencesUnlockLevel();
}
void TellOfFenceLevel() {
    GameWarningMessageView::ShowGameWarningLocalizedMessage("menu__terraform__locked_fence_by_plvl", GameWarningMessageType::Warning);
}

}  // namespace

bool TerraformToolSelectionView::CanBeClosed() { return !*isKeptOpen; }
void TerraformToolSelectionView::SetCanBeClosed(bool canBeClosed) { *isKeptOpen = !canBeClosed; }

// ---- Opening and closing

void TerraformToolSelectionView::TransitionIn() {
    const std::pair<GenericCategoryToggle*, TerraformTools> tools[] = {{paintPathToggle, TerraformTools::Path},
                                                                       {fenceToggle, TerraformTools::Fence},
                                                                       {paintGrassToggle, TerraformTools::Grass},
                                                                       {cameraToggle, TerraformTools::Camera}};
    for (const auto& [toggle, tool] : tools)
        if (toggle)
            toggle->SetToggleAction({this, [this, tool](bool) {
                                         // SelectTool switches the toggles itself. Without this
                                         // test, a switch that fires the action would come back as
                                         // a press and select a tool again.
                                         if (!isShowingChoice) UI_ToolPressed(tool);
                                     }});
    if (pathMenu) pathMenu->SetOnPressed({this, &TerraformToolSelectionView::UI_PathTypeSelected});
    if (fenceMenu) fenceMenu->SetOnPressed({this, &TerraformToolSelectionView::UI_FenceTypeSelected});
    InitButton(closeButton, {this, &TerraformToolSelectionView::UI_CancelButton});

    // Only what guests can't reach is of interest now.
    if (const auto markers = ParkEntitiesIconMarkerManager::Instance())
        markers->UpdateShowIconFilters({IconMarkerTypeFilter::ShowDisconnected});
    if (fenceToggle) ButtonUtils::ApplyGrayscaleToChildImages(fenceToggle->Host(), !AreFencesUnlocked());
    SetShown(lockImage, !AreFencesUnlocked());
    ShowTypes();
    SelectTool(TerraformTools::Path);

    const auto scenario = ScenarioManager::GetPlayedScenario();
    // Has to be set before ShowPathCount reads it. No scenario gives -1, which like 0 means no
    // limit.
    pathLimitation = scenario ? scenario->LimitedPathAmount() : -1;
    ShowPathCount({});
    EventSystem::Register<TerraformEditorEvent>(this);
    StartTask(ShowToggles());
    BaseView::TransitionIn();
}

// Whatever closes it, what was painted counts, and the player is back in the park.
void TerraformToolSelectionView::TransitionOut(ViewTransitionComplete onOutComplete) {
    EventSystem::UnregisterFromAll(this);
    if (const auto markers = ParkEntitiesIconMarkerManager::Instance()) markers->UpdateShowIconFilters({});
    if (TerrainPainter* const painter = Painter()) {
        // Also hands over tiles that were only taken away, which StopPainting leaves waiting.
        painter->PutAway();
        if (ParkEditor::GetCurrentParkState() == ParkState::RegularMode) World::Instance()->PlacePathProps();  // and they are seen again
    }
    BaseView::TransitionOut(std::move(onOutComplete));
}

engine::Task<> TerraformToolSelectionView::ShowToggles() {
    for (GenericCategoryToggle* const toggle : toggles) {
        // Each toggle starts 0.05 seconds after the one before it, so the third starts at 0.1
        // seconds. One without an animation still takes up its turn.
        if (PopAnim* const pop = toggle->GetPopAnim()) pop->Replay();
        co_await engine::Seconds(0.05);
    }
}

void TerraformToolSelectionView::OnBackButtonPressedCallBack() {
    if (!ViewManager::Instance().IsOverlayOpen()) UI_CancelButton();
}
void TerraformToolSelectionView::UI_CancelButton() {
    // The back button comes through here as well, so both ways out are refused with the same
    // warning.
    if (!CanBeClosed())
        return GameWarningMessageView::ShowGameWarningLocalizedMessage("menu__terraform__cannot_close_during_tuto",
                                                                       GameWarningMessageType::Warning);
    Close();
    EventSystem::Dispatch<TerraformEditorEvent::CancelButtonPressed>();
    // Only sent in the stretch of the tutorial after sequence 1004 is completed and before 10042
    // is.
    if (TutorialManager::IsSequenceCompleted(1004) && !TutorialManager::IsSequenceCompleted(10042))
        EventSystem::Dispatch<TutorialEvent::Tutorial>("ClaimPathMission");
}

// ---- Tools

void TerraformToolSelectionView::UI_ToolPressed(TerraformTools tool) {
    SoundManager::Play(&SoundBank::TabSelect);
    FenceMenu* const menu = tool == TerraformTools::Path ? pathMenu : tool == TerraformTools::Fence ? fenceMenu : nullptr;
    // Worked out before SelectTool, which closes the menus and overwrites currentSelectedTool.
    // Pressing Path while it is chosen and its menu is shut gives true, so the menu opens below.
    // With the menu open it gives false, and SelectTool closes it. A first press on another tool
    // only selects that tool.
    const bool opensMenu = tool == currentSelectedTool && menu && !menu->IsFenceMenuOpened();
    SelectTool(tool);
    if (opensMenu) menu->OpenFenceMenu();
}

// Runs in full even for the tool that is already chosen, so a newly picked type goes out with a
// fresh event.
void TerraformToolSelectionView::SelectTool(TerraformTools tool) {
    CloseMenus();
    currentSelectedTool = tool;
    // Has to span all the toggle changes below, as they may fire the actions set in TransitionIn.
    isShowingChoice = true;
    const auto show = [tool](GenericCategoryToggle* toggle, TerraformTools of) {
        if (!toggle) return;
        toggle->SetIsOn(tool == of);
        tool == of ? toggle->SetSelectedState() : toggle->SetUnselectedState();
    };
    show(paintPathToggle, TerraformTools::Path);
    show(fenceToggle, TerraformTools::Fence);
    show(paintGrassToggle, TerraformTools::Grass);
    show(cameraToggle, TerraformTools::Camera);
    isShowingChoice = false;
    if (pathMenu) pathMenu->SetMenuButtonVisibility(tool == TerraformTools::Path);
    if (fenceMenu) fenceMenu->SetMenuButtonVisibility(tool == TerraformTools::Fence && AreFencesUnlocked());

    const TerrainPainter* const painter = Painter();
    // Without a park editor the toggles still change, but no tool is announced.
    if (!painter) return;
    switch (tool) {
        case TerraformTools::Path:
            return EventSystem::Dispatch<TerraformEditorEvent::PaintPathToggleOn>(painter->selectedPathTypeID);
        case TerraformTools::Grass:
            return EventSystem::Dispatch<TerraformEditorEvent::PaintGrassToggleOn>();
        case TerraformTools::Camera:
            return EventSystem::Dispatch<TerraformEditorEvent::CameraToggleOn>();
        case TerraformTools::Fence:
            // The tool can be chosen below the level, but the player is warned and DONT_DRAW_ID
            // goes out in place of a fence type.
            if (!AreFencesUnlocked()) TellOfFenceLevel();
            return EventSystem::Dispatch<TerraformEditorEvent::FenceToggleOn>(AreFencesUnlocked() ? painter->selectedFenceTypeID
                                                                                                  : Fence::DONT_DRAW_ID);
    }
}

// ---- Types

// The water park has one kind of each, and sand in place of grass.
void TerraformToolSelectionView::ShowWaterParkTools() {
    const auto show = [](GenericCategoryToggle* toggle, const char* picture) {
        if (toggle) toggle->SetIconSprite(engine::Assets::Load<engine::Picture>(picture));
    };
    show(paintPathToggle, "UI/Pictures/PathPool");
    show(fenceToggle, "UI/Pictures/FenceTiki");
    show(paintGrassToggle, "UI/Pictures/Sand");
    if (paintGrassToggle) paintGrassToggle->SetName(Localized("terraform__sand"));
}

void TerraformToolSelectionView::CloseMenus() {
    if (pathMenu) pathMenu->CloseFenceMenu();
    if (fenceMenu) fenceMenu->CloseFenceMenu();
}
void TerraformToolSelectionView::ShowTypes() {
    // Leaves before the painter's types are read, so a type chosen earlier doesn't replace the
    // water park's pictures.
    if (SystemManager::IsPlayingWaterPark()) return ShowWaterParkTools();
    const TerrainPainter* const painter = Painter();
    if (!painter) return;
    if (const auto picture = pathMenu ? pathMenu->Choose(painter->selectedPathTypeID) : nullptr) paintPathToggle->SetIconSprite(picture);
    if (const auto picture = fenceMenu ? fenceMenu->Choose(painter->selectedFenceTypeID) : nullptr) fenceToggle->SetIconSprite(picture);
}

void TerraformToolSelectionView::UI_PathTypeSelected(TerraformFenceButton& button) {
    // Stored first, because ShowTypes and SelectTool both read the type back from the painter.
    if (TerrainPainter* const painter = Painter()) painter->selectedPathTypeID = button.FenceButtonID();
    ShowTypes();
    SelectTool(TerraformTools::Path);
}
void TerraformToolSelectionView::UI_FenceTypeSelected(TerraformFenceButton& button) {
    // A low level also makes IsFenceLocked true on a button with a lock image, so it is tested
    // first. That leaves the dialog for fences whose collection is missing.
    if (!AreFencesUnlocked()) return TellOfFenceLevel();
    if (button.IsFenceLocked())
        return ModalPanelsManager::Instance()->RequestImmediateDisplay(
            {.viewID = View::FenceDialogView, .viewParameters = button.GetFenceID()});
    if (TerrainPainter* const painter = Painter()) painter->selectedFenceTypeID = button.FenceButtonID();
    ShowTypes();
    SelectTool(TerraformTools::Fence);
}

// ---- A finger paints

void TerraformToolSelectionView::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    // The painter sends this with every move of a stroke, not just the first, so what happens here
    // must bear repetition.
    if (gameEvent == TerraformEditorEvent::PaintingPathStart) {
        CloseMenus();
        slide.SetHidden(hudElementsTransform, true, VIEW_HIDE_ANIMATION_TIME);
    } else if (gameEvent == TerraformEditorEvent::PaintingPathEnded) {
        slide.SetHidden(hudElementsTransform, false, VIEW_HIDE_ANIMATION_TIME);
        // Strokes of path and grass bring their counts. A fence stroke ends with the same event
        // but passes none, and fences don't change the number of paths.
        if (const auto* const painted = gameEvent.Need<TerraformEditorEvent::PaintingPathEnded>(data)) ShowPathCount(*painted);
    }
}

void TerraformToolSelectionView::ShowPathCount(const PaintedPaths& more) {
    SetShown(limit, pathLimitation > 0);
    if (!placingPathLimitationText || pathLimitation <= 0) return;
    // Painted tiles that path finding hasn't received yet are missing from the block count, so
    // they are added here. With 30 blocks, 6 of them at the entrance, 4 added and 1 removed, the
    // text shows 27. A limit of 27 would turn it red, one of 28 would not.
    const int32_t count = World::Instance()->GetPathFindingBlocksCount() - TerrainPainter::ENTRANCE_PATH_TILES + more.added - more.removed;
    placingPathLimitationText->SetText(engine::Format("{0} / {1}", count, pathLimitation));
    placingPathLimitationText->SetColor(count >= pathLimitation ? PLACING_LIMITATION_RED : engine::Color::WHITE);
}

}  // namespace Kelvane::Orvo
