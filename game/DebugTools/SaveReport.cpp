#include "game/DebugTools/SaveReport.h"

#include <algorithm>
#include <map>

#include "engine/app/Engine.h"
#include "engine/core/Format.h"
#include "engine/files/Files.h"
#include "engine/records/Json.h"
#include "game/Core/Start/SystemManager.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/SaveManager.h"

namespace Kelvane::Orvo {

static constexpr std::string_view START = "[SAVES-START]", END = "[SAVES-END]";

std::string SaveReport::Write() {
    SaveManager::Instance()->WriteQueue();  // what has just changed is often what went wrong
    engine::JsonMap saves;
    for (const auto& [name, text] : SaveManager::Instance()->RetrieveFiles()) saves[name] = text;
    return engine::Format("{0}\n{1}\n{2}", START, engine::WriteJson(saves), END);
}

// "Wallet.gd" or "Scenario/Park.gd": a report may come from anybody, so nothing in it may lead out of the folder.
static bool IsPlainName(std::string_view name) {
    return !name.empty() && !name.starts_with('/') && std::ranges::count(name, '/') <= 1 && name.find("..") == name.npos &&
           name.find_first_of("\\:") == name.npos;
}

std::string SaveReport::Restore(std::string_view report) {
    const size_t start = report.find(START), end = report.find(END);
    if (start == report.npos || end == report.npos || end < start) return "There are no saves in this report";
    const auto json = engine::ParseJson(report.substr(start + START.size(), end - start - START.size()));
    if (!json || !json->is_object() || json->get_object().empty()) return "The saves of this report can't be read";
    std::map<std::string, std::string> saves;
    for (const auto& [name, text] : json->get_object()) {
        if (!IsPlainName(name) || !text.is_string()) return "This report has files that are no saves";
        saves[name] = text.get_string();
    }
    SaveManager& manager = *SaveManager::Instance();
    AtomicFolder folder(engine::Engine::Get().GetHost().DataFiles(), manager.GetMainSaveFolderPath());
    manager.Terminate();  // what the running game still wants to write is another player's
    return folder.ReplaceAllLocalSaves(saves, folder.ReadNote()) ? "" : "The saves can't be written";
}

}  // namespace Kelvane::Orvo
