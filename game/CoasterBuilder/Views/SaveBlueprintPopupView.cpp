/*
 * Saves a coaster as a blueprint and asks first if its slot is taken. SaveOrAsk either saves at
 * once or requests the pop-up with the same info; TransitionIn then shows the current design
 * beside the saved one, and UI_SaveCurrentDesign goes through with it. Both ways end in Save, so
 * message and return command are the same.
 */
#include "game/CoasterBuilder/Views/SaveBlueprintPopupView.h"

#include "engine/core/DateTime.h"
#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterEditEINResultsInfo.h"
#include "game/CoasterBuilder/Views/CoasterRecipeElement.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::BlueprintDesignUI, excitementValue, excitementRating, intensityValue, intensityRating, nauseaValue, nauseaRating,
        coasterTypeText, coasterTypeIcon, creationTime, recipeElement, categoryScroll)
REFLECT(Kelvane::Orvo::SaveBlueprintPopupView, currentDesign, savedDesign)
REFLECT_BASE(Kelvane::Orvo::SaveBlueprintPopupView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::SaveBlueprintPopupView, UI_SaveCurrentDesign, UI_CloseButtonTapped)

namespace Kelvane::Orvo {

// ---- A design

void BlueprintDesignUI::Show(const CoasterSaveData& record, const BaseCardData& coaster) {
    // Number and name come from the same value; the stat is needed because the name depends on it.
    const auto rate = [](engine::Label* number, engine::Label* name, StatEnum stat, int32_t value) {
        SetText(number, engine::ToText(value));
        SetText(name, CoasterEditEINResultsInfo::NameOfRating(stat, value));
    };
    rate(excitementValue, excitementRating, StatEnum::Excitement, record.excitement);
    rate(intensityValue, intensityRating, StatEnum::Intensity, record.intensity);
    rate(nauseaValue, nauseaRating, StatEnum::Nausea, record.nausea);
    SetText(coasterTypeText, Localization::Instance()->GetLocalizedStringFromEnum<CoasterTypeToLocKey>(coaster.GetCoasterType()));
    // A card without a picture leaves the icon as it is.
    if (const auto picture = coaster.GetImage(); picture && coasterTypeIcon) coasterTypeIcon->SetPicture(picture);
    if (!record.creationDate.empty()) {
        const engine::DateTime now = TimeManager::Instance().GetDateTime();
        // The day comes before the month. A date that cannot be read counts as now, which gives an
        // age of 0 seconds; one from 90 minutes ago gives 5400.
        const engine::DateTime made = engine::ParseDate(record.creationDate, "dd/MM/yyyy HH:mm:ss").value_or(now);
        SetText(creationTime,
                Localization::Instance()->GetFormatted("view__save_blueprint__created",
                                                       Localization::Instance()->StringFormatSeconds((now - made).TotalSeconds(), true)));
    }
    ShowRecipe(record);
}

// One picture for each card built into it.
void BlueprintDesignUI::ShowRecipe(const CoasterSaveData& record) {
    if (!recipeElement) return;
    engine::SceneObject& list = *recipeElement->Host().Parent();
    // The pattern is a child of this list as well, so it is hidden along with the pictures of an
    // earlier call.
    for (engine::SceneObject* const shown : list.Children()) shown->SetActive(false);
    const auto add = [&](const std::string& cardId) {
        const auto card = CardDatabase::GetCardByIdentificationName(cardId);
        // An id without a card, such as that of a modifier that is not in the database, gets no
        // picture.
        if (!card) return;
        engine::SceneObject& element = engine::SceneObject::Copy(recipeElement->Host(), &list);
        // The pattern was just switched off, so its copy has to be switched on.
        element.SetActive(true);
        element.Get<CoasterRecipeElement>()->AssignSprite(card->GetImage());
    };
    // A piece that stands in the record twice gets two pictures. Station and train follow behind
    // the pieces.
    for (const SpecialtyPieceData& piece : record.specialtyPieces) add(piece.identificationName);
    add(record.coasterStationModifierDataIDName);
    add(record.coasterTrainModifierDataIDName);
}

// ---- The pop-up

static void Save(const SaveBlueprintPopupView::BlueprintSavingInfo& info) {
    // Writes to the slot without asking; whether it is taken must be settled before.
    CoasterSaveData::SaveCoasterBlueprint(*info.coasterEntity, info.blueprintSlot);
    GameWarningMessageView::ShowGameWarningLocalizedMessage("view__save_blueprint_popup__saved", GameWarningMessageType::Normal);
    CoasterBuildingView::SendCommand({.command = CoasterBuildingViewCommand::RETURN_FROM_SAVE_POPUP});
}
void SaveBlueprintPopupView::SaveOrAsk(const BlueprintSavingInfo& info) {
    // The slot is looked up together with the coaster's card, so the same slot number under
    // another card does not count as taken.
    if (CoasterSaveData::DoesCoasterBlueprintExist(info.coasterEntity->card->identificationName, info.blueprintSlot))
        return ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::SaveBlueprintPopupView, .viewParameters = info});
    Save(info);
}

bool SaveBlueprintPopupView::TransitionIn(const engine::Data& data) {
    const auto* const given = data.As<BlueprintSavingInfo>();
    // Without a coaster there is nothing to compare or save, so the pop-up does not open.
    if (!given || !given->coasterEntity) return Refuse();
    // Kept for the button, which is pressed long after this call.
    info = *given;
    ParkEntity& coaster = *info.coasterEntity;
    // The coaster is turned into a save record first, so that both designs go through the same
    // Show.
    if (currentDesign) currentDesign->Show(*CoasterSaveData::CreateSaveDataObject(coaster), *coaster.card);
    const auto saved = BlueprintCoasterData::GetCustomBlueprintCoasterData(coaster.card->GetCoasterType(), info.blueprintSlot);
    const auto record = saved ? saved->LoadCustomBlueprintSaveData() : nullptr;
    // If the record cannot be loaded, the saved side is left as it is and the pop-up still opens.
    if (record && savedDesign) savedDesign->Show(*record, *coaster.card);
    return BaseView::TransitionIn(data);
}

void SaveBlueprintPopupView::UI_SaveCurrentDesign() {
    // The pop-up goes first, then Save shows its message and sends the builder back.
    Close();
    Save(info);
}
// Leaves the saved blueprint as it is and sends no command.
void SaveBlueprintPopupView::UI_CloseButtonTapped() { Close(); }

}  // namespace Kelvane::Orvo
