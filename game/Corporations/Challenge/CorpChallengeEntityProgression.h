#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"
#include "game/Corporations/Challenge/CorpChallengeTables.h"

namespace Kelvane::Orvo {

class ParkEntity;

// The buildings of the challenge's park grow with the stars of the corporation: a closed site, then one that is being built on, then the
// building itself, which brings guests. There is one while that park is open.
class CorpChallengeEntityProgression final : public engine::Object, public Manager<CorpChallengeEntityProgression, Lifetime::Park> {
public:
    void Load();  // the rows of this challenge

    // The park is being loaded: gives the building the look that it has at this total.
    void Prepare(ParkEntity& entity);
    // The total is another one. After the player's own stars the camera flies to what has been finished, with effects; else all changes at
    // once.
    void Show(uint64_t total, bool isCelebrated = false);
    int32_t GetPeepCount() const;  // the guests that the finished buildings bring

private:
    enum class Stage { Waiting, InConstruction, Finished };
    struct Site {
        CorpChallengeProgressionData row;
        engine::Ref<ParkEntity> building;  // none: the park has no such one
        Stage stage = Stage::Waiting;
    };
    static Stage GetStage(const CorpChallengeProgressionData& row, uint64_t total);
    static std::string GetSkin(const ParkEntity& building, Stage stage);  // by its size; empty: its own look
    static void ShowStage(const Site& site, bool hasEffects);
    void Fly(std::vector<Site*> changed);

    std::vector<Site> sites;
};

}  // namespace Kelvane::Orvo
