/*
 * Turns a card, alone or with a saved record, into an entity of the park and keeps up its place,
 * its link to the paths, its opening and the ground below it. Create hangs in the bricks, Start
 * sets them to work and Dispose ends them. A change of place or rotation goes through TellOfMove,
 * which updates the ReachMap and then tells the bricks. CheckConnectionToPath compares the old
 * link with what FindConnection finds and passes a change on to staff, reach, bricks, looks and,
 * last, the EventSystem. Bricks are reached through parkEntityConstruction, which Create must
 * therefore have set before the entity is moved or checked.
 */
#include "game/Park/Entities/ParkEntity.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "game/AI/PeepSpawner.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/StaffBrick.h"
#include "game/Park/Entities/CompoundCompositionData.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/Park/Entities/ParkEntityTypes.h"
#include "game/Park/Park.h"
#include "game/Park/ParkDatabase.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Simulation/InfluenceSystem.h"
#include "game/Simulation/InfluenceSystemTypes.h"
#include "game/Simulation/ReachMap.h"

namespace Kelvane::Orvo {

// ---- From the card into the park

std::shared_ptr<ParkEntity> ParkEntity::Create(std::shared_ptr<BaseCardData> card, World& world) {
    auto entity = engine::Make<ParkEntity>();
    // Card, world, id and composition are set before the construction is made, because the
    // construction and AddBrick both get this entity and may read them.
    entity->card = std::move(card);
    entity->world = &world;
    entity->uniqueId = Park::GetNextParkEntityId();
    entity->compoundCompositionData = ParkDatabase::GetCompoundCompositionData(engine::TextHash(entity->card->identificationName));
    // A card that is no BaseParkEntityData, such as a coaster's, leaves the flag at false.
    if (const auto* const building = dynamic_cast<const BaseParkEntityData*>(entity->card.get()))
        entity->hasPathTextureBase = building->HasPathTextureBase();
    entity->parkEntityConstruction = engine::Make<ParkEntityConstruction>(*entity);
    entity->card->AddBrick(*entity->parkEntityConstruction, *entity);
    // Told last, so that the experts meet an entity that has its bricks.
    if (ExpertsManager* const experts = ExpertsManager::Instance()) experts->EntityCreationSignaled(*entity);
    return entity;
}

// What stood in the park comes back as it was; what comes from the box only keeps what the player gave it.
std::shared_ptr<ParkEntity> ParkEntity::Create(std::shared_ptr<BaseCardData> card, World& world, const ParkEntitySaveData& record) {
    const auto entity = Create(std::move(card), world);
    // From here to the skin the values apply to both cases, box and park.
    entity->instanceNumber = record.parkEntityInstanceNumber;
    entity->hasPathTextureBase = record.hasPathTextureBase;
    entity->colors = {record.mainColorCardId, record.secondaryColorCardId, record.detailColorCardId};
    entity->trackColors = {record.mainTrackColorCardId, record.secondaryTrackColorCardId, record.detailTrackColorCardId};
    entity->trainColors = {record.mainTrainColorCardId, record.secondaryTrainColorCardId, record.detailTrainColorCardId};
    entity->skin = {record.appliedSkinId, record.appliedSkinTheme, record.appliedSkinSeason};
    // A boxed record leaves by this branch without id or position, so the entity keeps the fresh
    // id that the first Create drew. Two buildings unpacked from the box thus get different ids,
    // though their records carry the same one.
    if (record.parkEntityId == Park::PARK_ENTITY_ID_BOXED) {
        entity->SetOpenStateOnLoad(record.isOpen);
        if (auto* const cashRegister = entity->GetBrick<CollectableBrick>()) cashRegister->SetCurrentPrice(record.currentPrice);
        if (auto* const coaster = entity->GetBrick<CoasterBrick>()) coaster->UpdateBonusStats();
        // The records are read before TakenFromBox is told, so the bricks hear of it with their
        // own data in place.
        entity->parkEntityConstruction->ReadRecords(record.brickRecords);
        entity->parkEntityConstruction->Tell(&Brick::TakenFromBox);
        return entity;
    }
    if (record.parkEntityId != ParkEntitySaveData::NO_ID) {  // the oldest files have none
        // The saved id replaces the one just drawn, and the park must be told of it so that it can
        // take it into account when it hands out others.
        entity->uniqueId = record.parkEntityId;
        Park::RegisterParkEntityId(record.parkEntityId);
    }
    // The position is written directly, without SetPositionInGrid, and has to come before the
    // rotation: a rotation other than Rotated_0 calls TellOfMove, and the reach and the bricks
    // then read this place.
    entity->positionInGrid = record.positionInGrid + world.WorldConvertOffset();
    entity->SetRotation(record.rotation);
    // In a friend's park the entity only has to stand and look right, so its bricks do not get
    // their saved data.
    if (SystemManager::IsVisitingFriendPark()) return entity;
    entity->parkEntityConstruction->LoadDatafromSaveData(record);
    entity->parkEntityConstruction->ReadRecords(record.brickRecords);
    return entity;
}

// After its tiles were bound and the park has taken it. The park then looks for its path.
void ParkEntity::Start() {
    isActive = true;
    parkEntityConstruction->Start();
}

// The park has freed its tiles and let go of it. When the whole park goes nobody is told, since those who would hear it have gone before.
void ParkEntity::Dispose() {
    // The flag is raised before anything else, so a second call, even one made by a listener
    // during the first, returns at once.
    if (std::exchange(isDisposed, true)) return;
    // Holds the entity until the end of the method, also when a listener drops the last other
    // reference, and serves as the pointer that both events carry.
    const auto self = engine::Shared(this);
    if (parkEntityConstruction) parkEntityConstruction->Dispose();
    RemoveLooks();
    if (!Park::IsCurrentlyInPark()) return;
    EventSystem::DispatchSourced<EntityEvent::EntityRemoved>(*this, self);
    EventSystem::Dispatch<ParkEditorEvent::EntityRemoved>(self);
}

// ---- What it is

int32_t ParkEntity::Level() const { return card ? card->GetLevel() : 1; }

std::string ParkEntity::GetParkEntityName() const {
    const std::string name = card ? Localized(card->locNameId) : std::string();
    // Without a card the name is empty; a prop, or an entity with number 0, gets the bare name.
    const bool hasNumber = card && card->cardType != CardTypeEnum::Prop && instanceNumber > 0;
    return hasNumber ? name + " " + std::to_string(instanceNumber) : name;
}

bool ParkEntity::IsCoaster() const { return HasBrick(CoasterBrick::TYPE); }
bool ParkEntity::IsDecoration() const {
    return dynamic_cast<const PropData*>(card.get()) || (card && card->HasStatValue(StatEnum::Decoration));
}
bool ParkEntity::Serves(CoverageTypeEnum type) const {
    if (!card) return false;
    // Kept in a local so that the iterator found and the end compared with it belong to the same
    // vector.
    const std::vector<CoverageTypeEnum> types = card->CoverageType();
    return std::ranges::find(types, type) != types.end();
}
Brick* ParkEntity::FindBrick(BrickType brickType) const {
    return parkEntityConstruction ? parkEntityConstruction->Find(brickType) : nullptr;
}

int32_t ParkEntity::CountPlaced(const BaseCardData& card) {
    const Park* const park = Park::Instance();
    const auto* const piece = dynamic_cast<const CoasterSpecialInsertData*>(&card);  // stands in the tracks
    // An ordinary card is counted by its name among the park's entities. Only a special insert
    // goes on to the loop, which adds up how often the piece occurs in each coaster's track.
    // Without a park the answer is 0.
    if (!park || !piece) return park ? park->GetParkEntitiesCountById(card.identificationName) : 0;
    int32_t count = 0;
    for (const auto& coaster : park->GetAllBYOCoasters()) count += coaster->GetBrick<CoasterBrick>()->GetSpecialInsertPlacingNumber(*piece);
    return count;
}

// What it does for others follows by the event that the card raises next.
void ParkEntity::RefreshPlaced(const BaseCardData& upgraded) {
    const Park* const park = Park::Instance();
    if (!park) return;
    for (const auto& entity : park->GetParkEntities()) {
        const auto* const coaster = entity->GetBrick<CoasterBrick>();
        // A coaster is also touched by a card of its own coaster type, since its sums may depend
        // on that card. Other entities are matched by the address of the card, which works because
        // those made from one card share the object.
        const bool hasItAsPart = coaster && upgraded.GetCoasterType() == coaster->baseCoasterData->GetCoasterType();
        if (!hasItAsPart && entity->card.get() != &upgraded) continue;
        entity->UpdateReach();
        entity->parkEntityConstruction->Tell(&Brick::CardUpgraded);  // a scenario's fixed prices, a coaster's sums
        if (!hasItAsPart) continue;
        // Written after CardUpgraded was told, so that the file holds the new sums.
        CoasterSaveData::CreateSaveDataObject(*entity)->Save();
    }
}

// ---- Where it is

void ParkEntity::SetPositionInGrid(Point position) {
    // A negative coordinate is ignored and the old place kept: (-1, 3) changes nothing. The upper
    // edge of the world is not checked here. An unchanged position returns early, which spares the
    // bricks a Moved for each frame in which the finger rests.
    if (position.x < 0 || position.y < 0 || position == positionInGrid) return;
    positionInGrid = position;
    TellOfMove();
    UpdateIconMarkerPosition();
}
void ParkEntity::SetRotation(RotationAngleMultiplier newRotation) {
    const auto turns = static_cast<int32_t>(newRotation);
    // A value outside 0 to 3 becomes Rotated_0. The bricks are told only if the result differs
    // from before, so 7 on an unturned entity does nothing.
    const RotationAngleMultiplier valid = turns >= 0 && turns < 4 ? newRotation : RotationAngleMultiplier::Rotated_0;
    if (std::exchange(rotation, valid) != valid) TellOfMove();
}
// Wraps around after the fourth position: 3 + 1 = 4, and 4 % 4 = 0.
void ParkEntity::Rotate() { SetRotation(static_cast<RotationAngleMultiplier>((static_cast<int32_t>(rotation) + 1) % 4)); }
void ParkEntity::TellOfMove() {
    UpdateReach();
    parkEntityConstruction->Tell(&Brick::Moved);
}
void ParkEntity::UpdateReach() const {
    if (ReachMap* const map = ReachMap::Instance()) map->Update(*this);
}

Point ParkEntity::GetSizingForRotation(RotationAngleMultiplier forRotation) const {
    // One tile is the answer for an entity without a building card and without a station. A
    // building of 3 by 2 tiles covers 2 by 3 when turned by 90 or 270 degrees; at 180 it is 3 by 2
    // again.
    Point size{1, 1};
    if (const auto* const building = dynamic_cast<const BaseParkEntityData*>(card.get())) {
        size = building->GetSize();
    } else if (const auto* const coaster = GetBrick<CoasterBrick>()) {
        if (const CoasterStationData* const station = coaster->GetCoasterStationData()) size = {station->length, station->width};
    }
    const bool isSideways = forRotation == RotationAngleMultiplier::Rotated_90 || forRotation == RotationAngleMultiplier::Rotated_270;
    return isSideways ? Point{size.y, size.x} : size;
}

bool ParkEntity::IsInRange(const ParkEntity& other, int32_t range) const {
    // Both comparisons are strict, so the tiles must overlap once the other is grown by the range.
    // With range 2, a size of 2 and the other at x = 9, the left limit is 9 - 2 - 2 = 5: at x = 6
    // this one is in range, at x = 5, with two free tiles between them, it is not.
    const Point size = GetCurrentSizing(), otherSize = other.GetCurrentSizing(), at = positionInGrid, otherAt = other.positionInGrid;
    return at.x > otherAt.x - range - size.x && at.x < otherAt.x + otherSize.x + range && at.y > otherAt.y - range - size.y &&
           at.y < otherAt.y + otherSize.y + range;
}
engine::Rect ParkEntity::GetRectFor(Point position, Point size, int32_t range) const {
    if (!world) return {};
    // The edges are cut to the world first and the size is taken from them, so what is lost on one
    // side is not added on the other. Position (1, 5), size 2 by 2 and range 3 give left 0, bottom
    // 2, right 6 and top 10 in a large world, a rect of 6 by 8.
    const int32_t left = std::max(0, position.x - range), bottom = std::max(0, position.y - range);
    const int32_t right = std::min(world->WorldWidthSize(), position.x + size.x + range);
    const int32_t top = std::min(world->WorldHeightSize(), position.y + size.y + range);
    return {static_cast<float>(left), static_cast<float>(bottom), static_cast<float>(right - left), static_cast<float>(top - bottom)};
}
engine::Rect ParkEntity::GetRectForInfluence() const {
    return GetRectFor(positionInGrid, GetCurrentSizing(), GetStatValue(StatEnum::CoverageRange));
}
bool ParkEntity::CanInfluence(Point tile) const {
    const engine::Rect range = GetRectForInfluence();
    const auto x = static_cast<float>(tile.x), y = static_cast<float>(tile.y);
    // The far edges are outside: with x = 0 and width 6, tile 5 is in and tile 6 is not. Without a
    // world the rect is empty and no tile passes.
    return x >= range.x && x < range.x + range.width && y >= range.y && y < range.y + range.height;
}

// ---- Guests reach it

void ParkEntity::CheckConnectionToPath(ConnectionCheck how) {
    if (!world || isDisposed) return;
    // Noted first, because FindConnection clears both flags before it searches.
    const bool hadPath = connectedToPath, hadEntrance = connectedToEntrance;
    FindConnection();
    Park* const park = Park::Instance();
    if (how.forceUpdate || connectedToPath != hadPath) UpdateUnderbuildingWorldBlocks(*this, false);
    // Its staff comes with the way to the entrance, and goes with it. Whoever is there goes on working.
    const auto* const employer = GetBrick<StaffBrick>();
    PeepSpawner* const spawner = park ? park->FindPeepSpawner() : nullptr;
    // True when the way and the staff disagree: connected without staff, or staff without a
    // connection. It does not depend on a change in this call, so staff that could not come
    // earlier, for want of a spawner, is caught up at the next check.
    if (spawner && employer && !SystemManager::IsInCorpChallenge() && connectedToEntrance != (employer->GetStaff() != nullptr))
        spawner->SpawnStaff(*this);
    // Sent at every check that finds a connection, not only at the first.
    if (connectedToEntrance) card->DispatchMissionEvent(ObjectiveEnum::ConnectPath, 1);
    const bool hasChanged = connectedToEntrance != hadEntrance;
    if (hasChanged) {
        UpdateReach();
        parkEntityConstruction->Tell(&Brick::ConnectionToEntranceChanged);
        if (how.requestFromRegularGamePlay && park) park->RequestSave();
    }
    if (how.applyVisualState || hasChanged) {
        ApplyVisualState();
        RefreshMarker();
    }
    // Comes last, so that listeners find reach, bricks and looks already in the new state.
    if (hasChanged) EventSystem::Dispatch<InfluenceSystemEvent::EntityConnectionToEntranceChangedStatus>(engine::Shared(this));
}

void ParkEntity::FindConnection() {
    connectedToPath = connectedToEntrance = false;
    entrancePosition = nullptr;
    const Point size = GetCurrentSizing();
    // The outer loop stops after the first row with a connection, but that row is read to its end,
    // so its last connected column becomes the entrance. If columns 1 and 2 of row 0 both qualify,
    // column 2 is taken and row 1 is not looked at.
    for (int32_t row = 0; row < size.y && !connectedToEntrance; ++row)
        for (int32_t column = 0; column < size.x; ++column) {
            WorldBlock* const tile = world->GetBlock(positionInGrid + Point{column, row});
            // A fallback, so that an unconnected entity still has a tile as its entrance.
            if (!entrancePosition) entrancePosition = tile;
            // The rectangle of a compound shape can hold tiles of others, and their paths must not
            // count.
            if (!tile || tile->GetParkEntity() != this) continue;
            connectedToPath |= tile->IsConnectedToPath();
            if (!tile->GetFirstWalkableNeighbourConnected()) continue;
            entrancePosition = tile;
            connectedToEntrance = true;
        }
}

// A coaster has a finished track now, or none any more. The time for which it was closed is not paid.
bool ParkEntity::IsOpen() const { return !card || card->cardType != CardTypeEnum::BYO || isOpen; }
void ParkEntity::SetOpenStateOnLoad(bool open) {
    if (card->cardType == CardTypeEnum::BYO) isOpen = open;
    UpdateReach();
}
void ParkEntity::SetOpen(bool open) {
    auto* const cashRegister = GetBrick<CollectableBrick>();
    if (card->cardType != CardTypeEnum::BYO || !cashRegister || isOpen == open) return;
    // The cash is collected while isOpen still says open, and Settle follows once the flag has
    // changed. Swapping these steps would let both calls see the wrong state.
    if (!open) cashRegister->CollectCash(true);
    isOpen = open;
    cashRegister->Settle();
    UpdateReach();
    // Needs the new reach, so it follows UpdateReach.
    InfluenceSystem::Instance()->UpdateInfluenceAndCoverageData();
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
}
void ParkEntity::LogOpeningMetric() {
    // IsOpen is asked first, so a closed coaster does not use up the one report.
    if (IsOpen() && !std::exchange(hasLoggedCoasterOpening, true)) AnalyticsEvent::CoasterEditorCompleted(*this);
}

// ---- The ground below it

static void LayGround(const ParkEntity& entity, bool isPath) {
    if (!entity.GetWorld()) return;
    // Uses the bound place, since positionInGrid follows the finger while the entity is in the
    // hand. Tiles that now belong to another entity, or to none, keep their ground.
    for (WorldBlock* const tile : entity.GetWorld()->GetTilesUnderneathEntity(entity, entity.GetBoundPlacement().position))
        if (tile->GetParkEntity() == &entity) isPath ? tile->SetAsUnderbuildingPath() : tile->SetAsGrass();
}

void ParkEntity::UpdateUnderbuildingWorldBlocks(const ParkEntity& entity, bool isApplyingCardValue) {
    const ParkState state = ParkEditor::GetCurrentParkState();
    const bool isInEditor = state == ParkState::CoasterEditorMode || state == ParkState::EditorMode;
    // Grass needs a prop whose model is loaded and whose ground was not paved. In an editor such a
    // prop still gets path, unless isApplyingCardValue is set. Everything else, buildings
    // included, always gets path.
    const bool isOnGrass = dynamic_cast<const PropData*>(entity.card.get()) && entity.VisualsLoaded() && !entity.hasPathTextureBase &&
                           (isApplyingCardValue || !isInEditor);
    LayGround(entity, !isOnGrass);
}
void ParkEntity::AddPropUnderPath(bool isUnderbuildingPath) {
    // The flag is stored as well, so that later calls of UpdateUnderbuildingWorldBlocks keep the
    // player's choice.
    hasPathTextureBase = isUnderbuildingPath;
    LayGround(*this, isUnderbuildingPath);
}

}  // namespace Kelvane::Orvo
