#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace Kelvane::Orvo {

class Brick;
class ParkEntity;
class StatModifier;
struct BaseCardData;
struct BrickData;
struct ParkEntitySaveData;
enum class BrickType : int32_t;
enum class ParkEntityMarker : int32_t;
enum class StatEnum : int32_t;
enum class Taking : int32_t;

// The behaviours of an entity, each under the name of the card that brought it.
class ParkEntityConstruction final : public engine::Object {
public:
    struct Installed {
        BrickType type{};
        std::shared_ptr<BaseCardData> card;
        std::string sourceNameId;
        std::shared_ptr<BrickData> data;  // none for what a card's kind brings
        std::shared_ptr<Brick> brick;     // none for data that only the card itself asks
    };

    ParkEntityConstruction() = default;  // only lists them
    explicit ParkEntityConstruction(ParkEntity& entity);

    // ---- For cards
    void AddBrick(BrickType brickType, std::shared_ptr<BaseCardData> card, const std::string& sourceNameId);
    // From a table. Some make no brick.
    void AddBrick(std::shared_ptr<BrickData> brickData, std::shared_ptr<StatModifier> modifier, std::shared_ptr<BaseCardData> card,
                  const std::string& sourceNameId);
    void RemoveBrick(const BrickData& brickData, const std::string& sourceNameId);
    void RemoveBricks(BrickType brickType);

    // ---- Finding them
    bool HasBrick(BrickType brickType) const;
    const std::vector<Installed>& Bricks() const { return bricks; }
    // The first of a kind, or none. A kind that derives from another one, as giant wheels from influences, is found as both.
    template <class T>
    T* GetBrick() const {
        return static_cast<T*>(Find(T::TYPE));
    }
    template <class T>
    std::vector<T*> GetBricks() const {
        std::vector<T*> found;
        for (Brick* const brick : FindAll(T::TYPE)) found.push_back(static_cast<T*>(brick));
        return found;
    }
    Brick* Find(BrickType brickType) const;
    const std::vector<Brick*>& FindAll(BrickType brickType) const;
    const std::map<BrickType, std::vector<Brick*>>& GetBricksByType() const { return bricksByType; }
    Brick* TryGetBrick(int32_t brickDataId, const std::string& sourceNameId) const;  // the one made from that data

    // From a table. None for data that only the card itself asks. The modifier is what the brick lays on others, or none.
    static std::shared_ptr<Brick> TryCreateBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                                                 std::shared_ptr<const BrickData> data, std::shared_ptr<StatModifier> modifier);

    // For the entity, which tells them what happens to it, in the order of their kinds. Those that come later catch up.
    void LoadDatafromSaveData(const ParkEntitySaveData& record);
    void ReadRecords(const std::string& records);
    std::string WriteRecords() const;  // what the bricks keep: one JSON map for all, empty for none
    void Start();
    void Tell(void (Brick::*what)());
    void TellStatChanged(StatEnum stat);
    void Dispose();

    // ---- What waits in them for the player
    ParkEntityMarker GetSign() const;  // of the first that calls
    bool Give(Taking how);             // true: a touch was meant for that
    double Cash() const;

private:
    void Install(Installed brick);
    void Remove(const std::function<bool(const Installed&)>& shouldGo);
    std::vector<std::shared_ptr<Brick>> GetInOrder() const;

    engine::Ref<ParkEntity> entity;
    std::vector<Installed> bricks;
    std::map<BrickType, std::vector<Brick*>> bricksByType;  // into the list above
    bool isStarted = false;
};

}  // namespace Kelvane::Orvo
