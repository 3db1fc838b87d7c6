#include "game/Social/EditPlayerNicknameView.h"

#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Social/ProfanityDialog.h"

namespace Kelvane::Orvo {

REFLECT(PlayerNicknameChangePriceData, price)
REFLECT_ROW(PlayerNicknameChangePriceData, .table = "PlayerNicknameChangePrice")

REFLECT(EditPlayerNicknameView, userNameInputField, confirmButton, changeCostLabel, message, profanityDialog)
REFLECT_BASE(EditPlayerNicknameView, QuestionView)
REFLECT_OPERATIONS(EditPlayerNicknameView, UI_ConfirmNameChange)

void EditPlayerNicknameView::TransitionIn() { NOT_BUILT_YET(""); }
void EditPlayerNicknameView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void EditPlayerNicknameView::UI_ConfirmNameChange() { NOT_BUILT_YET(""); }
void EditPlayerNicknameView::OnBackButtonPressedCallBack() { NOT_BUILT_YET(""); }
uint64_t EditPlayerNicknameView::GetPrice() const {
    NOT_BUILT_YET("");
    return 0;
}
bool EditPlayerNicknameView::IsInputValid() const {
    NOT_BUILT_YET("");
    return false;
}
void EditPlayerNicknameView::OnRenamed(uint64_t) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
