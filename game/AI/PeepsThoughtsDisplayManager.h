#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Vectors.h"
#include "engine/scene/SceneObject.h"
#include "game/AI/PeepThoughtEventArgs.h"
#include "game/AI/PeepsThoughtsParameters.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

class GuestActor;
class PeepThoughtBubbleComponent;
class ThinkingPeep;
enum class FoodTypeEnum : int32_t;
struct PeepThoughtString;

// What guests think, and the bubbles over their heads. Mostly a question for a thought is answered with None: each kind has its interval,
// and in a friend's park guests keep theirs to themselves.
class PeepsThoughtsDisplayManager final : public engine::Object,
                                          public Manager<PeepsThoughtsDisplayManager, Lifetime::Park>,
                                          public IEventObserver {
public:
    PeepsThoughtsDisplayManager();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // experts come and go
    const PeepsThoughtsParameters& Parameters() const { return parameters; }

    // ---- Coming and going
    ThoughtType GetParkEntranceThought() const;
    ThoughtType GetPeepTrainTriggerThought();
    ThoughtType GetLeavingThought(PeepSatisfactionState satisfaction) const;
    bool CheckPresimSatisfactionThresholds(ThoughtType type) const;  // the whole park lacks what a guest leaves for

    // ---- After a use (PeepThoughtSelectors.cpp)
    // Of the experts and mini-games there is one bubble each at a time, and none before it can be shown.
    PeepThoughtEventArgs GetParkExpertThought(const std::vector<std::shared_ptr<ParkExpert>>& activeExperts);
    ThoughtType GetSeasonalMiniGameThought() const;
    ThoughtType GetJanitorDirtyTriggerThought() const;
    bool ShouldNoticeDecoration(const ParkEntity& entity) const;
    ParkEntity* ShouldNoticeEntertainer(const GuestActor& guest) const;  // the building of the one who entertains it, or none
    bool ShouldPeepDisplayMidLifeMoodThought(int32_t visits) const;
    ThoughtType GetMoodThought(PeepSatisfactionState satisfaction) const;
    ThoughtType GetCriticalConditionThought(const GuestActor& guest) const;
    ThoughtType GetInfoBoothCoverageThought() const;
    ThoughtType GetMechanicBoothCoverage() const;
    ThoughtType GetJanitorBoothCoverage() const;
    ThoughtType GetEntertainerBoothCoverage() const;
    ThoughtType GetBuildingCapacityThought(const ParkEntity& entity) const;
    ThoughtType GetBuildingQualityThought(const ParkEntity& entity) const;
    ThoughtType GetFoodDiversityThought(FoodTypeEnum lackOfDiversityFoodType) const;

    // ---- Bubbles. Only while their view is open there are any, and at most one of them shows its text.
    void CreateThoughtBubble(ThinkingPeep& peep, const PeepThoughtEventArgs& thought);  // a thought that can't be shown is lost
    void OnThoughtBubblesViewOpened(engine::SceneObject& view);
    void OnThoughtBubblesViewClosed() { thoughtBubblesParent = nullptr; }
    // Closes the open text, but not by the very tap that opened it. Screens that open call it too, wherever the player is.
    static void OnThoughtBubblesViewTapped();

    // ---- Their texts
    std::shared_ptr<const PeepThoughtString> GetMessageToDisplay(
        const PeepThoughtEventArgs& thought) const;  // none when none fits the player
    static std::string GetFriendNameToDisplay();
    static engine::Color GetThoughtTextColor(const PeepThoughtString& text);
    // The player wants to read the bubble: the text before it closes, and an expert's or mini-game's thought does not come again. Answers
    // its text, none when none fits the player.
    std::shared_ptr<const PeepThoughtString> OpenText(PeepThoughtBubbleComponent& bubble);
    PeepThoughtBubbleComponent* CurrentThoughtText() const { return currentThoughtText.Get(); }  // whose text is open, or none

    static void DebugResetSeasonalAndExpertCooldown();

private:
    ThoughtType WhenTimeHasCome(ThoughtType type) const;  // until then None
    // It is still true, and its time has come.
    bool ShouldDisplayThoughtAboutParkEntity(ThoughtType type, const ParkEntity& entity) const;
    bool IsDisplaying(ThoughtType type) const;

    PeepsThoughtsParameters parameters;
    std::shared_ptr<const ParkExpert> lastHiredExpert;  // the next one to be thought of
    std::vector<std::shared_ptr<const ParkExpert>> interactedParkExpertThought;
    bool hasDisplayedSeasonalMiniGameThought = false;
    engine::Ref<engine::SceneObject> thoughtBubblesParent;
    engine::Ref<PeepThoughtBubbleComponent> currentThoughtText;
    int64_t textOpenedInFrame = -1;
};

}  // namespace Kelvane::Orvo
