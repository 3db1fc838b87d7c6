/*
 * Fills a strip of tabs from a list of menu rows and reports which row was tapped. Show compares
 * the new rows with those it holds: other rows give the buttons new names and pictures and let
 * them pop in, while the same rows only go through Highlight. A row and its button share one
 * index, and there may be more buttons than rows, with the surplus hidden. A tap comes back
 * through Choose, which hands the row to the callback given to Initialize.
 */
#include "game/ParkEditor/BuildMenu/CategoryStrip.h"

#include <algorithm>

#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/ParkEditor/BuildMenu/BuildMenuCards.h"
#include "game/ParkEditor/BuildMenu/BuildMenuSelection.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CategoryStrip, buttonTemplate, scrollRect)

namespace Kelvane::Orvo {
namespace {

constexpr float SECONDS_BETWEEN_BUTTONS = 0.025f;

// Only these three keys count: rows that differ merely in name or icon pass as the same, and Show
// leaves their buttons as they are drawn.
bool IsSame(const BuildMenuFilter& a, const BuildMenuFilter& b) {
    return a.category == b.category && a.subCategory == b.subCategory && a.filter == b.filter;
}
bool IsSelected(const BuildMenuFilter& row) {
    const BuildMenuSelection& selection = BuildMenuSelection::Instance();
    // None in the row matches whatever is selected, so the tab of a category stays lit while any
    // of its sub-categories is open.
    return row.category == selection.category && (row.subCategory == SubCategoryEnum::None || row.subCategory == selection.subCategory) &&
           (row.filter == FilterEnum::None || row.filter == selection.filter);
}
// The regular park shows all that there is to win.
bool IsEmpty(const BuildMenuFilter& row) {
    const ParkState state = ParkEditor::GetCurrentParkState();
    if ((state == ParkState::RegularMode || state == ParkState::None) && !SystemManager::IsPlayingScenario()) return false;
    // The narrowest key that the row has decides: filter, then sub-category, then category.
    if (row.filter != FilterEnum::None) return CardDatabase::IsFilterEmpty(row.category, row.subCategory, row.filter);
    return row.subCategory != SubCategoryEnum::None ? CardDatabase::IsSubCategoryEmpty(row.category, row.subCategory)
                                                    : CardDatabase::IsCategoryEmpty(row.category);
}
std::shared_ptr<engine::Picture> GetImage(const std::string& icon) {
    const std::string path = "BuildMenu/" + icon;
    auto picture = engine::Assets::Load<engine::Picture>(path);
    if (!picture) DebugTools::LogError("Did not find PE Icon " + path);
    return picture;
}

}  // namespace

void CategoryStrip::Show(std::vector<BuildMenuFilter> newRows) {
    // Has to be asked before the move below, which overwrites the old rows.
    const bool isNew = !std::ranges::equal(rows, newRows, IsSame);
    rows = std::move(newRows);
    if (!isNew) return Highlight();
    for (size_t i = 0; i < rows.size(); ++i) {
        CategoryButton& button = GetButton(i);
        button.SetName(Localized(rows[i].displayName));
        button.SetImageVisible(rows[i].filter == FilterEnum::None);
        if (rows[i].filter == FilterEnum::None) button.SetImage(GetImage(rows[i].icon));
    }
    // Runs after the loop that made the missing buttons: with 8 buttons and 5 rows, 0 to 4 show
    // and 5 to 7 hide.
    for (size_t i = 0; i < buttons.size(); ++i) SetShown(buttons[i], i < rows.size());
    SetScrollPosition(0);
    Highlight();
    // The former run would go on popping beside the new one.
    popping.Stop();
    popping = StartTask(PopOneByOne());
}

CategoryButton& CategoryStrip::GetButton(size_t i) {
    if (buttons.empty()) SetShown(buttonTemplate, false);
    while (buttons.size() <= i) {
        engine::SceneObject& made = engine::SceneObject::Copy(buttonTemplate->Host(), buttonTemplate->Host().Parent());
        buttons.push_back(made.Get<CategoryButton>());
        // Buttons are neither removed nor reordered, so the place caught here stays right,
        // whichever row the button shows later.
        buttons.back()->SetOnSelectCategory({this, [this, place = buttons.size() - 1] { Choose(place); }});
    }
    return *buttons[i];
}

// What they count: cards to upgrade, buildings in the box, or news.
static const char* BadgeColor() {
    return BuildMenuSelection::Instance().filterUpgrade                 ? "grass"
           : ParkEditor::GetCurrentParkState() == ParkState::EditorMode ? "sea"
                                                                        : "rose";
}

void CategoryStrip::Highlight() {
    for (size_t i = 0; i < rows.size(); ++i) {
        const BuildMenuFilter& row = rows[i];
        const bool isSelected = IsSelected(row);
        buttons[i]->ForceResetIsEmptyAndRefresh(isSelected, IsEmpty(row));
        buttons[i]->SetBadgeColor(BadgeColor());
        buttons[i]->UpdateRedBadgeUI(isSelected ? 0 : BuildMenuCards::GetRedBadgeCount(row.category, row.subCategory, row.filter));
    }
}

engine::Task<> CategoryStrip::PopOneByOne() {
    for (size_t i = 0; i < rows.size(); ++i) {
        buttons[i]->Pop();
        co_await engine::Seconds(SECONDS_BETWEEN_BUTTONS);
    }
}

void CategoryStrip::Choose(size_t i) {
    if (i >= rows.size()) return;
    const BuildMenuFilter row = rows[i];  // the answer may be other rows
    onChosen(row, buttons[i]->IsEmpty());
}

float CategoryStrip::GetScrollPosition() const { return scrollRect ? scrollRect->HorizontalNormalizedPosition() : 0; }
void CategoryStrip::SetScrollPosition(float position) {
    if (scrollRect) scrollRect->SetHorizontalNormalizedPosition(position);
}

}  // namespace Kelvane::Orvo
