#pragma once
#include <map>
#include <memory>
#include <string>

#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "game/Backend/ICloudDatabaseWrapper.h"
#include "game/Core/Start/Manager.h"
#include "game/Park/BigParkConverterTypes.h"

namespace Kelvane::Orvo {

class BiggerParkAnnouncementLogic;
struct CoasterSaveData;
struct ParkExpansionManagerSaveData;
struct ParkSaveData;
struct WorldSaveData;

// Takes the player's park over to the bigger grid: a walk through another player's, a backup, the own park opened and saved at its new
// size, all saves uploaded. Each step is stored before the next one begins.
class BigParkConverter final : public engine::Object, public Manager<BigParkConverter, Lifetime::Login> {
public:
    BigParkConverter();
    ~BigParkConverter() override;

    static bool IsFeatureActive();  // off until the start-up has read the game data
    static void SetIsFeatureActive(bool isActive);
    static bool CanReloadPark();  // not in the middle of it

    ConversionStep ConversionState();
    void SetConversionState(ConversionStep step);
    void DeleteConversionState();
    bool HasBiggerParkPreviewProcessStarted() { return ConversionState() != ConversionStep::NotStarted; }
    bool IsUpgradingParkDataToBiggerPark() { return ConversionState() == ConversionStep::UpgradingParkData; }

    // ---- The preview. While it is on, parks open from these records and nothing is saved.
    static bool IsPreviewModeActive();
    void LoadTitleDataPreview(const std::string& previewPlayFabId);  // of the account with the sample park; none: the player's own
    void EnterPreviewMode();
    void ExitPreviewMode();
    std::shared_ptr<WorldSaveData> GetWorldSaveData() const { return worldSaveData; }
    std::shared_ptr<ParkSaveData> GetParkSaveData() const { return parkSaveData; }
    std::shared_ptr<ParkExpansionManagerSaveData> GetParkExpansionManagerSaveData() const { return parkExpansionManagerSaveData; }
    std::shared_ptr<CoasterSaveData> GetCoasterSaveData(const std::string& identificationName) const;  // or none
    void NotifyPreviewParkWasEntered();
    void NotifyPreviewWasCompleted(bool hasPreviewSucceeded);

    // ---- From the park hub
    bool ShouldShowBiggerParkAnnouncement();
    bool IsUpgradeToBiggerParkPossible();
    void StartBigParkConversionOrRollback();  // whenever the hub opens: what was begun goes on or back
    void BeginSaveDataConversionToBigPark();
    void OpenBiggerParkFAQPage();

    void CommitBigParkUpgrade();  // the player's own park was entered on the bigger grid

private:
    void ReadPreview(const DataEntries& entries);
    void ReturnFromPreview();
    engine::Task<> SaveCurrentParkData();
    engine::Task<> UpgradePark();
    engine::Task<> UploadBigParkChanges();
    engine::Task<> FinishUpload();
    engine::Task<> RestoreData();
    void CloseAsUnrecoverable();
    static bool IsLocalDataBigPark();
    static bool IsLocalParkBigButStatusIsSmall();

    ConversionStep conversionState = ConversionStep::Unset;
    engine::TaskHandle work;  // one at a time
    std::shared_ptr<WorldSaveData> worldSaveData;
    std::shared_ptr<ParkSaveData> parkSaveData;
    std::shared_ptr<ParkExpansionManagerSaveData> parkExpansionManagerSaveData;
    std::map<std::string, std::shared_ptr<CoasterSaveData>> coasterSaveDatas;
    std::shared_ptr<BiggerParkAnnouncementLogic> biggerParkAnnouncementManager;
    bool isPreviewModeActive = false;
};

}  // namespace Kelvane::Orvo
