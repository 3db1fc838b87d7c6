/*
 * Turns the card inventory into columns for the save file and gives boxed entities back from them.
 * Cards and boxed entities are appended one entry at a time, and an entity is read back by its
 * index across the box's columns. One list of column and field pairs serves both directions, so
 * writing and reading can't drift apart. When the inventory is saved, the entries that the
 * catalogue did not know are copied first and the live ones are appended. A building that can't
 * stand in the park also enters the box here, straight into the running inventory.
 */
#include "game/Cardulum/Cards/CardInventorySaveData.h"

#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Park/Entities/KeptColumns.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CardInventorySaveData, parkIDs, amounts, levels, parkEntityNames, parkEntityInstanceNumbers, identificationName,
        currentPrice, hasPathTextureBase, isOpen, mainColorCardIds, secondaryColorCardIds, detailColorCardIds, mainTrackColorCardIds,
        secondaryTrackColorCardIds, detailTrackColorCardIds, mainTrainColorCardIds, secondaryTrainColorCardIds, detailTrainColorCardIds,
        appliedSkinThemeNames, appliedSkinIds, brickRecords, upgradedCardsTotalValue, upgradedCardsTotalValueUL)

namespace Kelvane::Orvo {
namespace {

// Each column of the box, and the field of an entity that it holds.
template <class Record, class Entity, class F>
void ForEachColumn(Record& r, Entity& e, F f) {
    // Record and Entity are template parameters so that either can be const: AddBoxed reads the
    // entity and fills the columns, and GetBoxed does the reverse. A new box column must be added
    // here or in ForEachKeptColumn, or it is neither filled nor read.
    f(r.identificationName, e.identificationName);
    f(r.parkEntityNames, e.parkEntityName);
    f(r.currentPrice, e.currentPrice);
    f(r.hasPathTextureBase, e.hasPathTextureBase);
    f(r.isOpen, e.isOpen);
    ForEachKeptColumn(r, e, f);
}

}  // namespace

static const PublicSaveFile isPublic(FILENAME_CARD_INVENTORY);

std::string CardInventorySaveData::SAVE_PATH() const { return FILENAME_CARD_INVENTORY; }

uint64_t CardInventorySaveData::GetUpgradedCardsTotalValue() const {
    // Older files hold the sum as a float, which is exact for whole numbers only up to 16,777,216.
    // CompileSaveData sets the integer field.
    return NewOrLegacy(upgradedCardsTotalValueUL, upgradedCardsTotalValue);
}

// The box's columns may be short: what is missing there has its default.
bool CardInventorySaveData::AfterRead() { return AreEquallyLong(parkIDs, amounts, levels); }

// The three columns must grow together: AfterRead checks that they are equally long, and an index
// means the same card in each.
void CardInventorySaveData::AddCard(const std::string& card, int32_t amount, int32_t level) {
    parkIDs.push_back(card);
    amounts.push_back(amount);
    levels.push_back(level);
}
void CardInventorySaveData::AddBoxed(const ParkEntitySaveData& entity) {
    ForEachColumn(*this, entity, [](auto& column, const auto& value) { column.push_back(value); });
}
void CardInventorySaveData::KeepInBox(CardInventory& inventory, ParkEntitySaveData entity) {
    // The entity comes from the park with an id of its own there; in the box it takes the one that
    // boxed records have.
    entity.parkEntityId = ParkEntitySaveData::CreateBoxedParkEntitySaveData().parkEntityId;
    const auto isSame = [&](const ParkEntitySaveData& boxed) {
        return boxed.identificationName == entity.identificationName && boxed.parkEntityInstanceNumber == entity.parkEntityInstanceNumber;
    };
    CardInventorySaveData& unknown = *inventory.unknownCards;
    bool isThere = std::ranges::any_of(inventory.boxedEntities, [&](const auto& boxed) { return isSame(*boxed); });
    // The unknown entries are searched too. Otherwise a building whose card is missing from the
    // catalogue would be added again each time the park opens with it.
    for (size_t i = 0; i < unknown.identificationName.size(); ++i) isThere = isThere || isSame(unknown.GetBoxed(i));
    if (isThere) return;  // the game ended before the park was saved without it
    if (inventory.Contains(entity.identificationName))
        inventory.boxedEntities.push_back(std::make_shared<const ParkEntitySaveData>(std::move(entity)));
    else
        unknown.AddBoxed(entity);
    inventory.SaveCardInventory();
}
ParkEntitySaveData CardInventorySaveData::GetBoxed(size_t i) const {
    ParkEntitySaveData entity = ParkEntitySaveData::CreateBoxedParkEntitySaveData();
    ForEachColumn(*this, entity, [i](const auto& column, auto& value) {
        // If identificationName has 5 entries and isOpen only 3, entry 4 keeps the default of
        // isOpen.
        if (i < column.size()) value = column[i];
    });
    // The stored name is translated before anyone sees it, so ownership tests and the comparison
    // in KeepInBox work with the translated name.
    entity.identificationName = CardDatabase::GetPrefabIdentificationName(entity.identificationName);
    return entity;
}

CardInventorySaveData& CardInventorySaveData::CompileSaveData(CardInventory& inventory) {
    // This assignment replaces the whole record, so it must come before the appending. With 2
    // unknown cards and 30 owned ones, the file gets 32 entries, the unknown ones first.
    if (inventory.unknownCards) *this = *inventory.unknownCards;
    for (const auto& card : inventory.cards) AddCard(card->entityData->identificationName, card->amount, card->Level());
    for (const auto& entity : inventory.boxedEntities) AddBoxed(*entity);
    upgradedCardsTotalValueUL = inventory.upgradedCardsTotalValue;
    return *this;
}

}  // namespace Kelvane::Orvo
