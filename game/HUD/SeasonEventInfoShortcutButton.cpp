#include "game/HUD/SeasonEventInfoShortcutButton.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/PeepView.h"
#include "game/L10N/Localization.h"
#include "game/L10N/TranslatableText.h"
#include "game/Seasonal/SeasonShorcutDisplayData.h"
#include "game/Seasonal/SeasonalEventInfoView.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(SeasonEventInfoShortcutButton, picture, caption)
REFLECT_BASE(SeasonEventInfoShortcutButton, HideableHUDElement)
REFLECT_OPERATIONS(SeasonEventInfoShortcutButton, UI_OpenSeasonEventInfoPanel)

bool SeasonEventInfoShortcutButton::IsSeasonEventActive() {
    return SeasonalManager::HasInstance() && SeasonalManager::Instance()->CurrentSeason() != FilterEnum::None &&
           ViewManager::Instance().IsRegistered(View::SeasonalEventView);
}

void SeasonEventInfoShortcutButton::OnCreated() { EventSystem::Register<LocalizationEvent, SeasonalEvent>(this); }
void SeasonEventInfoShortcutButton::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == LocalizationEvent::LanguageChanged || gameEvent == SeasonalEvent::SeasonUpdated) RefreshDisplay();
}

// A season without a row of its own looks as the template has it.
void SeasonEventInfoShortcutButton::RefreshDisplay() {
    if (!IsSeasonEventActive() || SystemManager::IsInParkHub()) return;
    const auto rows = SystemManager::Instance()->GameDataProvider().GetNonNullInstances<SeasonShorcutDisplayData>("SeasonMainHUDShortcutDisplay");
    const auto row = std::ranges::find(rows, SeasonalManager::Instance()->CurrentSeason(), &SeasonShorcutDisplayData::season);
    if (row == rows.end()) return;
    if (auto* const text = caption ? caption->Host().Get<TranslatableText>() : nullptr; text && row->showBanner)
        text->SetLocalizedStringId(row->bannerTextStringID);
    const auto icon = engine::Assets::Load<engine::Picture>(row->seasonIconPath);
    if (!icon) return DebugTools::LogError("Season Icon {0} was not found", row->seasonIconPath);
    if (picture) picture->SetPicture(icon);
}

void SeasonEventInfoShortcutButton::UI_OpenSeasonEventInfoPanel() {
    for (const int32_t view : {View::PeepView, View::InfoPanel}) ViewManager::Instance().RemoveView(view);
    if (!IsSeasonEventActive()) return SetWantsToBeEnabled(false);
    SeasonalEventInfoView::Show();
}

}  // namespace Kelvane::Orvo
