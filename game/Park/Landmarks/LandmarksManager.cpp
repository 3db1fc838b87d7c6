/*
 * Loads the landmarks' saved state into the objects that run them, and gathers it again from the
 * same objects for saving. Load must come first, as a write takes its values from all of them.
 * SaveLandmarks only requests a write, and WriteRecords then fills both files. Apart from that,
 * buildings register themselves by landmark type, so that others can ask for their scene object or
 * icon position.
 */
#include "game/Park/Landmarks/LandmarksManager.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Entities/BillboardSaveData.h"
#include "game/Park/Landmarks/Billboard.h"
#include "game/Park/Landmarks/CasinoWheel.h"
#include "game/Park/Landmarks/FireworksShow.h"
#include "game/Park/Landmarks/Heliport.h"
#include "game/Park/Landmarks/LandmarkBuilding.h"
#include "game/Park/Landmarks/LandmarksSaveData.h"
#include "game/Park/Landmarks/Mall.h"
#include "game/Park/Landmarks/Office.h"
#include "game/Park/ParkStartUp.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Simulation/MarketingCampaignsManager.h"

namespace Kelvane::Orvo {

// The variable is there for its initializer, which registers the start and end steps of the park
// before any park opens.
static const bool landmarks = ParkStartUp::Add(
    ParkStage::Systems, 70, Parks::All, [](ParkManager&) { LandmarksManager::Create()->Load(); },
    [] { LandmarksManager::Instance()->Dispose(); });

LandmarksManager::LandmarksManager()
    : billboard(engine::Make<Billboard>()),
      casinoWheel(engine::Make<CasinoWheel>()),
      fireworksShow(engine::Make<FireworksShow>()),
      heliport(engine::Make<Heliport>()),
      mall(engine::Make<Mall>()),
      office(engine::Make<Office>()),
      save({this, &LandmarksManager::WriteRecords}) {}

// ---- Its records

void LandmarksManager::Load() {
    LandmarksSaveData record;
    const bool isNew = !LandmarksSaveData::LoadSaveData(record);
    billboards = BillboardSaveData::LoadSaveData();
    if (!billboards) billboards = engine::Make<BillboardSaveData>();
    billboard->Load(billboards->GetBillboardDataForCurrentParkContext());
    office->Load(record.officeCooldownStartDateTime);
    fireworksShow->Load(record.fireworksShowStartDateTime);
    heliport->LoadHeliport(record);
    casinoWheel->Load(record.casinoSaveData);
    // Two separate variables rather than calls inside the condition below: with || a true first
    // result would skip the second load. Create also has to come before any save, because
    // CompileSaveData dereferences the campaigns' Instance().
    const bool hasNewCards = mall->LoadMall(record), hasNewCampaigns = MarketingCampaignsManager::Create()->Load(&record);
    // Requested last, since the record is compiled from all the parts and would otherwise hold
    // values that are not loaded yet.
    if (isNew || hasNewCards || hasNewCampaigns) SaveLandmarks();
}

void LandmarksManager::WriteRecords() {
    LandmarksSaveData::CreateSaveDataObject(*this)->Save();
    billboards->CompileSaveData(*this).Save();
}

BillboardSaveData& BillboardSaveData::CompileSaveData(LandmarksManager& manager) {
    // Assigns through the returned reference, so only the entry of the current park changes and
    // the entries loaded for other parks are written back as they were.
    GetBillboardDataForCurrentParkContext() = manager.GetBillboard().GetRecord();
    return *this;
}

LandmarksSaveData& LandmarksSaveData::CompileSaveData(LandmarksManager& manager) {
    casinoSaveData = manager.GetCasinoWheel().GetRecord();
    officeCooldownStartDateTime = manager.GetOffice().GetSavedAdCooldownStart();
    fireworksShowStartDateTime = manager.GetFireworksShow().GetSavedCooldownStart();
    manager.GetHeliport().WriteTo(*this);
    manager.GetMall().WriteTo(*this);
    const MarketingCampaignsManager& campaigns = *MarketingCampaignsManager::Instance();
    // A missing date is saved as an empty text.
    const auto toText = [](std::optional<engine::DateTime> date) { return date ? engine::ToText(*date) : std::string(); };
    currentMarketingCampaign = campaigns.CurrentMarketingState();
    marketingCampaignStartDateTime = toText(campaigns.MarketingCampaignStartDateTime());
    marketingCampaignEndDateTime = toText(campaigns.CampaignEnd());
    isTrainStationCampaignOn = campaigns.IsTrainStationSent();
    trainStationStartDateTime = toText(campaigns.TrainStationStartDateTime());
    trainStationEndDateTime = toText(campaigns.TrainEnd());
    return *this;
}

void LandmarksManager::Dispose() { save.Finish(); }

// ---- The buildings

bool LandmarksManager::IsAvailable(LandmarkMarkerEnum landmark) {
    // The order matters: challenge and preview parks have no landmarks at all, a water park has
    // just the train station, and only the remaining parks ask the scenario.
    if (SystemManager::IsIn(Parks::Challenge | Parks::Preview)) return false;
    if (SystemManager::IsPlayingWaterPark()) return landmark == LandmarkMarkerEnum::TrainStation;
    return ScenarioManager::IsLandmarkAvailable(landmark);
}
// The enum value is the index. Count is the array's size, so passing Count itself makes at()
// throw. A second building of the same type replaces the first.
void LandmarksManager::Register(LandmarkBuilding& building) { buildings.at(static_cast<size_t>(building.LandmarkType())) = &building; }

engine::SceneObject* LandmarksManager::GetTransform(LandmarkMarkerEnum landmark) const {
    const LandmarkBuilding* const building = buildings.at(static_cast<size_t>(landmark)).Get();
    return building ? &building->Host() : nullptr;
}
engine::Vector3 LandmarksManager::GetIconPosition(LandmarkMarkerEnum landmark) const {
    const LandmarkBuilding* const building = buildings.at(static_cast<size_t>(landmark)).Get();
    // The zero vector looks like a real position, so callers that must tell the difference should
    // check GetTransform for null.
    return building ? building->IconPosition() : engine::Vector3{0, 0, 0};
}

}  // namespace Kelvane::Orvo
