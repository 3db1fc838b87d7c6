/*
 * Works out whether one choice in the path or fence menu is locked, greyed or hidden, and passes
 * presses on to the callback set from outside. Locking follows the player's level, the account's
 * unlocked fences and the cards in the inventory; hiding also looks at the park, the season and
 * the card catalogue. The look is only set on creation and in RefreshLock, so that has to run
 * again when any of these change.
 */
#include "game/ParkEditor/TerraformFenceButton.h"

#include <algorithm>

#include "engine/render/Material.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Theme.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::TerraformFenceButton, fenceButtonID, filter, seasonal, fenceImage, lockImage)

namespace Kelvane::Orvo {

void TerraformFenceButton::OnCreated() {
    RefreshLock();
    if (auto* const button = Host().Get<engine::Button>()) button->OnClick().Add({this, [this] { onPressed(*this); }});
}

std::string TerraformFenceButton::NameOf(FilterEnum fence) {
    const auto season = [](FilterEnum value) { return SeasonalManager::Instance()->GetSeasonLocalizedName(value); };
    return Localization::Instance()->GetLocalizedStringFromEnum<FenceTypeLocKey>(fence, season);
}
std::shared_ptr<engine::Picture> TerraformFenceButton::GetSpriteUsed() const { return fenceImage ? fenceImage->GetPicture() : nullptr; }

// The order of the checks matters: too low a level locks even a fence that the account has
// unlocked, and one with neither filter nor season is free once the level is reached. Without an
// inventory, the rest count as locked.
bool TerraformFenceButton::IsFenceLocked() const {
    if (!lockImage) return false;
    const auto requirements = RequirementPerFeatureManager::Instance();
    if (requirements && Account::GetPlayerLevel() < requirements->GetFencesUnlockLevel()) return true;
    if (GetFenceID() == FilterEnum::None || (Account::HasInstance() && Account::Instance()->IsFenceUnlocked(fenceButtonID))) return false;
    const CardInventory* const inventory = CardInventory::Instance();
    if (!inventory) return true;
    if (filter == FilterEnum::Color && inventory->IsOwningEnoughColors()) return false;
    if (filter != FilterEnum::None && inventory->IsOwningAllFilterProps(filter, filter == FilterEnum::Statue)) return false;
    // Without a season the filter's collection was the last chance, so the fence stays locked.
    // With one, owning all of its props is enough, even if the filter's own are incomplete.
    return seasonal == FilterEnum::None || !inventory->IsOwningAllSeasonalProps(seasonal);
}

// A fence can be had as soon as its collection has cards.
static bool HasCollection(FilterEnum filter, FilterEnum season) {
    if (filter == FilterEnum::None && season == FilterEnum::None) return true;
    // Color passes without a look at the catalogue. For the others a season, if set, decides alone
    // and the filter is ignored.
    return filter == FilterEnum::Color || std::ranges::any_of(CardDatabase::Catalogue().propMenuDatabase, [&](const auto& prop) {
               return season == FilterEnum::None ? prop->filter == filter && prop->seasonal == FilterEnum::None : prop->seasonal == season;
           });
}

void TerraformFenceButton::RefreshLock() {
    const bool isMainPark = SystemManager::IsPlayingMainPark();
    const bool isLocked = isMainPark && IsFenceLocked();
    const bool isForSeason = seasonal != FilterEnum::None;
    const SeasonalManager* const seasons = SeasonalManager::Instance();
    const bool isOutOfReach = (isForSeason && seasons && seasons->CurrentSeason() != seasonal) || !HasCollection(filter, seasonal);
    // In the main park a locked fence still shows as long as it can be had, and an unlocked one
    // shows in any season. Elsewhere isLocked is false, so neither lock nor grey appears, and
    // lockable fences of a season or of Statue are hidden instead.
    const bool isHidden = isMainPark ? isLocked && isOutOfReach : lockImage && (isForSeason || filter == FilterEnum::Statue);
    Host().SetActive(!isHidden);
    SetShown(lockImage, isLocked);
    if (fenceImage) fenceImage->SetMaterial(isLocked ? engine::Assets::Load<engine::Material>("VFX/UI_Grayscale") : nullptr);
}

void TerraformFenceButton::SetChosen(bool isChosen) {
    if (auto* const ground = Host().Get<engine::Image>())
        ground->SetColor(engine::Theme::Current().FindColor(isChosen ? "sun" : "white").value_or(engine::Color::WHITE));
}

}  // namespace Kelvane::Orvo
