#include "game/Park/Bricks/ParkEntityConstruction.h"

#include <algorithm>
#include <map>

#include "engine/core/Format.h"
#include "engine/records/Json.h"
#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Park/Bricks/AreaOfEffectDisplayBrick.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/CompositeDisplayBrick.h"
#include "game/Park/Bricks/DecoratedBrick.h"
#include "game/Park/Bricks/DisplayBrickData.h"
#include "game/Park/Bricks/DisplayTogglingBrick.h"
#include "game/Park/Bricks/DragonEntertainerBrick.h"
#include "game/Park/Bricks/GiantWheelBrick.h"
#include "game/Park/Bricks/HeartGeneratingPropBrick.h"
#include "game/Park/Bricks/HierarchyBrick.h"
#include "game/Park/Bricks/InfluenceHighlightDisplayBrick.h"
#include "game/Park/Bricks/InfluenceTooltipDisplayBrick.h"
#include "game/Park/Bricks/JukeboxBrick.h"
#include "game/Park/Bricks/NauseaReductionBrick.h"
#include "game/Park/Bricks/PropBrick.h"
#include "game/Park/Bricks/RealCoasterBrick.h"
#include "game/Park/Bricks/RealCoverageBrick.h"
#include "game/Park/Bricks/RealInfluenceBrick.h"
#include "game/Park/Bricks/RevenueBoostBrick.h"
#include "game/Park/Bricks/RideableBrick.h"
#include "game/Park/Bricks/SecurityGuardBrick.h"
#include "game/Park/Bricks/SelfTooltipDisplayBrick.h"
#include "game/Park/Bricks/StaffBrick.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

namespace {

using Card = std::shared_ptr<BaseCardData>;

template <class T>
std::shared_ptr<Brick> Make(ParkEntity& entity, const Card& card) {
    return engine::Make<T>(entity, card);
}
// A kind without a class of its own is a plain brick.
using Constructor = std::shared_ptr<Brick> (*)(ParkEntity&, const Card&);
Constructor FindConstructor(BrickType type) {
    static const std::map<BrickType, Constructor> CONSTRUCTORS{
        {BrickType::BasicBrick, Make<BasicBrick>},
        {BrickType::CoasterBrick, Make<CoasterBrick>},
        {BrickType::CollectableBrick, Make<CollectableBrick>},
        {BrickType::DecoratedBrick, Make<DecoratedBrick>},
        {BrickType::BreakableBrick, Make<BreakableBrick>},
        {BrickType::InfluenceBrick, Make<InfluenceBrick>},
        {BrickType::DragonEntertainerBrick, Make<DragonEntertainerBrick>},
        {BrickType::GiantWheelBrick, Make<GiantWheelBrick>},
        {BrickType::NauseaReductionBrick, Make<NauseaReductionBrick>},
        {BrickType::RevenueBoostBrick, Make<RevenueBoostBrick>},
        {BrickType::PropBrick, Make<PropBrick>},
        {BrickType::RideableBrick, Make<RideableBrick>},
        {BrickType::StaffBrick, Make<StaffBrick>},
        {BrickType::JukeboxBrick, Make<JukeboxBrick>},
        {BrickType::SecurityGuardBrick, Make<SecurityGuardBrick>},
        {BrickType::HeartGeneratingPropBrick, Make<HeartGeneratingPropBrick>},
    };
    const auto found = CONSTRUCTORS.find(type);
    return found == CONSTRUCTORS.end() ? Make<Brick> : found->second;
}

// The place for what designers describe in tables.
BrickType GetBrickType(const BrickData& data) {
    switch (data.GetBrickType()) {
        case BrickTypeEnum::Influence:
            return BrickType::RealInfluenceBrick;
        case BrickTypeEnum::Coaster:
            return BrickType::RealCoasterBrick;
        case BrickTypeEnum::Coverage:
            return BrickType::RealCoverageBrick;
        case BrickTypeEnum::PeepSpawner:
            return BrickType::StaffBrick;
        case BrickTypeEnum::DisplaySelfTooltip:
            return BrickType::SelfTooltipDisplayBrick;
        case BrickTypeEnum::DisplayInfluenceTooltip:
            return BrickType::InfluenceTooltipDisplayBrick;
        case BrickTypeEnum::DisplayInfluenceHighlight:
            return BrickType::InfluenceHighlightDisplayBrick;
        case BrickTypeEnum::DisplayAreaOfEffect:
            return BrickType::AreaOfEffectDisplayBrick;
        case BrickTypeEnum::DisplayComposite:
            return BrickType::CompositeDisplayBrick;
        case BrickTypeEnum::DisplayToggle:
            return BrickType::DisplayTogglingBrick;
        case BrickTypeEnum::Hierarchy:
            return BrickType::HierarchyBrick;
        default:
            return BrickType::None;
    }
}

}  // namespace

ParkEntityConstruction::ParkEntityConstruction(ParkEntity& entity) : entity(&entity) {}

// ---- For cards

void ParkEntityConstruction::AddBrick(BrickType brickType, Card card, const std::string& sourceNameId) {
    std::shared_ptr<Brick> brick = entity ? FindConstructor(brickType)(*entity, card) : nullptr;
    Install({brickType, std::move(card), sourceNameId, nullptr, std::move(brick)});
}

void ParkEntityConstruction::AddBrick(std::shared_ptr<BrickData> brickData, std::shared_ptr<StatModifier> modifier, Card card,
                                      const std::string& sourceNameId) {
    std::shared_ptr<Brick> brick = entity ? TryCreateBrick(*entity, card, brickData, std::move(modifier)) : nullptr;
    const BrickType type = GetBrickType(*brickData);
    Install({type, std::move(card), sourceNameId, std::move(brickData), std::move(brick)});
}

std::shared_ptr<Brick> ParkEntityConstruction::TryCreateBrick(ParkEntity& entity, Card card, std::shared_ptr<const BrickData> data,
                                                              std::shared_ptr<StatModifier> modifier) {
    const auto make = [&]<class T, class Data>() -> std::shared_ptr<Brick> {
        return engine::Make<T>(entity, card, std::dynamic_pointer_cast<const Data>(data));
    };
    switch (data->GetBrickType()) {
        case BrickTypeEnum::Influence:
            return engine::Make<RealInfluenceBrick>(entity, card, std::dynamic_pointer_cast<const InfluenceBrickData>(data), modifier);
        case BrickTypeEnum::Coaster:
            return Make<RealCoasterBrick>(entity, card);
        case BrickTypeEnum::Coverage:
            return make.operator()<RealCoverageBrick, CoverageBrickData>();
        case BrickTypeEnum::PeepSpawner:
            return Make<StaffBrick>(entity, card);
        case BrickTypeEnum::DisplaySelfTooltip:
            return make.operator()<SelfTooltipDisplayBrick, SelfTooltipDisplayBrickData>();
        case BrickTypeEnum::DisplayInfluenceTooltip:
            return make.operator()<InfluenceTooltipDisplayBrick, InfluenceTooltipDisplayBrickData>();
        case BrickTypeEnum::DisplayInfluenceHighlight:
            return make.operator()<InfluenceHighlightDisplayBrick, InfluenceHighlightDisplayBrickData>();
        case BrickTypeEnum::DisplayAreaOfEffect:
            return make.operator()<AreaOfEffectDisplayBrick, AreaOfEffectDisplayBrickData>();
        case BrickTypeEnum::DisplayComposite:
            return engine::Make<CompositeDisplayBrick>(entity, card, dynamic_cast<const CompositeDisplayBrickData&>(*data));
        case BrickTypeEnum::DisplayToggle:
            return engine::Make<DisplayTogglingBrick>(entity, card, dynamic_cast<const DisplayTogglingBrickData&>(*data));
        case BrickTypeEnum::Hierarchy:
            return Make<HierarchyBrick>(entity, card);
        default:
            return nullptr;
    }
}

void ParkEntityConstruction::Install(Installed installed) {
    const std::shared_ptr<Brick> brick = installed.brick;
    if (brick) {
        bricksByType[static_cast<size_t>(installed.type)].push_back(brick.get());
        if (installed.type != InfluenceBrick::TYPE && dynamic_cast<InfluenceBrick*>(brick.get()))
            bricksByType[static_cast<size_t>(InfluenceBrick::TYPE)].push_back(brick.get());
        if (dynamic_cast<TimerBrick*>(brick.get())) bricksByType[static_cast<size_t>(TimerBrick::TYPE)].push_back(brick.get());
    }
    bricks.push_back(std::move(installed));
    if (brick && isStarted) brick->Start();
}

void ParkEntityConstruction::Remove(const std::function<bool(const Installed&)>& shouldGo) {
    std::vector<std::shared_ptr<Brick>> leaving;
    for (const Installed& installed : bricks)
        if (installed.brick && shouldGo(installed)) leaving.push_back(installed.brick);
    std::erase_if(bricks, shouldGo);
    for (const std::shared_ptr<Brick>& brick : leaving) {
        for (std::vector<Brick*>& ofType : bricksByType) std::erase(ofType, brick.get());
        brick->Dispose();
    }
}
void ParkEntityConstruction::RemoveBrick(const BrickData& brickData, const std::string& sourceNameId) {
    Remove([&](const Installed& b) { return b.data.get() == &brickData && b.sourceNameId == sourceNameId; });
}
void ParkEntityConstruction::RemoveBricks(BrickType brickType) {
    Remove([&](const Installed& b) { return b.type == brickType; });
}

// ---- Finding them

bool ParkEntityConstruction::HasBrick(BrickType brickType) const {
    return !FindAll(brickType).empty() || std::ranges::any_of(bricks, [&](const Installed& b) { return b.type == brickType; });
}
const std::vector<Brick*>& ParkEntityConstruction::FindAll(BrickType brickType) const {
    return bricksByType[static_cast<size_t>(brickType)];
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
    for (const auto& brick : GetInOrder())
        if (const engine::Type* const type = engine::FindType(typeid(*brick)))
            records += engine::Format("{0}\"{1}\":{2}", records.empty() ? "{" : ",", type->name,
                                      engine::WriteRecord(*type, dynamic_cast<const void*>(brick.get())));
    return records.empty() ? records : records + '}';
}
void ParkEntityConstruction::ReadRecords(const std::string& records) {
    if (records.empty()) return;
    const std::optional<engine::Json> saved = engine::ParseJson(records);
    for (const auto& brick : GetInOrder())
        if (const engine::Type* const type = engine::FindType(typeid(*brick)))
            if (const engine::Json* const record = saved ? engine::Find(*saved, type->name) : nullptr)
                engine::ReadRecord(engine::WriteJson(*record), *type, dynamic_cast<void*>(brick.get()));
}

void ParkEntityConstruction::Start() {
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

}  // namespace Kelvane::Orvo
