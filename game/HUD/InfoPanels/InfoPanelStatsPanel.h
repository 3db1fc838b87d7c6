#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Cards/StatEnums.h"

namespace engine {
class Label;
class Picture;
class Template;
}  // namespace engine

namespace Kelvane::Orvo {

class ParkEntity;
class StatColorSelector;
class StatsBar;
struct CoasterEditEINResultsInfo;

// The detailed stats beside an info panel or a coaster's test results, one bar for each, in the order that the tables give them. It belongs
// to its screen's template and is hidden until it is told what to show.
class InfoPanelStatsPanel final : public engine::Component {
public:
    REFLECTED;
    void ShowEntity(ParkEntity& entity);
    void ShowParkEntrance(const std::string& priceQuality);
    void ShowCoasterResults(ParkEntity& coaster, const CoasterEditEINResultsInfo& results);
    void RefreshDetailedStatsValues();  // of what it shows
    void Hide();
    bool IsShown() const;

protected:
    void OnUpdate() override;  // the guests at the entrance, every two seconds

private:
    void InitializeBars();
    StatsBar& CreateStatBar(StatEnum stat, int32_t value);
    void UpdateDurabilityStat();

    engine::Label* title = nullptr;
    engine::SceneObject* bars = nullptr;
    StatsBar *qualityPriceStatBar = nullptr, *loadStatBar = nullptr, *hourlyRevenueStatBar = nullptr, *durationStatBar = nullptr,
             *averageSpeedStatBar = nullptr, *averageBankingStatBar = nullptr, *dropCountStatBar = nullptr, *airTimeCountStatBar = nullptr,
             *inversionCountStatBar = nullptr, *averageHighStatBar = nullptr, *coverageStatsBar = nullptr;
    std::shared_ptr<engine::Template> statBarPrefab;
    std::shared_ptr<StatColorSelector> statColorSelector;
    std::shared_ptr<engine::Picture> bgStatBar, bgStatBarVIP, bgStatBarSeasonal;
    engine::Color defaultTextColor;
    int32_t thresholdToDisplayIn2Columns = 5;

    std::map<StatEnum, engine::Ref<StatsBar>> statListContents;
    engine::Ref<ParkEntity> currentParkEntity;  // none: the entrance
};

}  // namespace Kelvane::Orvo
