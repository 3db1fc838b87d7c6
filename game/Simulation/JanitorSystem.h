#pragma once
#include <memory>
#include <optional>

#include "engine/core/Vectors.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

class JanitorSystemVisualBehaviour;
struct JanitorModifierData;

// The garbage on the paths: it comes faster where janitors reach less of them, also while the game is closed, and guests mind it. It begins
// with a player level.
class JanitorSystem final : public engine::Object, public Manager<JanitorSystem, Lifetime::Park>, public IEventObserver {
public:
    JanitorSystem();
    // All entities stand: shows what lay there, and adds and removes what has come and gone since the last visit.
    void Initialize();
    // Editors and heat maps hide it. When the player leaves it rests for good: its behaviour stays in the scene longer than this.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    void SpawnGarbage();                                         // on one tile
    void DispatchTrashCleaned(const engine::Vector3& position);  // a janitor has cleaned the tile there

    float GetCurrentGarbageSpawnRate() const;             // in seconds; infinite where none comes
    float GetHygienePenaltyFromJanitorCoverage() const;   // for each walk of a guest
    float GetJanitorPercentageVisualCleanliness() const;  // what janitors reach, from 0 to 1; -1 as long as there is no garbage

private:
    void SpawnInitialGarbage();
    void SaveWorldData();  // from the player's entrance to their exit
    void SetGarbageVisible(bool isVisible);

    engine::Ref<JanitorSystemVisualBehaviour> janitorSystemVisualBehaviour;
    bool isInParkEditMode = false;  // garbage stays hidden, whatever else ends
    bool systemEnabled = false;     // not in a friend's park
    bool isAllowedToSaveWorld = false;

    // What janitors reach is found once after each change of the park.
    struct Reach {
        float coverage = 0;
        std::shared_ptr<const JanitorModifierData> modifier;
    };
    const Reach& GetReach() const;
    mutable std::optional<Reach> reach;
};

}  // namespace Kelvane::Orvo
