/*
 * Lets smoke effects take turns through a single task. AddBrokenEntity queues an effect and starts
 * the task if none runs; each round sends the last wave to the back of the queue, fills the next
 * from the front, plays it and lets it rest.
 */
#include "game/Gfx/BrokenFXManager.h"

#include <algorithm>
#include <utility>

#include "engine/particles/ParticleSystem.h"

namespace Kelvane::Orvo {
namespace {

constexpr float FIRST_WAIT = 1, WAVE = 5;  // seconds of smoke, and as many without

void ForEach(const std::deque<BrokenFXManager::Effect>& effects, void (engine::ParticleSystem::*call)()) {
    for (const auto& effect : effects)
        for (const auto& system : effect)
            if (system) ((*system).*call)();
}

}  // namespace

void BrokenFXManager::AddBrokenEntity(Effect effect) {
    waiting.push_back(std::move(effect));
    if (!turns.IsRunning()) turns = engine::StartTask(TakeTurns());
}

engine::Task<> BrokenFXManager::TakeTurns() {
    co_await engine::Seconds(FIRST_WAIT);
    while (true) {
        // An effect with even one destroyed system is dropped whole. With twelve effects the first
        // wave shows 1 to 10, the next 11, 12 and 1 to 8.
        for (Effect& effect : std::exchange(playing, {}))
            if (std::ranges::all_of(effect, [](const auto& system) { return system.Get() != nullptr; }))
                waiting.push_back(std::move(effect));
        while (!waiting.empty() && playing.size() < MAX_SIMULTANEOUS) {
            playing.push_back(std::move(waiting.front()));
            waiting.pop_front();
        }
        // Once the task has ended, the next AddBrokenEntity starts a new one.
        if (playing.empty()) co_return;
        ForEach(playing, &engine::ParticleSystem::Play);
        co_await engine::Seconds(WAVE);
        ForEach(playing, &engine::ParticleSystem::Stop);
        co_await engine::Seconds(WAVE);
    }
}

}  // namespace Kelvane::Orvo
