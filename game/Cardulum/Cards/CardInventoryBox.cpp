// What the player has taken out of the park without selling it.
#include <algorithm>

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/CardInventorySaveData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/DebugTools.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/EditModeHUDView.h"
#include "game/Shop/ShopBonusData.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

// The price is read from the entity's CollectableBrick, so the entity must still have its bricks
// at this point. An entity without that brick gets -1, which keeps it apart from one whose price
// is 0.
ParkEntitySaveData MakeBoxedRecord(const ParkEntity& entity) {
    ParkEntitySaveData boxed = ParkEntitySaveData::CreateBoxedParkEntitySaveData();
    boxed.Keep(entity);
    const auto* const cashRegister = entity.GetBrick<CollectableBrick>();
    boxed.currentPrice = cashRegister ? cashRegister->CurrentPrice() : -1;
    return boxed;
}

// A boxed entity is known by its card's id and its instance number together. Two buildings of the
// same card share the id and differ only in the number.
bool IsSame(const ParkEntitySaveData& boxed, const std::string& id, int32_t instanceNumber) {
    return boxed.identificationName == id && boxed.parkEntityInstanceNumber == instanceNumber;
}

}  // namespace

bool CardInventory::AddParkEntityInBox(const ParkEntity& parkEntityToBox) {
    const std::string& id = parkEntityToBox.card->identificationName;
    const auto isThere = [&](const BoxedEntity& boxed) { return IsSame(*boxed, id, parkEntityToBox.InstanceNumber()); };
    // The card must be owned because LoadBox sorts entries by the same test: an entry without its
    // card would not come back into the box. The second test keeps the pair of id and number
    // unique, which removal relies on, as it erases a single record.
    if (!Contains(id) || std::ranges::any_of(boxedEntities, isThere)) {
        DebugTools::LogError("\"" + id + "\" can't be put into the box");
        return false;
    }
    // Records are shared and const, so one that a caller got from PeekParkEntityDataFromBox stays
    // valid after it is erased here.
    boxedEntities.push_back(std::make_shared<const ParkEntitySaveData>(MakeBoxedRecord(parkEntityToBox)));
    OnBoxChanged();
    return true;
}

void CardInventory::RemoveParkEntityFromBox(const ParkEntity& boxedParkEntity) {
    RemoveParkEntityFromBox(boxedParkEntity.card->identificationName, boxedParkEntity.InstanceNumber());
}
void CardInventory::RemoveParkEntityFromBox(const std::string& identificationName, int32_t instanceNumber) {
    const auto found =
        std::ranges::find_if(boxedEntities, [&](const BoxedEntity& boxed) { return IsSame(*boxed, identificationName, instanceNumber); });
    // An entity that was not in the box causes neither a save nor a redraw. CheckBoxConsistency
    // depends on this, as it tries every entity of the park.
    if (found == boxedEntities.end()) return;
    boxedEntities.erase(found);
    OnBoxChanged();
}

// The park wins over the box. If a building was placed again but the box was last written before
// that, it would exist twice after loading; here the boxed copy goes.
void CardInventory::CheckBoxConsistency(const Park& park) {
    for (const auto& entity : park.GetParkEntities()) RemoveParkEntityFromBox(*entity);
}

void CardInventory::OnBoxChanged() {
    SaveCardInventory();
    if (ViewManager::Instance().IsActiveView(View::EditModeHUDView)) ViewManager::Instance().UpdateView(View::EditModeHUDView, {});
}

// Boxing appends at the end, so the first match is the oldest. The record stays in the box, and
// the count unchanged, until RemoveParkEntityFromBox is called for the entity built from it.
CardInventory::BoxedEntity CardInventory::PeekParkEntityDataFromBox(const std::string& identificationName) const {
    const auto found =
        std::ranges::find(boxedEntities, identificationName, [](const BoxedEntity& boxed) { return boxed->identificationName; });
    return found == boxedEntities.end() ? nullptr : *found;
}
int32_t CardInventory::GetParkEntityAmountAvailableFromBox(const std::string& identificationName) const {
    return static_cast<int32_t>(
        std::ranges::count(boxedEntities, identificationName, [](const BoxedEntity& boxed) { return boxed->identificationName; }));
}

// The cards must be loaded and unknownCards must exist before this runs, as Contains decides where
// an entry goes. The identificationName column sets the number of entries; other columns may be
// shorter.
void CardInventory::LoadBox(const CardInventorySaveData& record) {
    for (size_t i = 0; i < record.identificationName.size(); ++i) {
        const ParkEntitySaveData entity = record.GetBoxed(i);
        if (Contains(entity.identificationName)) {
            boxedEntities.push_back(std::make_shared<const ParkEntitySaveData>(entity));
            continue;
        }
        const std::string error = "Error loading items from card inventory box! some boxed item may be missing.";
        DebugTools::LogError(error);
        AnalyticsWrapper::SendGameError(GameErrorCode::CardInventory, error);
        // An entry without its card is not shown in the box but goes into the record that
        // CompileSaveData starts from, so the next save writes it again.
        unknownCards->AddBoxed(entity);
    }
}

// ---- Its share of the park's value

uint64_t CardInventory::TotalPlacingCostInTheBox() const {
    // Each boxed entity counts, not each card: three boxed buildings of one card add its placing
    // cost three times.
    uint64_t sum = 0;
    for (const BoxedEntity& boxed : boxedEntities)
        if (const auto card = GetOwnedCardById(boxed->identificationName))
            sum += ConvertToParkValue(card->entityData->GetPlacingCost(false));
    return sum;
}
uint64_t CardInventory::ConvertToParkValue(uint64_t price) {
    if (!SystemManager::IsPlayingWaterPark()) return price;
    const auto converter = SimulationParameters::GetCurrencyConverterData(CurrencyTypeEnum::Fame);
    if (!converter) return price;
    // With an inputValue of 10 and an outputValue of 25, a price of 300 becomes 300 * 25 / 10 =
    // 750. An inputValue of 0 gives 0 instead of a division by zero, while a missing converter
    // leaves the price as it was.
    return converter->inputValue ? price * converter->outputValue / converter->inputValue : 0;
}

}  // namespace Kelvane::Orvo
