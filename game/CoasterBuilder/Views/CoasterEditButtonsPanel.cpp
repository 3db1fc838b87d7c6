/*
 * Decides which of the coaster builder's buttons are seen and which of them can act.
 * InitAllButtons ties the buttons to the building view's actions through one shared cooldown.
 * Refresh then reads the editor: the selection, the state of the track and the player's cards
 * settle what is shown, and ExplainButtons gives some buttons a reason for being off. Nothing is
 * remembered between two refreshes, so the buttons are only as current as the last one.
 */
#include "game/CoasterBuilder/Views/CoasterEditButtonsPanel.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/UI/Widgets/ShowTextOnButtonClick.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CoasterEditButtonsPanel, runTestButton, exitModeButton_Red, removeLastNodeButton, removeCurrentNodeButton,
        addSpecialButton, removeSpecialButton, undoButton, deleteTrackButton, smallEffectSizeButton, wideEffectSizeButton,
        unselectNodeButton, mirrorSpecialPieceButton, trainModifierButton, stationModiferButton, flattenButton)

namespace Kelvane::Orvo {

namespace {

// Off, it stays and says why. An empty text: it is on.
void Explain(engine::Button* button, const char* whyNot) {
    if (!button) return;
    // The component is added on the first call and found again later, so repeated refreshes don't
    // pile up copies.
    auto* const explanation = button->Host().Get<ShowTextOnButtonClick>();
    ShowTextOnButtonClick& shown = explanation ? *explanation : button->Host().Add<ShowTextOnButtonClick>();
    shown.SetMessage(whyNot);
    shown.SwitchButtonEffect(*whyNot == '\0');
}

// Counts only cards valid for this coaster's type, so a player can own parts and still get false
// here.
template <class Part>
bool HasCards(const CardList<Part>& parts, const TrackEditor& editor, int32_t least = 1) {
    return CardDatabase::GetValidOwnedCoasterPartsCount(editor.Limits().coasterType, parts, FilterEnum::None) >= least;
}

// Asks for the whole chain of parents, so a button in a hidden panel is not usable. A button that
// only explains itself still counts as usable.
bool IsUsable(const engine::Button* button) { return button && button->Host().IsActiveInScene(); }

}  // namespace

void CoasterEditButtonsPanel::InitAllButtons(CoasterBuildingView& view) {
    // The click doesn't call the view directly; the cooldown holds the action and decides whether
    // it runs. The inner lambda copies the button pointer because it outlives this call. A second
    // run would add a second listener to each button.
    const auto bind = [&](engine::Button* button, void (CoasterBuildingView::*action)()) {
        if (!button) return;
        multiActionCooldown.AddAction(*button, {&view, action});
        button->OnClick().Add({this, [this, button] { multiActionCooldown.ExecuteIfAllowed(*button); }});
    };
    bind(runTestButton, &CoasterBuildingView::UI_RunTest);
    bind(exitModeButton_Red, &CoasterBuildingView::UI_ExitMode);
    // Two buttons share one action. They are never shown together: the first belongs to no
    // selection, the second to a selected node.
    for (engine::Button* const button : {removeLastNodeButton, removeCurrentNodeButton}) bind(button, &CoasterBuildingView::UI_RemoveNode);
    bind(removeSpecialButton, &CoasterBuildingView::UI_RemoveSpecialInsert);
    bind(addSpecialButton, &CoasterBuildingView::UI_SpecialInsert);
    bind(undoButton, &CoasterBuildingView::UI_UndoLastAction);
    bind(deleteTrackButton, &CoasterBuildingView::UI_DeleteCoasterTracks);
    // Also one action for two looks of the same switch; Refresh shows the one that fits the
    // current influence.
    for (engine::Button* const button : {smallEffectSizeButton, wideEffectSizeButton})
        bind(button, &CoasterBuildingView::UI_ToggleEffectSize);
    bind(unselectNodeButton, &CoasterBuildingView::UI_UnselectNode);
    bind(mirrorSpecialPieceButton, &CoasterBuildingView::UI_SpecialMirror);
    bind(trainModifierButton, &CoasterBuildingView::UI_TrainModifier);
    bind(stationModiferButton, &CoasterBuildingView::UI_StationModifier);
    bind(flattenButton, &CoasterBuildingView::UI_FlattenTrack);
}

// ---- What fits the selection

void CoasterEditButtonsPanel::Refresh(const TrackEditor& editor) {
    const NodeSelectionContext context = editor.GetNodeSelectionContext();
    // A special piece and a node are the two kinds of selection. With neither, the station's
    // buttons take over.
    const bool isPiece = editor.SpecialtyPieceUnderEdition() != nullptr, isNode = editor.ControlSuperNode() != nullptr;
    const bool isStation = !isPiece && !isNode, onlyFalls = editor.Limits().OnlyFalls();
    // A finished track with changes offers the test run. An unfinished one, or one without
    // changes, offers the exit in the same place, so just one of the two is seen while nothing is
    // selected.
    const bool isTested = editor.IsFinished() && editor.CoasterHasBeenModified();
    SetShown(runTestButton, isStation && isTested);
    SetShown(exitModeButton_Red, isStation && !isTested);
    SetShown(removeLastNodeButton, isStation);
    SetShown(removeCurrentNodeButton, isNode);
    SetShown(removeSpecialButton, isPiece);
    SetShown(deleteTrackButton, isStation);
    SetShown(unselectNodeButton, !isStation);
    SetShown(mirrorSpecialPieceButton, isPiece);
    // Coasters that only fall get the flatten button in place of the effect sizes.
    SetShown(flattenButton, isNode && onlyFalls);
    SetShown(smallEffectSizeButton, isNode && !onlyFalls && editor.GetInfluenceType() == InfluenceType::None);
    SetShown(wideEffectSizeButton, isNode && !onlyFalls && editor.GetInfluenceType() != InfluenceType::None);

    const CardCatalogue& cards = CardDatabase::Catalogue();
    // Without a fitting card these buttons are hidden, not explained: there is nothing the player
    // could do with them here.
    SetShown(addSpecialButton, isNode && HasCards(cards.coasterSpecialInsertDatabase, editor));
    SetShown(trainModifierButton, isStation && HasCards(cards.coasterTrainModifierDatabase, editor));
    SetShown(stationModiferButton, isStation && HasCards(cards.coasterStationModifierDatabase, editor));
    ExplainButtons(editor, context);
}

void CoasterEditButtonsPanel::ExplainButtons(const TrackEditor& editor, NodeSelectionContext context) {
    // With no action left to take back there are two reasons: a coaster that was modified gets its
    // own text, an untouched one hears that there is nothing to undo.
    Explain(undoButton, editor.GetNumberOfActions()       ? ""
                        : editor.CoasterHasBeenModified() ? "view__coaster_builder__error__undo"
                                                          : "view__coaster_builder__error__nothing_undo");
    const bool canRemoveLast = editor.GetRemoveContext() == RemoveLastContext::removable;
    // A track of exactly the maximum length still passes; only one beyond it is too long.
    const bool isTooLong = editor.Track().Length() > editor.Limits().maxDrawingLength;
    // On a closed track the last node can't take an insert. The node is checked first, as there is
    // none while nothing is selected.
    const bool isClosedEnd =
        editor.ControlSuperNode() && editor.Track().IsClosed() && editor.IsTheLastNode(editor.ControlSuperNode()->MainNodeIndex());
    Explain(removeLastNodeButton, canRemoveLast ? "" : "view__coaster_builder__error__cant_remove_first_node");
    Explain(removeCurrentNodeButton, context == NodeSelectionContext::firstNode ? "view__coaster_builder__error__cant_remove_first_node"
                                     : context == NodeSelectionContext::nonRemovableNode ? "view__coaster_builder__error__prevent_stretch"
                                                                                         : "");
    // The first reason that applies is the one shown. A track that is too long, with its first
    // node selected, reports the length and not the node.
    Explain(addSpecialButton, isTooLong                                    ? "view__coaster_builder__error__insert_hard_cap"
                              : context == NodeSelectionContext::firstNode ? "view__coaster_builder__error__cant_insert_first"
                              : isClosedEnd                                ? "view__coaster_builder__error__cant_insert_last"
                                                                           : "");
    const SpecialtyPiece* const piece = editor.SpecialtyPieceUnderEdition();
    // Without a piece the text stays empty, as the button is hidden then anyway. A piece without a
    // card counts as one that can't be mirrored.
    Explain(mirrorSpecialPieceButton,
            !piece || (piece->Card() && piece->Card()->isMirroreable) ? "" : "view__coaster_builder__error__no_mirror");
}

void CoasterEditButtonsPanel::ShowButtonsPanel() { Host().SetActive(true); }
// Only the panel itself is switched; what Refresh chose for the single buttons stays for the next
// time it is shown.
void CoasterEditButtonsPanel::HideButtonsPanel() { Host().SetActive(false); }
bool CoasterEditButtonsPanel::CanUnselectNode() const { return IsUsable(unselectNodeButton); }
// False as soon as a node or piece is selected, just like CanExitMode, because Refresh hides both
// buttons then.
bool CoasterEditButtonsPanel::CanRunTestMode() const { return IsUsable(runTestButton); }
bool CoasterEditButtonsPanel::CanExitMode() const { return IsUsable(exitModeButton_Red); }

}  // namespace Kelvane::Orvo
