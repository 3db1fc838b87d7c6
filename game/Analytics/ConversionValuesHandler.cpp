/*
 * Listens to game events and passes a player's first steps on to the attribution service, each at
 * most once. Initialize registers the handler and restores the list of steps already sent;
 * HandleEvent picks out the events that matter, and SendEvent checks the list, sends, and saves
 * the longer list at once so that a restart doesn't repeat the step.
 */
#include "game/Analytics/ConversionValuesHandler.h"

#include <algorithm>

#include "game/Core/Events/EventSystem.h"
#include "game/SaveManager/SaveFileNames.h"
#include "game/Tutorial/TutorialTypes.h"
#include "services/Attribution/AttributionService.h"

namespace Kelvane::Orvo {

REFLECT(AlreadySentConversionValues, conversionValuesSent)

namespace {

constexpr std::string_view TRIGGER_FIRST_TUTORIAL_END = "FirstTutorialEnd";

const char* GetPartnersName(ConversionValuesEvents step) {
    using enum ConversionValuesEvents;
    switch (step) {
        case FirstMapLoaded:
            return "af_1stmaploaded";
        case MadePurchase:
            return "af_purchase";
        case MonetizedAdViewed:
            return "af_adview";
        case TutorialCompleted:
            return "af_tutorial_completion";
        case ReachedLevelFive:
            return "af_level_achieved_5";
        case OpenedStore:
            return "af_checkstore";
    }
    // Reached only by a value outside the enumeration; SendEvent then sends and records nothing.
    return nullptr;
}

}  // namespace

std::string AlreadySentConversionValues::SAVE_PATH() const { return FILENAME_CONVERSION_VALUES; }
AlreadySentConversionValues& AlreadySentConversionValues::CompileSaveData(ConversionValuesHandler& handler) {
    conversionValuesSent = handler.ConversionValuesSent;
    return *this;
}

void ConversionValuesHandler::Initialize() {
    EventSystem::Register<ConversionValuesEvents, TutorialEvent>(this);
    // Without a record, one with the current list is written right away.
    if (const auto record = AlreadySentConversionValues::LoadSaveData())
        ConversionValuesSent = record->conversionValuesSent;
    else
        AlreadySentConversionValues::CreateSaveDataObject(*this)->ForceSave();
}

void ConversionValuesHandler::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (gameEvent.Is<ConversionValuesEvents>()) SendEvent(gameEvent.As<ConversionValuesEvents>());
    // The end of the first tutorial arrives as a tutorial trigger and not as a conversion event,
    // so it is translated here.
    if (const auto* const trigger = gameEvent.Need<TutorialEvent::Tutorial>(data); trigger && *trigger == TRIGGER_FIRST_TUTORIAL_END)
        SendEvent(ConversionValuesEvents::TutorialCompleted);
}

void ConversionValuesHandler::SendEvent(ConversionValuesEvents conversionValuesEvent) {
    const char* const name = GetPartnersName(conversionValuesEvent);
    if (!name || std::ranges::count(ConversionValuesSent, conversionValuesEvent)) return;
    services::AttributionService::Instance().SendEvent(name, {});
    // Recorded only after sending: if the run breaks off in between, the step may be told twice
    // but isn't lost.
    ConversionValuesSent.push_back(conversionValuesEvent);
    AlreadySentConversionValues::CreateSaveDataObject(*this)->ForceSave();
}

}  // namespace Kelvane::Orvo
