#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "game/Social/SignIn/ChooseSaveGameUIFeedback.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}
namespace services {
struct GetUserDataResult;
}

namespace Kelvane::Orvo {

// Shows the save on this device beside that of the account that has logged in, and lets the player keep one of them. The start can't go on
// without a choice.
class ChooseSaveGamePopupView final : public BaseView {
public:
    REFLECTED;
    enum class SaveGameType : int32_t { Online, Local };

    // Set by the save manager, who waits for the choice: true stands for the online save.
    static engine::Callback<bool>& UserSelectionCallback();

    using BaseView::TransitionIn;
    void TransitionIn() override;

    void UI_SelectSaveChoice(SaveGameType choice);
    void UI_GoBackToChoose();
    void UI_TakeOnlineSave();
    void UI_TakeLocalSave();
    void UI_ShowInformationPopup();

private:
    void OnBackButtonPressedCallBack() override {}  // the player has to choose
    void ShowSaves();
    engine::Task<> AskForLastSession();
    void ShowLastSession(const std::string& playerId, const services::GetUserDataResult& result);
    void Answer(bool isOnlineSave);

    ChooseSaveGameUIFeedback* onlineSavegame = nullptr;
    ChooseSaveGameUIFeedback* localSavegame = nullptr;
    ChooseSaveGameUIFeedback* confirmOnlineSavegame = nullptr;
    ChooseSaveGameUIFeedback* confirmLocalSavegame = nullptr;
    engine::Button* onlineSavegameButton = nullptr;
    engine::Button* localSavegameButton = nullptr;
    engine::Button* confirmOnlineSavegameButton = nullptr;
    engine::Button* confirmLocalSavegameButton = nullptr;
    engine::Button* goBackButton = nullptr;
    engine::Button* informationButton = nullptr;
    engine::Label* Message = nullptr;
    engine::Label* messageConfirmText = nullptr;
    engine::SceneObject* confirmChoicePanel = nullptr;
};

VIEW_ID(ChooseSaveGamePopupView)

}  // namespace Kelvane::Orvo
