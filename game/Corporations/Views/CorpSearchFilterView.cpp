/*
 * Turns what is typed into two input fields into one query for the corporation search, then
 * closes. A name that is left after trimming decides alone, and without one the level does.
 * GetLevel serves both the text that is put back when the level field is left and the query
 * itself, so the level shown and the level searched for agree.
 */
#include "game/Corporations/Views/CorpSearchFilterView.h"

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/CorpForm.h"
#include "game/Corporations/Views/CorpSearchView.h"
#include "game/Player/Account.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(CorpSearchFilterView, inputFieldCorpName, inputFieldAveragePlayerLevel, applyButton)
REFLECT_BASE(CorpSearchFilterView, CorpView)
REFLECT_OPERATIONS(CorpSearchFilterView, UI_ApplyFilter)

void CorpSearchFilterView::OnStarted() {
    inputFieldCorpName->SetCharacterLimit(CorporationManager::Instance()->Rules().details.corpNameCharacterLimit);
    inputFieldCorpName->SetFilter(&CorpForm::FilterName);
    // Three characters keep the level at 999 or below.
    inputFieldAveragePlayerLevel->SetCharacterLimit(3);
    inputFieldAveragePlayerLevel->SetFilter(&CorpForm::FilterNumber);
    inputFieldAveragePlayerLevel->SetText(std::to_string(Account::GetPlayerLevel()));
    inputFieldAveragePlayerLevel->OnLeft().Add({this, [this] { inputFieldAveragePlayerLevel->SetText(std::to_string(GetLevel())); }});
}

// There are no members below the level that corporations open with.
int32_t CorpSearchFilterView::GetLevel() const {
    const int32_t least = CorporationManager::Instance()->Rules().details.playerLevel;
    // Text that is no number, an empty field for one, counts as the least level. With a least
    // level of 10, "7" gives 10 and "25" stays 25.
    return std::max(least, engine::ParseNumber<int32_t>(inputFieldAveragePlayerLevel->GetText()).value_or(least));
}

void CorpSearchFilterView::UI_ApplyFilter() {
    // Trimmed first, so that a name of blanks alone counts as no name and the level is used.
    const std::string name(engine::Trim(inputFieldCorpName->GetText()));
    ViewManager::Instance().UpdateView(View::CorpSearchView,
                                       name.empty() ? CorpSearchView::Query{{}, GetLevel()} : CorpSearchView::Query{name});
    UI_CloseView();
}

}  // namespace Kelvane::Orvo
