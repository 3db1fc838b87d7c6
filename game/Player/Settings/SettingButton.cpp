#include "game/Player/Settings/SettingButton.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::SettingButton, setting, value, mark)
REFLECT_ENUM(Kelvane::Orvo::PlayerSetting, Sounds, Music, SeasonalLook, Graphics, CardSize, EventNotes, ParkNotes, SocialNotes,
             ScenarioNotes, CoasterCameraButtons, CoasterCameraTurnsSideways, CoasterCameraTurnsUpwards)

namespace Kelvane::Orvo {

void SettingButton::RefreshAll() { NOT_BUILT_YET(""); }
void SettingButton::OnCreated() { NOT_BUILT_YET(""); }
void SettingButton::OnEnabled() { NOT_BUILT_YET(""); }
void SettingButton::Press() { NOT_BUILT_YET(""); }
void SettingButton::Refresh() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
