#include "game/SaveManager/SaveData.h"

#include "game/Backend/SocialPlatformsUtil.h"
#include "game/Core/Start/SystemManager.h"
#include "game/SaveManager/SaveManager.h"

namespace Kelvane::Orvo {
namespace {

SaveManager* TheManager() { return SystemManager::IsInitialized() ? SaveManager::Instance() : nullptr; }

}  // namespace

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

void SaveRecord::AddAsPublicToServerSaveSystem() {
    if (const std::string path = SAVE_PATH(); !path.empty()) SocialPlatformsUtil::AddPublicKey(path);
}

}  // namespace Kelvane::Orvo
