/*
 * Fills a popup that tells for each kind of stamp how many levels away the next one is, how many
 * it pays and how often it comes. On start RefreshView takes the account's level, searches the
 * level table upwards from there and hands each element the level found for its kind. Level 0
 * stands for no further stamps and hides the element.
 */
#include "game/Player/PrestigeLevelsInfoPopupView.h"

#include <map>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(StampsRewardDisplayElements, stampRarity, nextLevelForRewardLabel, rewardsAmountLabel, rewardDetailsLabel)
REFLECT(PrestigeLevelsInfoPopupView, currentRewardsLabel, maxLevelMessage, stampsRewardsElements)
REFLECT_BASE(PrestigeLevelsInfoPopupView, BaseView)
REFLECT_OPERATIONS(PrestigeLevelsInfoPopupView, UI_CloseView)

namespace {

constexpr const char *CURRENT_LEVEL = "view__main_hud__tooltip__player_level__prestige_details__current_level_rewards",
                     *NEXT_LEVEL = "view__main_hud__tooltip__player_level__prestige_details__next_level_for_reward",
                     *DETAILS = "view__main_hud__tooltip__player_level__prestige_details__reward_details";

// Each kind's next level. One level is told for one kind only, so that the player sees three different ones.
std::map<CurrencyTypeEnum, int32_t> FindNextStamps(int32_t playerLevel) {
    constexpr CurrencyTypeEnum KINDS[] = {CurrencyTypeEnum::StampCommon, CurrencyTypeEnum::StampRare, CurrencyTypeEnum::StampEpic};
    std::map<CurrencyTypeEnum, int32_t> found;
    // The order of KINDS settles who gets a level that pays several. If 51 pays common and rare
    // stamps and 52 pays rare ones, a player at 50 is told 51 for common and 52 for rare. A kind
    // already found no longer claims a level, so the next kind can have it.
    for (int32_t level = playerLevel + 1; level <= PlayerLevel::GetTotalLevels() && found.size() < std::size(KINDS); ++level)
        for (const CurrencyTypeEnum kind : KINDS)
            if (!found.contains(kind) && PlayerLevel::GetCurrencyLevelRewardsOfType(kind, level) > 0) {
                found[kind] = level;
                break;
            }
    return found;
}

}  // namespace

void PrestigeLevelsInfoPopupView::RefreshView() {
    const int32_t level = Account::GetPlayerLevel();
    const bool isLast = level == PlayerLevel::GetTotalLevels();
    SetShown(maxLevelMessage, isLast);
    SetTextOrHide(currentRewardsLabel, isLast ? "" : Localization::Instance()->GetFormatted(CURRENT_LEVEL, level));
    auto next = FindNextStamps(level);
    // A kind that the search didn't find gets a 0 from the map's operator[], which hides its
    // element just as the last level does.
    for (const auto& element : stampsRewardsElements)
        if (element) element->Show(isLast ? 0 : next[element->stampRarity]);
}

void StampsRewardDisplayElements::Show(int32_t nextLevel) {
    Host().SetActive(nextLevel > 0);
    if (nextLevel <= 0) return;
    const Localization& texts = *Localization::Instance();
    // Shows the distance, not the level: at level 52 with stamps at 55 it is 3.
    SetText(nextLevelForRewardLabel, texts.GetFormatted(NEXT_LEVEL, nextLevel - Account::GetPlayerLevel()));
    SetText(rewardsAmountLabel, "×" + std::to_string(PlayerLevel::GetCurrencyLevelRewardsOfType(stampRarity, nextLevel)));
    const std::string ratio = PlayerLevel::GetStampsPerLevelRatioInfo(stampRarity);  // "5/10"
    const size_t slash = ratio.find('/');
    // "5/10" is split into "5" and "10" for the text; without a slash the label stays empty.
    SetText(rewardDetailsLabel, slash == ratio.npos ? "" : texts.GetFormatted(DETAILS, ratio.substr(0, slash), ratio.substr(slash + 1)));
}

}  // namespace Kelvane::Orvo
