#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/CoasterBuilder/Track/TrackLayoutParameters.h"
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

class CoasterTrack;
class Train;
struct BaseCoasterData;
struct CoasterSpecialInsertData;
struct CoasterStationData;
struct CoasterStationModifierData;
struct CoasterTrainModifierData;

struct CoasterRatings {
    int32_t excitement = 0, intensity = 0, nausea = 0;
};

// What makes an entity a coaster: its track and trains, the cards built into it, and the ratings that follow from them.
class CoasterBrick final : public Brick {
public:
    static constexpr BrickType TYPE{20};
    CoasterBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card);

    const std::shared_ptr<BaseCoasterData> baseCoasterData;
    const CoasterStationData* GetCoasterStationData() const;  // or none
    engine::Ref<CoasterTrack> track;                          // set by who builds it; none before that
    int32_t CurrentLength() const;                            // 0 while the coaster is closed
    int32_t MaxLength() const;                                // that guests ride
    void AllowSavedLength();  // its track was just read: one that was open stays so, also where its parts reach less far today
    int32_t GetNodesCount() const;
    static int32_t GetCoasterMaxDrawingLength(CoasterTypeEnum coasterType);
    static FilterEnum GetCoasterTypeFromEntity(const ParkEntity& coasterEntity);  // as the build menu filters it

    // ---- Ratings. All are 0 before a lap on a closed track was measured.
    void ComputeLayoutDependantStats(const TrackLayoutParameters& layout);
    void UpdateBonusStats();  // the cards built into it have changed, or their levels
    const TrackLayoutParameters& GetLayout() const { return layout; }
    int32_t GetCoasterLength() const;  // this and the next four in whole numbers
    int32_t GetCoasterSpeed() const;   // in km/h
    int32_t GetCoasterHeight() const;
    int32_t GetCoasterAirTime() const;
    int32_t GetCoasterDropTime() const;
    const CoasterRatings& GetRatings() const { return total; }
    const CoasterRatings& GetLayoutBonus() const { return layoutBonus; }
    const CoasterRatings& GetSpecialInsertBonus() const { return specialInsertBonus; }
    int32_t Storage() const { return storage; }
    int32_t MaxCapacity() const { return maxCapacity; }

    // ---- Special pieces, which stand in the track
    int32_t GetNumberOfSpecialInserts() const;
    int32_t GetNumberOfInversions() const;
    int32_t GetSpecialInsertPlacingNumber(const CoasterSpecialInsertData& card) const;

    // ---- Another station or train. None, or the coaster's own part, takes it off. False when nothing changes.
    bool ChangeStationModifier(const std::shared_ptr<BaseCardData>& stationData);
    bool ChangeTrainModifier(const std::shared_ptr<BaseCardData>& trainData);
    void LoadStationModifier(const std::string& identificationName);  // from a record. Empty: none
    void LoadTrainModifier(const std::string& identificationName);
    bool HasStationModifier() const { return stationModifier != nullptr; }
    bool HasTrainModifier() const { return trainModifier != nullptr; }
    const std::shared_ptr<CoasterStationModifierData>& GetCoasterStationModifierData() const { return stationModifier; }
    const std::shared_ptr<CoasterTrainModifierData>& GetCoasterTrainModifierData() const { return trainModifier; }
    bool HasLegendaryModifiers() const { return HasLegendaryStationModifier() || HasLegendaryTrainModifier(); }
    bool HasLegendaryStationModifier() const;
    bool HasLegendaryTrainModifier() const;
    std::string GetCurrentStationID() const;
    std::string GetCurrentTrainID() const;

    // ---- Trains. They start one after the other, spread over a lap.
    int32_t TotalNumberOfTrains() const { return totalNumberOfTrains; }  // that the layout has room for
    void AddCoasterTrain(Train& train);
    void DeleteCoasterTrains();
    const std::vector<engine::Ref<Train>>& GetListOfTrains() const { return trains; }
    Train* GetMainTrain() const;                                        // or none
    void SetTrainPaused(bool isPaused, bool forceEnableTrain = false);  // `forceEnableTrain`: the first one stays to be seen

    std::optional<int32_t> FindStat(StatEnum stat, int32_t level) const override;
    void CardUpgraded() override { UpdateBonusStats(); }
    void LoadDatafromSaveData(const ParkEntitySaveData& record) override;
    void TakenFromBox() override;
    void Dispose() override;

private:
    engine::Task<> UnpauseTrains();
    void ShowStation();
    void Couple(std::shared_ptr<CoasterTrainModifierData> train);
    void TellOfPart(const BaseCardData& part) const;  // a mission may wait for it

    TrackLayoutParameters layout;
    CoasterRatings layoutBonus, specialInsertBonus, total;
    int32_t storage = 0, maxCapacity = 0, totalNumberOfTrains = 1, allowedLength = 0;
    bool wasOpen = false;  // when it was saved
    std::shared_ptr<CoasterStationModifierData> stationModifier;
    std::shared_ptr<CoasterTrainModifierData> trainModifier;
    std::vector<engine::Ref<Train>> trains;
    engine::TaskHandle trainUnpausing;
};

}  // namespace Kelvane::Orvo
