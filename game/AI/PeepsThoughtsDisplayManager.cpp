/*
 * Turns thoughts of peeps into bubbles and finds the text for a bubble that the player opens.
 * CreateThoughtBubble needs the view that OnThoughtBubblesViewOpened has set, and it records the
 * time from which the thought's interval counts. OpenText closes the text before, picks a new one
 * and notes the frame, by which OnThoughtBubblesViewTapped recognises the tap that opened it.
 * Events about experts keep the last hired one and the list of those already read up to date.
 */
#include "game/AI/PeepsThoughtsDisplayManager.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "game/AI/GuestActor.h"
#include "game/AI/PeepThoughtBubbleComponent.h"
#include "game/AI/PeepThoughtData.h"
#include "game/AI/ThinkingPeep.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/ParkStartUp.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/SignIn/SignInNetworks.h"

namespace Kelvane::Orvo {

// The constant exists for its initialiser, which registers the creation of the manager for the
// Systems stage of all parks.
static const bool thoughts =
    ParkStartUp::Add(ParkStage::Systems, 50, Parks::All, [](ParkManager&) { PeepsThoughtsDisplayManager::Create(); });

static constexpr const char* THOUGHT_BUBBLE_PATH = "Billboards/ThoughtBubbleUI";

PeepsThoughtsDisplayManager::PeepsThoughtsDisplayManager() { EventSystem::Register<ParkExpertsEventsEnum>(this); }

void PeepsThoughtsDisplayManager::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (const auto* const hired = gameEvent.Need<ParkExpertsEventsEnum::ExpertHired>(data)) lastHiredExpert = Shared(hired);
    if (const auto* const removed = gameEvent.Need<ParkExpertsEventsEnum::ExpertRemoved>(data)) {
        // A removed expert is forgotten in both places, compared by object and not by id.
        std::erase_if(interactedParkExpertThought, [removed](const auto& expert) { return expert.get() == removed; });
        if (lastHiredExpert.get() == removed) lastHiredExpert = nullptr;
    }
}

// ---- Bubbles

void PeepsThoughtsDisplayManager::CreateThoughtBubble(ThinkingPeep& peep, const PeepThoughtEventArgs& thought) {
    // Without the view, or when the peep can't think just now, the thought is dropped before its
    // time is recorded, so its interval does not start anew.
    if (!thoughtBubblesParent || !peep.CanThink()) return;
    const ParkEntity* const entity = thought.parkEntityThoughtAbout.Get();
    if (entity && !ShouldDisplayThoughtAboutParkEntity(thought.type, *entity)) return;
    const auto bubble = engine::Assets::Load<engine::Template>(THOUGHT_BUBBLE_PATH);
    if (!bubble) return;
    // Recorded only once the template is loaded; a bubble that can't be made does not hold back
    // the next one.
    parameters.SetLastFlaggedBubbleTime(thought.type);
    if (auto* const component = bubble->Instantiate(thoughtBubblesParent.Get()).Get<PeepThoughtBubbleComponent>())
        component->ConfigureThoughtBubble(peep, thought);
}

bool PeepsThoughtsDisplayManager::IsDisplaying(ThoughtType type) const {
    if (!thoughtBubblesParent) return true;  // and nothing else can be
    // Asks the children of the view itself, so there is no separate list to keep in step when a
    // bubble goes.
    return std::ranges::any_of(thoughtBubblesParent->Children(), [type](const engine::SceneObject* child) {
        const auto* const bubble = child->Get<PeepThoughtBubbleComponent>();
        return bubble && bubble->Thought().type == type;
    });
}

void PeepsThoughtsDisplayManager::OnThoughtBubblesViewOpened(engine::SceneObject& view) { thoughtBubblesParent = &view; }

// A touch is a tap for this layer too, after the button below it was pressed.
void PeepsThoughtsDisplayManager::OnThoughtBubblesViewTapped() {
    const PeepsThoughtsDisplayManager* const thoughts = Instance();
    // If a text is opened in frame 500, the same touch arrives here in frame 500 too and leaves it
    // open; a tap in a later frame closes it. Outside a park there may be no instance, and nothing
    // happens.
    if (thoughts && thoughts->textOpenedInFrame != engine::Clock::FrameCount()) PeepThoughtBubbleComponent::DismissThoughtBubbleText();
}

// ---- Their texts

static bool FitsPlayer(const PeepThoughtString& text) {
    // Each flag only narrows the choice: a text with neither fits every player.
    return (!text.useFacebook || SignInNetworks::Instance().IsConnected(SignInNetworkEnum::Social)) &&
           (!text.useFriend || !PeepsThoughtsDisplayManager::GetFriendNameToDisplay().empty());
}

std::shared_ptr<const PeepThoughtString> PeepsThoughtsDisplayManager::GetMessageToDisplay(const PeepThoughtEventArgs& thought) const {
    IGameDataProvider& provider = SystemManager::Instance()->GameDataProvider();
    // Experts have their own table, searched by id; the first match is taken, and a thought
    // without a card gets no text.
    if (thought.type == ThoughtType::ParkExpert) {
        const auto texts = provider.GetInstances<ParkExpertPeepThoughtString>();
        for (size_t i = 0; i < texts.size(); ++i)
            if (thought.cardThoughtAbout && texts[i].expertId == thought.cardThoughtAbout->expertId) return texts.Row(i);
        return nullptr;
    }
    const std::string table = GetThoughtTextTable(thought.type);
    const auto texts = table.empty() ? TableRows<PeepThoughtString>{} : provider.GetInstances<PeepThoughtString>(table);
    // Holds row numbers, so that the draw is among fitting texts only: if row 1 of three needs a
    // friend and there is none, it holds 0 and 2, and a draw of 1 gives row 2.
    std::vector<size_t> usable;
    for (size_t i = 0; i < texts.size(); ++i)
        if (FitsPlayer(texts[i])) usable.push_back(i);
    if (usable.empty()) return nullptr;
    return texts.Row(usable[static_cast<size_t>(RandomNumberGenerator::Range(0, static_cast<int32_t>(usable.size())))]);
}

std::string PeepsThoughtsDisplayManager::GetFriendNameToDisplay() {
    const std::vector<std::string> names = Friends::GetNames();
    // Drawn anew on each call, so two calls may give different names; whoever shows one has to
    // keep it.
    return names.empty() ? std::string() : names[static_cast<size_t>(RandomNumberGenerator::Range(0, static_cast<int32_t>(names.size())))];
}

engine::Color PeepsThoughtsDisplayManager::GetThoughtTextColor(const PeepThoughtString& text) {
    // White stands for no colour found. The last matching row wins, and if that is white or there
    // is none, positive texts become blue and others red.
    engine::Color color = engine::Color::WHITE;
    for (const PeepBubbleColor& row : SystemManager::Instance()->GameDataProvider().GetInstances<PeepBubbleColor>())
        if (row.isPositive == text.isPositive) color = BaseCardData::GetColorFromCode(row.color);
    if (color != engine::Color::WHITE) return color;
    return text.isPositive ? engine::Color{0, 0, 1, 1} : engine::Color{1, 0, 0, 1};
}

std::shared_ptr<const PeepThoughtString> PeepsThoughtsDisplayManager::OpenText(PeepThoughtBubbleComponent& bubble) {
    PeepThoughtBubbleComponent::DismissThoughtBubbleText();
    const PeepThoughtEventArgs& thought = bubble.Thought();
    // Marked as read before the text is looked up, so this holds even when no text fits the
    // player.
    if (thought.type == ThoughtType::EntertainerMiniGame) hasDisplayedSeasonalMiniGameThought = true;
    if (thought.type == ThoughtType::ParkExpert) interactedParkExpertThought.push_back(thought.cardThoughtAbout);
    auto text = GetMessageToDisplay(thought);
    if (text) {
        // Set only after the old text was dismissed and only if there is a new one.
        currentThoughtText = &bubble;
        textOpenedInFrame = engine::Clock::FrameCount();
    }
    return text;
}

void PeepsThoughtsDisplayManager::DebugResetSeasonalAndExpertCooldown() {
    PeepsThoughtsDisplayManager* const thoughts = Instance();
    if (!thoughts) return;
    // Only the marks for what was read are cleared; the times of the intervals stay as they are.
    thoughts->hasDisplayedSeasonalMiniGameThought = false;
    thoughts->interactedParkExpertThought.clear();
}

}  // namespace Kelvane::Orvo
