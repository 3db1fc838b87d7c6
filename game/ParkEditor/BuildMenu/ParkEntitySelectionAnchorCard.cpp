/*
 * Counts how many cards of a collection the player owns and shows the fence that the full
 * collection unlocks, in grey with a progress bar until it is done. Show works it all out anew
 * from the card database and the account on each call and keeps no counts between calls. The three
 * fence lists run side by side, so one index found from the filter picks the id and the picture.
 */
#include "game/ParkEditor/BuildMenu/ParkEntitySelectionAnchorCard.h"

#include <algorithm>

#include "engine/render/Material.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Achievements/AchievementManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ParkEntitySelectionAnchorCard, fenceFilters, fenceIds, fencePictures, fenceImage, completed, title, description,
        progress, progressBar, amount)

namespace Kelvane::Orvo {

bool ParkEntitySelectionAnchorCard::HasFence(FilterEnum filter) const { return std::ranges::count(fenceFilters, filter) > 0; }

void ParkEntitySelectionAnchorCard::Show(CategoryEnum category, SubCategoryEnum subCategory, FilterEnum filter) {
    int32_t owned = 0, required = 0;
    for (const auto& card : CardDatabase::GetCardsByCat(category, subCategory, filter)) {
        const bool isSecret =
            !card->IsCardOwned() && !card->achievementUnlock.empty() && !AchievementManager::IsVisible(card->achievementUnlock);
        // A secret card joins both counts once it is owned: 9 of 9 with one still hidden becomes
        // 10 of 10.
        if (card->removeFromCollectionCalculation || isSecret) continue;
        ++required;
        owned += card->IsCardOwned();
    }
    // An unknown filter gives the length of fenceFilters, which the bounds checks below turn away
    // while the other lists are no longer than that.
    const auto place = static_cast<size_t>(std::ranges::find(fenceFilters, filter) - fenceFilters.begin());
    // A fence already unlocked stays done even if the collection has since grown; required > 0
    // keeps an empty one, 0 of 0, from passing as complete.
    const bool isDone =
        (place < fenceIds.size() && Account::Instance()->IsFenceUnlocked(fenceIds[place])) || (required > 0 && owned >= required);
    const auto& rows = CardDatabase::Catalogue().buildMenuFilterDatabase;
    const auto row = std::ranges::find(rows, filter, &BuildMenuFilter::filter);

    if (fenceImage && place < fencePictures.size())
        fenceImage->SetPicture(engine::Assets::Load<engine::Picture>("Portraits/" + fencePictures[place]));
    if (fenceImage) fenceImage->SetMaterial(isDone ? nullptr : engine::Assets::Load<engine::Material>("VFX/UI_Grayscale"));
    SetShown(completed, isDone);
    SetText(title, Localized(isDone ? "view__build_menu__unlocked_collection" : "view__build_menu__complete_collection"));
    if (row != rows.end())
        SetText(description, Localization::Instance()->GetFormatted("view__build_menu__fence_name", Localized(row->displayName)));
    SetShown(progress, !isDone);
    // Nothing to collect gives 0 instead of a division by zero.
    if (progressBar) progressBar->SetProgressBarFill(required > 0 ? static_cast<float>(owned) / static_cast<float>(required) : 0);
    SetText(amount, engine::Format("{0} / {1}", owned, required));
}

void ParkEntitySelectionAnchorCard::OnPointerDown(const engine::PointerEvent&) {
    GameWarningMessageView::ShowGameWarningLocalizedMessage("view__build_menu__error_message__fence_unlocked",
                                                            GameWarningMessageType::Normal);
}

}  // namespace Kelvane::Orvo
