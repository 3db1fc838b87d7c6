#pragma once
#include <cstdint>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// What the player sets on this device. The values of each are numbers: 0 and 1 for off and on, the members of its enumeration,
// or what stands here.
enum class PlayerSetting : int32_t {
    Sounds,
    Music,
    SeasonalLook,
    Graphics,
    CardSize,
    EventNotes,
    ParkNotes,
    SocialNotes,
    ScenarioNotes,
    CoasterCameraButtons,        // seconds until they fade; -1: never
    CoasterCameraTurnsSideways,  // against the finger, this and the next
    CoasterCameraTurnsUpwards,
};

// Sets one of them: a box to tick for what is on or off, else one choice of several, marked while it counts. Its setting's owner stores it
// at once. What can't be chosen here hides, such as graphics that are too much for the device; notes that the device forbids show as off.
//
//     sounds : SettingBox setting=Sounds text=@settings__sounds
//     high : SettingChoice setting=Graphics value=2 text=@settings__high
class SettingButton final : public engine::Component {
public:
    REFLECTED;
    static void RefreshAll();  // something was set past these buttons, or they are seen in another place

private:
    void OnCreated() override;
    void OnEnabled() override;
    void Press();
    void Refresh();

    PlayerSetting setting{};
    int32_t value = 1;
    engine::SceneObject* mark = nullptr;
};

}  // namespace Kelvane::Orvo
