#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Template;
}

namespace Kelvane::Orvo {

class ParkEntity;
class StatsBar;
struct CoasterEditEINResultsInfo;
struct StatDescriptionData;
enum class StatEnum : int32_t;

// The detailed stats beside an info panel or a coaster's test results, one bar for each, in the order that the tables give them. It belongs
// to its screen's template and is hidden until it is told what to show.
class InfoPanelStatsPanel final : public engine::Component {
public:
    REFLECTED;
    void ShowEntity(ParkEntity& entity);
    void ShowParkEntrance(const std::string& priceQuality);
    void ShowCoasterResults(ParkEntity& coaster, const CoasterEditEINResultsInfo& results);
    void RefreshDetailedStatsValues();  // of what it shows
    void SetPriceQuality(const std::string& text) { priceQuality = text; }
    void Hide();
    bool IsShown() const;

protected:
    void OnUpdate() override;  // every two seconds

private:
    struct Row {
        std::shared_ptr<const StatDescriptionData> description;
        std::string value;
        engine::Color ground;
    };
    using Rows = std::vector<Row>;
    static void Add(Rows& rows, const char* key, float value, bool isBoosted = false);
    static void Add(Rows& rows, const char* key, const std::string& value, bool isBoosted = false);
    static void AddEntityStat(Rows& rows, const ParkEntity& entity, StatEnum stat, int32_t value);
    static void AddCoverage(Rows& rows, const ParkEntity& entity);
    static std::string GetDurabilityText(const ParkEntity& entity);
    static Rows RowsOf(const ParkEntity& entity);
    static Rows RowsOf(const ParkEntity& coaster, const CoasterEditEINResultsInfo& results);
    Rows RowsOfEntrance() const;
    void Show(Rows rows);

    engine::SceneObject* bars = nullptr;
    std::shared_ptr<engine::Template> statBarPrefab;

    std::vector<engine::Ref<StatsBar>> shownBars;
    engine::Ref<ParkEntity> currentParkEntity;  // none: the entrance
    std::shared_ptr<const CoasterEditEINResultsInfo> coasterResults;
    std::string priceQuality;
    float timeToUpdate = 0;
};

}  // namespace Kelvane::Orvo
