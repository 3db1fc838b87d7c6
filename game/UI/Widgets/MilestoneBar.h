#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Player/RewardTypes.h"

namespace engine {
class Button;
class Image;
class Label;
class ScrollView;
}  // namespace engine

namespace Kelvane::Orvo {

class RowList;
struct Reward;

// A reward as its milestone shows it. None: there is nothing here.
struct MilestoneReward {
    enum class State { None, Locked, Claimable, Claimed };
    State state = State::None;
    std::string picture, amount;  // the picture's path, and how much of it; the latter may be empty

    static std::string AmountOf(const Reward& reward);  // money, in short; else nothing
    bool operator==(const MilestoneReward&) const = default;
};

// One station on the way: a season's milestone, a star total of the corporation, a day of logging in.
struct MilestoneRow {
    std::string marker;  // what it takes, below the bar
    bool isReached = false;
    MilestoneReward free, paid;
    struct Bonus {
        std::string picture, amount;
        bool operator==(const Bonus&) const = default;
    };
    std::vector<Bonus> bonuses;  // what it brings besides; may be none
    const MilestoneReward& On(RewardTrack track) const { return track == RewardTrack::Paid ? paid : free; }
    bool operator==(const MilestoneRow&) const = default;
};

// One milestone of a bar: its marker, and a button for each of its rewards. One that can be claimed pulsates.
class MilestoneItem final : public engine::Component {
public:
    REFLECTED;
    void Show(const MilestoneRow& row);
    engine::Callback<RewardTrack> onTapped;

private:
    friend class MilestoneBar;
    void OnCreated() override;

    engine::Label* marker = nullptr;
    std::vector<engine::Image*> bonusPictures;  // for as many as a milestone may have
    std::vector<engine::Label*> bonusAmounts;
    engine::SceneObject *reached = nullptr, *notReached = nullptr;
    engine::Button *freeButton = nullptr, *paidButton = nullptr;
    engine::Image *freePicture = nullptr, *paidPicture = nullptr;
    engine::Label *freeAmount = nullptr, *paidAmount = nullptr;
    engine::SceneObject *freeLock = nullptr, *freeCheck = nullptr, *freeShine = nullptr;
    engine::SceneObject *paidLock = nullptr, *paidCheck = nullptr, *paidShine = nullptr;
};

// A long bar that fills from milestone to milestone, in a list that scrolls. It only shows: whoever hears a tap decides what it does, and
// shows the row again.
class MilestoneBar final : public engine::Component {
public:
    REFLECTED;
    // `progress` counts milestones: at 2.5 the player is half-way from the second to the third. The first reward that can be claimed, or
    // else the milestone in progress, is scrolled to.
    void Show(const std::vector<MilestoneRow>& rows, float progress);
    void ShowRow(size_t index, const MilestoneRow& row);
    void SetColor(const engine::Color& color);                       // of what is reached
    engine::Vector3 PlaceOf(size_t index, RewardTrack track) const;  // of a reward, on the screen: what it brings flies from there
    engine::CallbackList<size_t, RewardTrack> onTapped;              // any reward, also one that is locked or claimed

private:
    engine::Task<> ScrollTo(size_t index);

    RowList* milestones = nullptr;  // of MilestoneItem, all equally wide, each with its marker at its end
    engine::Image* fill = nullptr;  // as long as all of them
    engine::ScrollView* scroll = nullptr;
};

}  // namespace Kelvane::Orvo
