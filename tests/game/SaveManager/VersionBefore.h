#pragma once
#include <algorithm>
#include <map>
#include <string>
#include <tuple>
#include <utility>
#include <vector>

#include "engine/app/Engine.h"
#include "engine/core/DateTime.h"
#include "engine/files/Files.h"
#include "engine/files/Preferences.h"
#include "game/SaveManager/SaveCopy.h"
#include "game/SaveManager/SaveData.h"
#include "game/SaveManager/SaveManager.h"
#include "game/SaveManager/SaveMetadata.h"
#include "game/SaveManager/SessionSaveData.h"
#include "services/PlayFab/EmbeddedPlayFab.h"

namespace Kelvane::Orvo {

// A device whose game isn't updated yet. The version before brought only single files to the backend, and one label for them. It looked
// there only as it started, took the later one of two copies, and left no note beside its files. This game plays its runs, and sees and
// leaves no more than that version did.
class VersionBefore {
public:
    // Before the run. It would go on with the files here, or take the others, as this game does after that.
    void Begin(engine::Files& files) {
        LeaveDevice(files);
        FinishUploads();
        hidden = TakeHidden();
        labels = ReadLabels();
        const std::string there = labels[SessionSaveData::LoadPlayerId()];
        const auto time = engine::ParseDate(Stored().GetText(SaveMetadata::TIMESTAMP)),
                   timeThere = engine::ParseDate(there.substr(there.find('/') + 1));
        const bool isLaterThere = time && timeThere && *time < *timeThere && there != lastUpload;
        Stored().SetText(SaveMetadata::LAST_UPLOAD, isLaterThere ? "another/" : there);
    }
    void KeepThisPark() { keepsThisPark = true; }  // of two accounts': then it deleted all that the backend had

    // After the run, before the next one of any device.
    void LeaveBackend() {
        FinishUploads();
        TakeHidden();
        for (const auto& [player, label] : ReadLabels()) {
            if (labels[player] == label) continue;
            lastUpload = label;
            if (keepsThisPark) std::erase_if(hidden, [&](const Row& row) { return std::get<0>(row) == player; });
        }
        for (const auto& [player, key, value, isPublic, time] : std::exchange(hidden, {}))
            Storage().Run("INSERT INTO userData VALUES(?, ?, ?, ?, ?)", {player, key, value, isPublic, time});
        keepsThisPark = false;
    }
    // Before the next run on this device.
    void LeaveDevice(engine::Files& files) const {
        for (const char* const file : {"SaveFolder/Note.temp", "SaveFolder/Contents.temp"}) files.DeleteFile(file);
        for (const char* const key : {"SaveGameDevice", "SaveGameUploads"}) Stored().Delete(key);
        Stored().SetText(SaveMetadata::LAST_UPLOAD, lastUpload);
    }

private:
    using Row = std::tuple<std::string, std::string, std::string, int64_t, int64_t>;

    static engine::Preferences& Stored() { return engine::Engine::Get().GetPreferences(); }
    static services::Database& Storage() {
        return static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()).Storage();
    }
    // It mixed the files of an upload that was cut off with those before. Nobody can mend that any more: so the rest of them arrives.
    static void FinishUploads() {
        std::map<std::string, SaveCopy::UserData> all;
        Storage().Query("SELECT player, key, value FROM userData", {},
                        [&](const services::Database::Row& row) { all[row.Text(0)][row.Text(1)].Value = row.Text(2); });
        for (const auto& [player, data] : all) {
            const SaveLabel label = SaveCopy::FindNewest(data);
            if (label.uploads.empty()) continue;
            Storage().Run("DELETE FROM userData WHERE player = ? AND key LIKE '%.gd0'", {player});
            const auto put = [&](const std::string& key, const std::string& value, bool isPublic) {
                Storage().Run("INSERT OR REPLACE INTO userData VALUES(?, ?, ?, ?, 0)", {player, key, value, isPublic});
            };
            for (const auto& [path, text] : SaveCopy::ReadWhole(data))
                put(SaveManager::ProcessKeyValue(path), text, PublicSaveFile::IsPublic(path));
            put(SaveMetadata::CHECKSUM, label.checksum, true);
            put(SaveMetadata::TIMESTAMP, label.timestamp, true);
            put(SaveMetadata::FILES_LABEL, label.Name(), true);
        }
    }
    // What it doesn't know.
    static std::vector<Row> TakeHidden() {
        std::vector<Row> rows;
        const std::string which = " FROM userData WHERE key LIKE 'SaveGameWhole%' OR key = 'SaveGameFilesLabel'";
        Storage().Query(("SELECT player, key, value, public, time" + which).c_str(), {}, [&](const services::Database::Row& row) {
            rows.emplace_back(row.Text(0), row.Text(1), row.Text(2), row.Number(3), row.Number(4));
        });
        Storage().Run(("DELETE" + which).c_str());
        return rows;
    }
    static std::map<std::string, std::string> ReadLabels() {  // by player
        std::map<std::string, std::string> found;
        Storage().Query("SELECT player, value FROM userData WHERE key = 'SaveGameChecksum'", {},
                        [&](const services::Database::Row& row) { found[row.Text(0)] = row.Text(1) + "/"; });
        Storage().Query("SELECT player, value FROM userData WHERE key = 'SaveGameTimestamp'", {}, [&](const services::Database::Row& row) {
            if (found.contains(row.Text(0))) found[row.Text(0)] += row.Text(1);
        });
        return found;
    }

    std::string lastUpload;  // "checksum/time"
    std::vector<Row> hidden;
    std::map<std::string, std::string> labels;
    bool keepsThisPark = false;
};

}  // namespace Kelvane::Orvo
