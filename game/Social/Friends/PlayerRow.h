#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

struct PlayerBasicInfoSaveData;

// A player in a list or on a card: what everybody may know of them, which it asks for by itself. A template has the parts that its list
// needs.
class PlayerRow : public engine::Component {
public:
    REFLECTED;
    static std::shared_ptr<engine::Picture> FaceOf(
        const std::string& playerId);  // their own, or one that they always have. Empty: the park office
    void ShowPlayer(const std::string& playerId, const std::string& nickname = {});  // until more is known, the name is this or the id
    const std::string& PlayerId() const { return playerId; }
    std::string PlayerName() const;  // as it is shown

protected:
    virtual void OnKnown(const PlayerBasicInfoSaveData&) {}  // what they tell of themselves has come
    void ShowFace(const std::string& playerId);              // whose row it is; empty: the park office
    void ShowInfo(const std::string& name, int32_t level, bool isVIP, uint64_t parkValue);

private:
    void Take(const PlayerBasicInfoSaveData& record);

    engine::Label *playerName = nullptr, *playerLevel = nullptr, *playerParkValue = nullptr;
    engine::SceneObject *vipIcon = nullptr, *loading = nullptr;
    engine::Image* playerPicture = nullptr;  // their own where they are a friend from a network, or one that they always have

    std::string playerId;
};

}  // namespace Kelvane::Orvo
