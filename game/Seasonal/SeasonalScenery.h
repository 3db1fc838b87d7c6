#pragma once
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

// Dresses the parks and the map for the season: a scene of decorations beside the open one, and the colours of the ground. The player can
// switch it off. What belongs to a season stands in its scene, so no object has to know when it is shown.
class SeasonalScenery final : public engine::Object, public IEventObserver, public ManagerOnDemand<SeasonalScenery> {
public:
    SeasonalScenery();
    // The decorations for the place that has just opened. Answered in a later frame, also when there are none or when another load has
    // taken this one's place: parks and the map wait for it.
    void LoadSeasonalPark(engine::Callback<> onSeasonalSceneLoaded);
    void LoadSeasonalParkHub(engine::Callback<> onSeasonalSceneLoaded);

    FilterEnum ShownSeason() const { return isHidden || IsSeasonalFXDisabled() ? FilterEnum::None : loadedSeason; }
    // Not while the player builds coasters, say: decorations and snow would hide what is looked for. Another park begins with it.
    void SetShown(bool isShown);

    static bool IsSeasonalFXDisabled();
    // The open park changes at once. UIEvent::SeasonVisualsSettingsChanged, which it raises, tells its fences and markers.
    void SetSeasonalFXDisabled(bool isDisabled);

    // SeasonUpdated: the open main park changes with it. EnableSeasonal and DisableSeasonal colour the ground.
    // TutorialEvent::ForceReloadSeason: behind a curtain the season is asked for and loaded anew, with its looks switched on,
    // and then its pop-up comes.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    engine::Task<> Load(std::string scene, engine::Callback<> onLoaded);
    engine::SceneObject* Decorations() const;  // of parks; or none
    void PlaceBesideGate() const;
    void DispatchSeasonalEvent() const;  // EnableSeasonal or DisableSeasonal: what the place looks like
    void ColorGround(FilterEnum season) const;
    void Reload();
    void ReloadBehindCurtain();

    FilterEnum loadedSeason{};
    bool isHidden = false;
    std::string wantedScene, loadedScene;  // one that comes after another was wanted is unloaded again
};

}  // namespace Kelvane::Orvo
