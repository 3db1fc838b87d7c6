/*
 * Holds the bricks of one entity: makes them, lists them and passes on what happens to the entity.
 * Both AddBrick overloads end in Install, which appends to the list that keeps the bricks alive
 * and indexes their raw pointers in bricksByType; Remove undoes both. Events reach the bricks
 * through GetInOrder, a sorted copy that stays valid while bricks come and go.
 */
#include "game/Park/Bricks/ParkEntityConstruction.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "engine/records/Json.h"
#include "engine/records/Reflect.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/InfluenceBrick.h"
#include "game/Park/Bricks/TimerBrick.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

using Card = std::shared_ptr<BaseCardData>;

ParkEntityConstruction::ParkEntityConstruction(ParkEntity& entity) : entity(&entity) {}

// ---- For cards

void ParkEntityConstruction::AddBrick(BrickType brickType, Card card, const std::string& sourceNameId) {
    const BrickKinds::Kind* const kind = BrickKinds::Find(brickType);
    // Without an entity or a registered kind there is no brick, but the entry is still listed, so
    // HasBrick can find the type.
    std::shared_ptr<Brick> brick = entity && kind ? kind->make(*entity, card, nullptr, nullptr) : nullptr;
    Install({brickType, std::move(card), sourceNameId, nullptr, std::move(brick)});
}

void ParkEntityConstruction::AddBrick(std::shared_ptr<BrickData> brickData, std::shared_ptr<StatModifier> modifier, Card card,
                                      const std::string& sourceNameId) {
    const BrickKinds::Kind* const kind = BrickKinds::Find(*brickData);
    std::shared_ptr<Brick> brick = entity ? TryCreateBrick(*entity, card, brickData, std::move(modifier)) : nullptr;
    // Data of an unregistered kind is listed with type 0 and no brick, and Bricks() still shows
    // it.
    Install({kind ? kind->type : BrickType{}, std::move(card), sourceNameId, std::move(brickData), std::move(brick)});
}

std::shared_ptr<Brick> ParkEntityConstruction::TryCreateBrick(ParkEntity& entity, Card card, std::shared_ptr<const BrickData> data,
                                                              std::shared_ptr<StatModifier> modifier) {
    const BrickKinds::Kind* const kind = BrickKinds::Find(*data);
    return kind ? kind->make(entity, card, data, modifier) : nullptr;
}

void ParkEntityConstruction::Install(Installed installed) {
    const std::shared_ptr<Brick> brick = installed.brick;
    if (brick) {
        bricksByType[installed.type].push_back(brick.get());
        // A derived kind goes into its base's list as well, so a NauseaReductionBrick of type 200
        // is found under 200 and under 100. The type check keeps a plain influence from being
        // listed twice.
        if (installed.type != InfluenceBrick::TYPE && dynamic_cast<InfluenceBrick*>(brick.get()))
            bricksByType[InfluenceBrick::TYPE].push_back(brick.get());
        if (dynamic_cast<TimerBrick*>(brick.get())) bricksByType[TimerBrick::TYPE].push_back(brick.get());
    }
    bricks.push_back(std::move(installed));
    // Before Start a brick only waits in the list. Later ones are started here, as Start tells the
    // bricks only once.
    if (brick && isStarted) brick->Start();
}

void ParkEntityConstruction::Remove(const std::function<bool(const Installed&)>& shouldGo) {
    // Keeps the leaving bricks alive after their entries are erased, until they are out of the
    // index and disposed.
    std::vector<std::shared_ptr<Brick>> leaving;
    for (const Installed& installed : bricks)
        if (installed.brick && shouldGo(installed)) leaving.push_back(installed.brick);
    std::erase_if(bricks, shouldGo);
    for (const std::shared_ptr<Brick>& brick : leaving) {
        // Goes through all the lists, as a derived brick stands in more than one.
        for (auto& [type, ofType] : bricksByType) std::erase(ofType, brick.get());
        brick->Dispose();
    }
}
void ParkEntityConstruction::RemoveBrick(const BrickData& brickData, const std::string& sourceNameId) {
    // Compares the address of the data, not its content, so an equal copy does not match.
    Remove([&](const Installed& b) { return b.data.get() == &brickData && b.sourceNameId == sourceNameId; });
}
void ParkEntityConstruction::RemoveBricks(BrickType brickType) {
    Remove([&](const Installed& b) { return b.type == brickType; });
}

// ---- Finding them

bool ParkEntityConstruction::HasBrick(BrickType brickType) const {
    // The second test finds entries without a brick, which the index leaves out.
    return !FindAll(brickType).empty() || std::ranges::any_of(bricks, [&](const Installed& b) { return b.type == brickType; });
}
const std::vector<Brick*>& ParkEntityConstruction::FindAll(BrickType brickType) const {
    static const std::vector<Brick*> NONE;
    const auto ofType = bricksByType.find(brickType);
    return ofType == bricksByType.end() ? NONE : ofType->second;
}
Brick* ParkEntityConstruction::Find(BrickType brickType) const {
    const std::vector<Brick*>& ofType = FindAll(brickType);
    return ofType.empty() ? nullptr : ofType.front();
}
Brick* ParkEntityConstruction::TryGetBrick(int32_t brickDataId, const std::string& sourceNameId) const {
    for (const Installed& b : bricks)
        if (b.data && b.data->uniqueId == brickDataId && b.sourceNameId == sourceNameId) return b.brick.get();
    return nullptr;
}

// ---- For the entity

// In the order of their kinds, each once. Whoever is told may add and remove others.
std::vector<std::shared_ptr<Brick>> ParkEntityConstruction::GetInOrder() const {
    std::vector<const Installed*> sorted;
    for (const Installed& b : bricks)
        if (b.brick) sorted.push_back(&b);
    // Stable, so bricks of one kind keep the order of their installation.
    std::ranges::stable_sort(sorted, {}, &Installed::type);
    std::vector<std::shared_ptr<Brick>> inOrder;
    for (const Installed* const b : sorted) inOrder.push_back(b->brick);
    return inOrder;
}

void ParkEntityConstruction::LoadDatafromSaveData(const ParkEntitySaveData& record) {
    for (const auto& brick : GetInOrder()) brick->LoadDatafromSaveData(record);
}
// By the names of their classes. An entity has one brick of each that keeps something.
std::string ParkEntityConstruction::WriteRecords() const {
    std::string records;
    // For two bricks A and B the text grows from {"A":... by ,"B":... and gets its closing brace
    // at the end. Bricks whose class has no reflected type are skipped.
    for (const auto& brick : GetInOrder())
        if (const engine::Type* const type = engine::FindType(typeid(*brick)))
            records += engine::Format("{0}\"{1}\":{2}", records.empty() ? "{" : ",", type->name,
                                      engine::WriteRecord(*type, dynamic_cast<const void*>(brick.get())));
    return records.empty() ? records : records + '}';
}
void ParkEntityConstruction::ReadRecords(const std::string& records) {
    if (records.empty()) return;
    // Text that cannot be parsed leaves the bricks as they are, and a name that is missing does so
    // for its own brick.
    const std::optional<engine::Json> saved = engine::ParseJson(records);
    for (const auto& brick : GetInOrder())
        if (const engine::Type* const type = engine::FindType(typeid(*brick)))
            if (const engine::Json* const record = saved ? engine::Find(*saved, type->name) : nullptr)
                engine::ReadRecord(engine::WriteJson(*record), *type, dynamic_cast<void*>(brick.get()));
}

void ParkEntityConstruction::Start() {
    // Set before the bricks are told, so one that is added during another's Start is started by
    // Install, and not again here.
    if (std::exchange(isStarted, true)) return;
    for (const auto& brick : GetInOrder()) brick->Start();
}
void ParkEntityConstruction::Tell(void (Brick::*what)()) {
    for (const auto& brick : GetInOrder()) ((*brick).*what)();
}
void ParkEntityConstruction::TellStatChanged(StatEnum stat) {
    for (const auto& brick : GetInOrder()) brick->StatChanged(stat);
}
void ParkEntityConstruction::Dispose() {
    Remove([](const Installed&) { return true; });
}

// ---- What waits in them for the player

ParkEntityMarker ParkEntityConstruction::GetSign() const {
    // In ascending order of type, where a derived influence is already asked at 100, so one of
    // type 200 comes before a kind such as 180.
    for (const auto& [type, ofType] : bricksByType)
        for (const Brick* const brick : ofType)
            if (const ParkEntityMarker sign = brick->GetSign(); sign != ParkEntityMarker{}) return sign;
    return {};
}
bool ParkEntityConstruction::Give(Taking how) {
    bool isAll = false;
    // The |= evaluates each call, so the remaining bricks are told even after one has answered
    // true.
    for (const auto& brick : GetInOrder()) isAll |= brick->Give(how);
    entity->RefreshMarker();
    return isAll;
}
double ParkEntityConstruction::Cash() const {
    double sum = 0;
    for (const Installed& b : bricks)
        if (b.brick) sum += b.brick->Cash();
    return sum;
}

}  // namespace Kelvane::Orvo
