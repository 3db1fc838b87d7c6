#include "game/SaveManager/GameVersionUtils.h"

#include "engine/app/Engine.h"
#include "game/Core/Configuration.h"
#include "game/Core/ModalPanelsManager.h"
#include "game/Core/SystemManager.h"
#include "game/Core/Version.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewEnum.h"

namespace Kelvane::Orvo {

bool GameVersionUtils::IsCurrentVersionValid(std::string_view minVersion) {
    const auto current = Version::Parse(engine::Engine::Get().GetHost().GetDevice().applicationVersion);
    const auto least = Version::Parse(minVersion);
    return current && least && *current >= *least;
}

void GameVersionUtils::ShowVersionIncompatibilityPopup(const std::string& popupTitle, const std::string& popupMessage,
                                                       const std::string& errorToShow, const std::string& minimumVersion) {
    auto dialog = engine::Make<GameDialog>(engine::Format(Localized(popupMessage), minimumVersion));
    dialog->title = Localized(popupTitle);
    dialog->acceptButtonString = Localized("popup__min_version__get_latest");
    dialog->acceptButtonCallbackData = std::string_view(errorToShow);
    dialog->acceptButtonCallback = &GameVersionUtils::UI_GetLatestButtonPressed;
    dialog->closeButtonEnabled = false;
    dialog->shouldDismissOnButtonClicked = false;
    SystemManager::Instance()->modalPanelsManager->RequestImmediateDisplay({View::GameDialogView, dialog, {}, false});
}

void GameVersionUtils::UI_GetLatestButtonPressed(const engine::Data& data, GameDialogView*) {
    engine::Engine::Get().GetHost().OpenAddress(Configuration::STORE_PAGE);
    const std::string* const tag = data.As<std::string>();
    SystemManager::Instance()->CloseGame("error_need_reload", tag ? *tag : "GameVersionUtils:UI_GetLatestButtonPressed");
}

}  // namespace Kelvane::Orvo
