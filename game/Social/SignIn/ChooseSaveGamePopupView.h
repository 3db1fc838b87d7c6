#pragma once
#include "engine/core/Callback.h"
#include "game/Social/SignIn/ChooseSaveGameUIFeedback.h"
#include "game/ViewManager/BaseView.h"

namespace engine {
class Label;
}
namespace services {
struct GetUserDataResult;
}

namespace Kelvane::Orvo {

// Shows the save on this device beside that of another account, and lets the player keep one of them. Its data tells whether a social
// network (true) or the platform's gaming network asks. At the start the save manager hears the choice, later the account layer.
class ChooseSaveGamePopupView final : public BaseView {
public:
    REFLECTED;
    enum class SaveGameType : int32_t { Online, Local };

    // While it is set, the save manager waits for the choice: true stands for the online save.
    static engine::Callback<bool>& UserSelectionCallback();
    static bool IsRequestedFromSaveManager() { return static_cast<bool>(UserSelectionCallback()); }

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void UpdateView(const engine::Data& data) override;

    void UI_SelectSaveChoice(SaveGameType choice);
    void UI_GoBackToChoose();
    void UI_TakeOnlineSave();
    void UI_TakeLocalSave();
    void UI_ShowInformationPopup();
    void UI_CloseView();

private:
    void OnBackButtonPressedCallBack() override {}  // the player has to choose
    struct FamilyKeys {
        const char *message, *title, *dismiss, *cancel;
    };
    FamilyKeys Keys() const;
    void ShowSaves();
    void AskForLastSession();
    void ShowLastSession(const std::string& playerId, const services::GetUserDataResult& result);
    bool AnswerSaveManager(bool isOnlineSave);
    void GoBackToPark();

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
    engine::Button* CloseButton = nullptr;
    engine::Label* DismissMessage = nullptr;
    engine::Label* Message = nullptr;
    engine::Label* messageConfirmText = nullptr;
    engine::SceneObject* confirmChoicePanel = nullptr;
    bool IsGamingNetworkPopup = false;
};

}  // namespace Kelvane::Orvo
