/*
 * Loads the fence styles of the current kind of park and finds them by number, while one scene
 * object serves as the parent of the standing pieces. Game state events tint what hangs below that
 * parent and clear it again. A start-up step creates the manager once the scene is loaded.
 */
#include "game/Park/World/FenceResourceManager.h"

#include <algorithm>

#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Park/World/FenceResource.h"

namespace Kelvane::Orvo {
namespace {

// By their number in the tiles, from 1 on.
constexpr const char* STYLES[] = {"Wooden", "Cedar",     "Bamboo",     "Ranch",  "Rainbow", "EnergyGate", "Golden", "Iron",
                                  "Flag",   "CandyCane", "Valentines", "Easter", "Summer",  "Halloween",  "Glimmet"};
constexpr const char* WATER_PARK_STYLES[] = {"Tiki"};
constexpr engine::Color HEATMAPS_GREY_TINT{0.588f, 0.588f, 0.588f, 1}, COASTER_EDITOR_BLUE_TINT{0.38f, 0.66f, 1, 1};
constexpr float STRONGEST_TINT = 0.65f;

// Runs during static initialisation and only files the step; the manager is made when the step is
// called.
const bool isRegistered = ParkStartUp::Add(ParkStage::SceneLoaded, 30, Parks::All, [](ParkManager&) { FenceResourceManager::Create(); });

}  // namespace

FenceResourceManager::FenceResourceManager() : pieces(&engine::SceneObject::Create("Fences")) {
    const auto load = [this](const char* style) {
        // The number is the place in the list plus one. A style that fails to load still takes its
        // place, so the numbers after it don't shift. Number 1 is Tiki in the water park and
        // Wooden elsewhere.
        const int32_t fenceID = static_cast<int32_t>(fenceResources.size()) + 1;
        fenceResources.push_back({fenceID, engine::Assets::Load<engine::Template>(std::string("Models/Fence_") + style)});
        if (!fenceResources.back().piece) DebugTools::LogError(std::string("FenceResourceManager - Error loading fence ") + style);
    };
    if (SystemManager::IsPlayingWaterPark())
        std::ranges::for_each(WATER_PARK_STYLES, load);
    else
        std::ranges::for_each(STYLES, load);
    EventSystem::Register<GameStateEvent>(this);
}
// The observer must leave the event system first, or events would reach a dead object.
FenceResourceManager::~FenceResourceManager() { EventSystem::UnregisterFromAll(this); }

const FenceResource* FenceResourceManager::GetFenceResource(int32_t fenceID) const {
    const auto found = std::ranges::find(fenceResources, fenceID, &FenceResource::fenceID);
    // The pointer leads into the vector, which is filled in the constructor and not changed after.
    return found != fenceResources.end() && found->piece ? &*found : nullptr;
}

// ---- Tints

void FenceResourceManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::CoasterBuildingState) return TintBlue();
    if (gameEvent == GameStateEvent::HeatmapsState) return TintGrey();
    if (gameEvent == GameStateEvent::QuitCoasterBuildingState || gameEvent == GameStateEvent::QuitHeatmapsState) RemoveTint();
}
void FenceResourceManager::TintGrey() { TintAllFences(HEATMAPS_GREY_TINT, 0); }
void FenceResourceManager::TintBlue() { TintAllFences(COASTER_EDITOR_BLUE_TINT, 0); }
// Level 1 gives an alpha of (1 - 1) * 0.65 = 0, so the white is not seen; level 0 gives the full
// 0.65.
void FenceResourceManager::RemoveTint() { TintAllFences(engine::Color::WHITE, 1); }
void FenceResourceManager::TintAllFences(const engine::Color& tintColor, float tintLevel) {
    if (!pieces) return;
    for (auto* const renderer : pieces->GetAllBelow<engine::MeshRenderer>())
        renderer->SetHighlight(tintColor.WithAlpha((1 - tintLevel) * STRONGEST_TINT));
}

}  // namespace Kelvane::Orvo
