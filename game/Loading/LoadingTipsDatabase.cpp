/*
 * Reads the tables of tips and finds the list for a loading screen and a player level. The search
 * has two steps: the level rows of a screen give a list id, and that id gives the keys.
 * GetTipsToUseForPlayerLevel() tries the screen's own list first and falls back to that of the
 * default screen. The lists are handed out as references into shared tables, so a caller must have
 * finished with them or copied them before ReadAgain() replaces the tables.
 */
#include "game/Loading/LoadingTipsDatabase.h"

#include <map>

#include "engine/core/Format.h"
#include "engine/core/PerRun.h"
#include "engine/records/Enum.h"
#include "game/Core/DebugTools.h"
#include "game/GameDatabase/TableFaults.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char* DEFAULT_TIP_LIST_CONFIG_TABLE_NAME = "DefaultTipListConfig";
// The names say what the tables were written for. Where a row belongs is said by the row alone.
constexpr const char* TIP_LIST_TABLE_NAMES[] = {"DefaultTipList", "WPTipList", "ScenarioTipList", "BPTipList"};
constexpr const char* TIP_LIST_ID_BY_LEVEL_TABLE_NAMES[] = {"DefaultTipListLevel", "WPTipListLevel", "ScenarioTipListLevel",
                                                            "BPTipListLevel"};

struct Tables {
    std::map<LoadingScreenEnum, bool> useDefaultTipListConfigData;
    std::map<LoadingScreenEnum, std::vector<TipListLevelData>> tipsByLevelData;
    // By screen, then by list id. The same id may stand for different lists on different screens.
    std::map<LoadingScreenEnum, std::map<int32_t, std::vector<std::string>>> tipsByLoadingScreenDatabase;
};
engine::PerRun<Tables> tables;

void ReadConfig(IGameDataProvider& dataProvider, Tables& read) {
    const auto rows = dataProvider.GetInstances<DefaultTipListConfig>(DEFAULT_TIP_LIST_CONFIG_TABLE_NAME);
    // What is there first stays: of two rows for one screen the later is only reported, with its
    // index.
    for (size_t i = 0; i < rows.size(); ++i)
        if (!read.useDefaultTipListConfigData.emplace(rows[i].loadingScreen, rows[i].useDefaultList).second)
            TableFaults::ReportRepeated(DEFAULT_TIP_LIST_CONFIG_TABLE_NAME, i, engine::ToText(rows[i].loadingScreen));
}

void ReadTips(IGameDataProvider& dataProvider, const char* table, Tables& read) {
    const auto rows = dataProvider.GetInstances<TipListData>(table);
    for (size_t i = 0; i < rows.size(); ++i) {
        std::vector<std::string> tips = rows[i].tip;
        // Empty texts are no tips. A list of nothing else is kept as an empty one, and the search
        // then turns to the default screen.
        std::erase(tips, "");
        // The first list of an id wins across all four tables, as they fill the same map.
        if (!read.tipsByLoadingScreenDatabase[rows[i].loadingScreen].emplace(rows[i].listId, std::move(tips)).second)
            TableFaults::ReportRepeated(table, i, engine::Format("list {0} of {1}", rows[i].listId, engine::ToText(rows[i].loadingScreen)));
    }
}

}  // namespace

bool LoadingTipsDatabase::DatabaseIsInitialized() {
    // All three maps need rows. While one is empty, each call of InitializeDatabase() reads the
    // tables again.
    return !tables->useDefaultTipListConfigData.empty() && !tables->tipsByLevelData.empty() && !tables->tipsByLoadingScreenDatabase.empty();
}

void LoadingTipsDatabase::InitializeDatabase(IGameDataProvider& dataProvider) {
    if (!DatabaseIsInitialized()) ReadAgain(dataProvider);
}
void LoadingTipsDatabase::ReadAgain(IGameDataProvider& dataProvider) {
    // Filled aside and moved in at the end, so that nothing of the old tables is mixed with the
    // new ones.
    Tables read;
    ReadConfig(dataProvider, read);
    for (const char* table : TIP_LIST_TABLE_NAMES) ReadTips(dataProvider, table, read);
    for (const char* table : TIP_LIST_ID_BY_LEVEL_TABLE_NAMES)
        for (const TipListLevelData& row : dataProvider.GetInstances<TipListLevelData>(table))
            read.tipsByLevelData[row.loadingScreen].push_back(row);
    tables = std::move(read);
}

const std::vector<std::string>& LoadingTipsDatabase::GetTipsToUseForPlayerLevel(LoadingScreenEnum loadingScreen, int32_t playerLevel) {
    // The default screen skips this, since the last line does the same search for it.
    if (loadingScreen != DEFAULT_LOADING_SCREEN_TIPS_LIST && !LoadingScreenUsesDefaultTipList(loadingScreen)) {
        const std::vector<std::string>& own = GetTipListToUse(loadingScreen, playerLevel);
        if (!own.empty()) return own;
    }
    return GetTipListToUse(DEFAULT_LOADING_SCREEN_TIPS_LIST, playerLevel);
}

bool LoadingTipsDatabase::LoadingScreenUsesDefaultTipList(LoadingScreenEnum loadingScreen) {
    const auto found = tables->useDefaultTipListConfigData.find(loadingScreen);
    // A screen without a row gives false, so its own list is tried first.
    return found != tables->useDefaultTipListConfigData.end() && found->second;
}

const std::vector<std::string>& LoadingTipsDatabase::GetTipListToUse(LoadingScreenEnum loadingScreen, int32_t playerLevel) {
    // Static, because the caller gets a reference that must outlive this call.
    static const std::vector<std::string> NONE;
    const int32_t listId = GetTipListIDToUse(loadingScreen, playerLevel);
    const auto lists = tables->tipsByLoadingScreenDatabase.find(loadingScreen);
    if (lists == tables->tipsByLoadingScreenDatabase.end()) return NONE;
    const auto list = lists->second.find(listId);
    return list == lists->second.end() ? NONE : list->second;
}

int32_t LoadingTipsDatabase::GetTipListIDToUse(LoadingScreenEnum loadingScreen, int32_t playerLevel) {
    if (const auto rows = tables->tipsByLevelData.find(loadingScreen); rows != tables->tipsByLevelData.end())
        for (const TipListLevelData& row : rows->second)
            if (row.minLevel <= playerLevel && playerLevel <= row.maxLevel) return row.listToCheck;
    DebugTools::LogError("LoadingTipsDatabase - Could not find ListID to use for loading screen {0} with a Player of level {1}",
                         engine::ToText(loadingScreen), playerLevel);
    return -1;
}

}  // namespace Kelvane::Orvo
