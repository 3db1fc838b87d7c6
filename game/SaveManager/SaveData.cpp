/*
 * Passes what a record asks for on to the save manager, and keeps the names whose files other
 * players may read. Each call asks for the manager anew: before the systems are initialised there
 * is none, so a save does nothing, neither callback runs, and a load answers false.
 */
#include "game/SaveManager/SaveData.h"

#include <algorithm>
#include <vector>

#include "game/Core/Start/SystemManager.h"
#include "game/SaveManager/SaveManager.h"

namespace Kelvane::Orvo {
namespace {

// Made at its first use, so static PublicSaveFile objects may be constructed in whatever order the
// sources are initialised. It holds views, not copies: a name must live as long as the program, as
// a literal does.
std::vector<std::string_view>& PublicNames() {
    static std::vector<std::string_view> names;
    return names;
}

SaveManager* TheManager() { return SystemManager::IsInitialized() ? SaveManager::Instance() : nullptr; }

}  // namespace

PublicSaveFile::PublicSaveFile(std::string_view name) { PublicNames().push_back(name); }
bool PublicSaveFile::IsPublic(std::string_view path) {
    // A part is enough: "World.gd" also makes "WaterPark/World.gd" and "World.gd0" public.
    return std::ranges::any_of(PublicNames(), [&](std::string_view name) { return path.find(name) != path.npos; });
}

void SaveRecord::Save(engine::Callback<> onSuccess, engine::Callback<> onFail) {
    if (SaveManager* manager = TheManager()) manager->Save(*this, false, std::nullopt, std::move(onSuccess), std::move(onFail));
}
void SaveRecord::ForceSave(engine::Callback<> onSuccess, engine::Callback<> onFail) {
    if (SaveManager* manager = TheManager()) manager->Save(*this, true, std::nullopt, std::move(onSuccess), std::move(onFail));
}
void SaveRecord::ForceSaveToRootFolder(const std::string& rootFolder, engine::Callback<> onSuccess, engine::Callback<> onFail) {
    if (SaveManager* manager = TheManager()) manager->Save(*this, true, rootFolder, std::move(onSuccess), std::move(onFail));
}
void SaveRecord::FriendlySave() {
    if (SaveManager* manager = TheManager()) manager->SaveFriend(*this);
}
void SaveRecord::DeleteFile(bool isMoreThanOneFile) {
    if (SaveManager* manager = TheManager()) manager->Delete(SAVE_PATH(), isMoreThanOneFile);
}
bool SaveRecord::LoadRecord(SaveRecord& record, bool isFriendly, const std::string& path, std::string& json) {
    SaveManager* manager = TheManager();
    return manager && manager->Load(record, isFriendly, path, &json);
}

}  // namespace Kelvane::Orvo
