/*
 * Follows the game's state events to measure loading time, frame rate, memory and playing time in
 * the places listed in PLACES. Entering a place starts a coroutine that turns batches of frames
 * into rates; leaving it, minimizing or quitting writes the figures of all the places to the
 * preferences as one JSON text. The first entry to the hub in a run reads that text back and sends
 * it, before counting for the hub begins. The task handle doubles as the sign that a place is
 * being measured.
 */
#include "game/Analytics/PerformanceReporting.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/files/Preferences.h"
#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Analytics/DiagnosticHandler.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Core/Device/DeviceMemoryUtils.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Park/ParkManager.h"
#include "game/Player/Account.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Simulation/SimulationManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::Initialization, 30, [](SystemManager&) { PerformanceReporting::Create(); });

namespace {

constexpr const char *KEPT = "PerformanceReportingData", *LAST_SENT = "PerformanceReportingLastSaveDate";

constexpr int32_t FRAMES = 30;

struct Place {
    GameStatusEnum status;
    const char* name;  // its keys begin with it
};

// Begin measures only what is listed here, and Keep writes a block of keys for each row, so a new
// row is enough to add a place.
constexpr Place PLACES[] = {{GameStatusEnum::ParkHub, "parkHub"},
                            {GameStatusEnum::MainPark, "mainPark"},
                            {GameStatusEnum::WaterPark, "waterPark"},
                            {GameStatusEnum::Scenario, "scenario"}};

engine::Preferences& Memory() { return engine::Engine::Get().GetPreferences(); }

}  // namespace

PerformanceReporting::PerformanceReporting() { EventSystem::Register<GameStateEvent, ApplicationStateEvent>(this); }

void PerformanceReporting::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::ParkLoading) loadingStart = engine::Clock::UnscaledTime();
    // The exchange sets the flag and gives its old value, so later entries to the hub in this run
    // send nothing, even if the first one found nothing to send.
    if (gameEvent == GameStateEvent::ParkHubEntered && !std::exchange(isSent, true)) SendWhatWasKept();
    if (gameEvent == GameStateEvent::ParkEntered || gameEvent == GameStateEvent::ParkHubEntered)
        Begin(SystemManager::Instance()->CurrentGameStatus());
    const bool isOver = gameEvent == GameStateEvent::ParkExited || gameEvent == GameStateEvent::ParkHubExited;
    // Keep has to come before the Stop below, because a stopped count would fail this test and the
    // last figures would be lost. Minimizing keeps the figures but lets the count go on.
    if (counting.IsRunning() &&
        (isOver || gameEvent == ApplicationStateEvent::ApplicationMinimized || gameEvent == ApplicationStateEvent::ApplicationQuit))
        Keep();
    if (isOver) counting.Stop();
}

void PerformanceReporting::Begin(GameStatusEnum status) {
    // Stopping first means that a place that isn't listed leaves no count running, and so nothing
    // is kept for it.
    counting.Stop();
    if (!std::ranges::count(PLACES, status, &Place::status)) return;
    placeStart = engine::Clock::UnscaledTime();
    PlacePerformance& place = places[status];
    place.isRecorded = true;
    // With loading begun at 12.5 and the place entered at 20, this is 7.5 seconds.
    place.loadingSeconds = static_cast<float>(placeStart - loadingStart);
    if (const auto scenario = ScenarioManager::GetPlayedScenario()) place.scenario = engine::ToText(scenario->id);
    counting = engine::StartTask(CountFrames(status));
}

// Runs until the handle is stopped, measuring one batch of frames after another. A batch cut short
// by the stop is not counted.
engine::Task<> PerformanceReporting::CountFrames(GameStatusEnum status) {
    while (true) {
        const double start = engine::Clock::UnscaledTime();
        for (int32_t i = 0; i < FRAMES; ++i) co_await engine::NextFrame();
        const double seconds = engine::Clock::UnscaledTime() - start;
        // Guards the division below. The frames have already been awaited, so starting over
        // doesn't spin within one frame.
        if (seconds <= 0) continue;
        PlacePerformance& place = places[status];
        // Thirty frames in 0.5 seconds give 60, in 1.5 seconds 20.
        place.averageFrameRate = engine::ToInteger(static_cast<float>(FRAMES / seconds));
        place.lowestFrameRate = std::min(place.lowestFrameRate, place.averageFrameRate);
        place.highestFrameRate = std::max(place.highestFrameRate, place.averageFrameRate);
    }
}

void PerformanceReporting::Keep() {
    PlacePerformance& here = places[SystemManager::Instance()->CurrentGameStatus()];
    // Counted from the entry each time, not added up, so keeping twice in one visit doesn't count
    // minutes double: entered at 100 and kept at 400 gives 5.
    here.playedMinutes = static_cast<float>((engine::Clock::UnscaledTime() - placeStart) / 60);
    here.highestMemory = DeviceMemoryUtils::GetMostUsedMemory();
    const engine::Device& device = engine::Engine::Get().GetHost().GetDevice();
    engine::JsonMap report{{"deviceName", device.model},
                           {"cpuCoreCount", device.processors},
                           {"gpuModel", device.graphicsName},
                           {"availableMemory", device.memoryMegabytes},
                           {"fullOperatingSystem", device.system}};
    for (const Place& one : PLACES) {
        // The lookup creates a default record for a place not visited in this run, so the report
        // has the same keys each time, and Recorded tells which blocks hold measurements.
        const PlacePerformance& place = places[one.status];
        const std::string name = one.name;
        report[name + "Description"] = place.scenario;
        report[name + "Recorded"] = place.isRecorded;
        report[name + "AverageFrameRate"] = place.averageFrameRate;
        report[name + "LowestFramerate"] = place.lowestFrameRate;
        report[name + "HighestFramerate"] = place.highestFrameRate;
        report[name + "HighestMemoryConsumption"] = place.highestMemory;
        report[name + "GameSessionTime"] = place.playedMinutes;
        report[name + "LoadingTime"] = place.loadingSeconds;
    }
    Memory().SetText(KEPT, engine::WriteJson(report));
}

void PerformanceReporting::SendWhatWasKept() {
    const engine::DateTime now = TimeManager::GetDefaultTime();
    const auto last = engine::ParseDate(Memory().GetText(LAST_SENT));
    const auto report = engine::ParseJson(Memory().GetText(KEPT));
    // Nothing is sent without a readable JSON object, or within a day of the last sending: 23
    // hours later is too early. A date that lies in the future doesn't block, so a clock that was
    // set back can't hold up the reports.
    if (!report || !report->is_object() || (last && now - *last < engine::TimeSpan::FromDays(1) && now >= *last)) return;
    AnalyticsPayload payload;
    for (const auto& [key, value] : report->get_object()) {
        // The payload takes typed values, so each JSON kind is unpacked by itself; a value of
        // another kind is left out.
        if (value.is_string()) payload[key] = std::string_view(value.get_string());
        if (value.is_bool()) payload[key] = value.get_bool();
        if (value.is_int64()) payload[key] = value.get_int64();
        if (value.is_double()) payload[key] = value.get_double();
    }
    AnalyticsWrapper::SendEvent("performanceReporting", std::move(payload));
    Memory().SetText(LAST_SENT, DateUtils::DateTimeToString(now));
}

}  // namespace Kelvane::Orvo
