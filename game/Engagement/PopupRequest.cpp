/*
 * Turns the JSON text of a pop-up request into a PopupRequest whose contents are parsed as well.
 * It reads in two stages: first the envelope with popupId and popupValue, then popupValue, itself
 * JSON text, with the reader that popupId selects. When the second stage yields no data, the
 * request as a whole is refused, so the caller has one result to check.
 */
#include "game/Engagement/PopupRequest.h"

#include "engine/core/Text.h"
#include "game/Core/DebugTools.h"
#include "game/DynamicPopups/PopupDisplayData.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameDialogUtils.h"

namespace Kelvane::Orvo {

REFLECT(PopupRequest, popupId, popupValue)

namespace {

// The error is empty when all went well.
template <class T>
std::string Read(std::string_view json, T& record) {
    engine::ReadReport report;
    if (!engine::ReadRecord(json, record, &report)) return report.error;
    // A record that could be read but has values that don't fit counts as a failure too; the first
    // of these problems stands for them all.
    return report.problems.empty() ? "" : report.problems.front();
}

engine::Data ReadDialog(std::string_view json) {
    std::shared_ptr<GameDialog> dialog;
    GameDialogUtils::TryGetDialogFromJson(json, dialog);
    return dialog;
}

engine::Data ReadDynamicPopup(std::string_view json) {
    DynamicPopupData parameters;
    const std::string error = Read(json, parameters);
    if (error.empty()) return parameters;
    DebugTools::LogError("Failed JSON deserialization, details: " + error);
    return {};
}

engine::Data TryGetPopupRequestObject(const PopupRequest& request) {
    // The number comes straight from the JSON and may lie outside the enum. It then matches no
    // case and ends at the error line below.
    switch (static_cast<PopupTypeEnum>(request.popupId)) {
        case PopupTypeEnum::GameDialog:
        case PopupTypeEnum::PrelocalizedGameDialog:
            return ReadDialog(request.popupValue);
        case PopupTypeEnum::DynamicPopups:
            return ReadDynamicPopup(request.popupValue);
    }
    DebugTools::LogError("We should not be getting here, check your DDNA campaign data ");
    return {};
}

}  // namespace

std::optional<PopupRequest> PopupRequestUtils::TryGetPopupRequestFromJson(std::string_view jsonString) {
    PopupRequest request;
    if (const std::string error = Read(jsonString, request); !error.empty()) {
        const std::string_view text = engine::Trim(jsonString);
        const std::string line = "Could not convert JSON \"" + std::string(jsonString) + "\"";
        // Blank text and a bare null are logged without the reader's details; the text in the line
        // already tells what was wrong.
        DebugTools::LogError(text.empty() || text == "null" ? line : line + ", details: " + error);
        return {};
    }
    request.popupRequestObject = TryGetPopupRequestObject(request);
    if (request.popupRequestObject.IsNone()) return {};
    return request;
}

}  // namespace Kelvane::Orvo
