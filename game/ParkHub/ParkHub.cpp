/*
 * Brings up the map's scene in two steps and takes it down again. The start opens the Hub
 * lifetime, holds back saves and asks for the seasonal scenery; the rest waits for the callback,
 * which makes the manager, adds the view and then ends the loading screen. The end disposes of the
 * manager first and closes the lifetime after it.
 */
#include "game/ParkHub/ParkHub.h"

#include "game/Core/Start/Manager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/Loading/LoadingBar.h"
#include "game/Park/BigParkConverter.h"
#include "game/ParkHub/BiggerParkExpansionAnnouncementView.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/PlayerLevel.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Seasonal/SeasonalScenery.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(ParkHub)

void ParkHub::OnStarted() {
    BeginLifetime(Lifetime::Hub);
    SaveManager::Instance()->PreventSaves(true);  // they are allowed again
    PlayerLevel::LoadPlayerLevelDatabase(SystemManager::Instance()->StaticGameDataProvider());
    SeasonalScenery::Instance().LoadSeasonalParkHub({this, &ParkHub::OnSeasonalSceneLoaded});
}

void ParkHub::OnSeasonalSceneLoaded() {
    if (!SystemManager::IsInParkHub()) return;  // the game is being loaded again meanwhile
    // Comes before the view, since signs and panels reach the manager through Instance().
    ParkHubManager::Create()->Initialize();
    ViewManager::Instance().AddView(View::ParkHubView);
    if (SoundManager* const sounds = SoundManager::Instance())
        sounds->PlayBGMusic(GameStatusEnum::ParkHub, SeasonalManager::Instance()->CurrentSeason());
    LoadingBar::CompleteProgress();
    ViewManager::Instance().CloseIfOpen(View::InterstitialLoadingView);
    // With the feature off the map is complete here; what follows concerns the bigger park alone.
    if (!BigParkConverter::IsFeatureActive()) return;
    BigParkConverter& converter = *BigParkConverter::Instance();
    converter.StartBigParkConversionOrRollback();
    if (converter.ShouldShowBiggerParkAnnouncement())
        ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::BiggerParkExpansionAnnouncement});
}

void ParkHub::OnDisabled() {
    // The scene may go before its scenery has come; then no manager was made.
    if (ParkHubManager* const manager = ParkHubManager::Instance()) manager->Dispose();
    EndLifetime(Lifetime::Hub);
}

}  // namespace Kelvane::Orvo
