/*
 * Turns the shop's purchases and running offers into the player's save data and brings older files
 * to the present form. CompileSaveData reads the shop and writes its dates as text,
 * ConvertFromLegacySaveData moves the old list of starts into the pairs of key and value, and
 * AfterRead tests that those pairs match up.
 */
#include "game/Shop/ShopSaveData.h"

#include <algorithm>

#include "game/Core/Time/DateUtils.h"
#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopOffers.h"

REFLECT(Kelvane::Orvo::ShopSaveData, purchasedPack, purchasedPacksDates, offerDurationPackKey, offerDurationPackValue, offerEnds,
        progressionPackStart, coasterPackStart, levelPackStart, themePackStart, currentThemePack, starterPackStart, progressionPack1Start,
        progressionPack2Start, progressionPack3Start)

namespace Kelvane::Orvo {

std::string ShopSaveData::SAVE_PATH() const { return FILENAME_SHOP; }

// Each pack of the progress that is no offer yet becomes one, if need be without a date.
void ShopSaveData::ConvertFromLegacySaveData() {
    // Place i of the old list belongs to place i of CARD_PACK_PROGRESSION: the start at 1 is that
    // of CardPack_Progression_01. The shorter of the two ends the loop.
    for (size_t i = 0; i < progressionPackStart.size() && i < CARD_PACK_PROGRESSION.size(); ++i) {
        if (std::ranges::count(offerDurationPackKey, CARD_PACK_PROGRESSION[i])) continue;
        offerDurationPackKey.push_back(CARD_PACK_PROGRESSION[i]);
        offerDurationPackValue.push_back(progressionPackStart[i]);
    }
}

// The dates of the purchases aren't tested, since fewer of them than packs is allowed.
bool ShopSaveData::AfterRead() { return AreEquallyLong(offerDurationPackKey, offerDurationPackValue); }

// Appends to the lists, so it needs a fresh object: a filled one would get its rows twice.
ShopSaveData& ShopSaveData::CompileSaveData(Shop& shop) {
    for (const std::string& id : shop.order) {
        purchasedPack.push_back(id);
        purchasedPacksDates.push_back(JsonUtilityX::DateTime2String(shop.purchasedPacks.at(id)));
    }
    for (const auto& [id, start] : shop.offers->starts) {
        const std::string date = JsonUtilityX::DateTime2String(start);
        if (id == ShopOffers::COASTERS_HALF_PRICE) {
            coasterPackStart = date;
        } else if (id == ShopOffers::LEVEL_UP) {
            levelPackStart = date;
        } else {
            offerDurationPackKey.push_back(id);
            offerDurationPackValue.push_back(date);
        }
    }
    for (const auto& [id, end] : shop.offers->ends) offerEnds[id] = JsonUtilityX::DateTime2String(end);
    return *this;
}

}  // namespace Kelvane::Orvo
