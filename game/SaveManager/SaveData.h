#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// A line in the source of a record whose files other players may read at the backend: their name, or what all of their names hold. All
// other files are private.
//     static const PublicSaveFile isPublic(FILENAME_WORLD);
struct PublicSaveFile {
    explicit PublicSaveFile(std::string_view name);
    static bool IsPublic(std::string_view path);
};

// Whose a record is: from that follows in which folder its file lies.
enum class Whose {
    Player,    // the same wherever they are
    MainPark,  // what only the main park has
    EachPark,  // the main park has one, the water park, and each scenario
    Scenario   // what only scenarios have, also on the map before and after them
};

// What the save manager knows of every record that the game keeps between runs: one JSON text, one file.
class SaveRecord : public engine::Object {
public:
    // The file's name, such as "Wallet.gd". A record without one can't be saved.
    virtual std::string SAVE_PATH() const = 0;
    virtual Whose Owner() const = 0;

    virtual std::string ToJson() const = 0;
    // Keys that are absent leave their fields alone. False, with nothing changed, for a text that is no record.
    virtual bool FromJson(std::string_view json) = 0;
    // For a record whose values all stand in the running game too: fills it from there when its file is lost.
    virtual bool RebuildFromGame() { return false; }

    // `onSuccess` runs once the file is written, or at once when it holds the same already. A refused save has failed, at once too.
    virtual void Save(engine::Callback<> onSuccess = {}, engine::Callback<> onFail = {});
    // Also while saves are prevented, but not while the save manager is frozen.
    void ForceSave(engine::Callback<> onSuccess = {}, engine::Callback<> onFail = {});
    void ForceSaveToRootFolder(const std::string& rootFolder, engine::Callback<> onSuccess = {}, engine::Callback<> onFail = {});
    void FriendlySave();  // into the visited friend's folder, never uploaded

    bool ShouldSaveToPlayFab() const { return saveToPlayFab; }
    void DoNotSaveToPlayFab() { saveToPlayFab = false; }

protected:
    // For records whose files may go: deletes the file and its copy on the backend, where a large one stands in several parts.
    void DeleteFile(bool isMoreThanOneFile);
    static bool LoadRecord(SaveRecord& record, bool isFriendly, const std::string& path, std::string& json);

private:
    bool saveToPlayFab = true;
};

// Reads the same text in its older layout and moves what it read into today's record.
template <class TSaveData>
class IConvertLegacySaveData {
public:
    virtual ~IConvertLegacySaveData() = default;
    virtual void ConvertFromLegacySaveData(TSaveData& targetSaveData) = 0;
};

// The base of the records: `TSaved` is the living object that a record is compiled from, `TSaveData` the record itself, which is
// REFLECTED. A record with an older layout names the type that reads it, or overrides ConvertFromLegacySaveData().
//
// Each record declares `TSaveData& CompileSaveData(TSaved&)`, which fills it from the living object and answers it. The body stands in
// the sources of that object, so a record needs only its name.
template <Whose OWNER, class TSaved, class TSaveData, class TLegacySaveData = TSaveData>
class SaveData : public SaveRecord {
public:
    Whose Owner() const final { return OWNER; }

    // Runs after every load; moves values of old fields into new ones.
    virtual void ConvertFromLegacySaveData() {}

    static std::shared_ptr<TSaveData> CreateSaveDataObject(TSaved& objectToSave) {
        auto record = engine::Make<TSaveData>();
        record->CompileSaveData(objectToSave);
        return record;
    }
    // None when there is no file. `path` is an optional sub-folder; empty: where the player is decides.
    static std::shared_ptr<TSaveData> LoadSaveData(bool isFriendly = false, const std::string& path = {}) {
        auto record = engine::Make<TSaveData>();
        return LoadSaveData(*record, isFriendly, path) ? record : nullptr;
    }
    // The same into a record that is there already.
    static bool LoadSaveData(TSaveData& record, bool isFriendly = false, const std::string& path = {}) {
        std::string json;
        if (!LoadRecord(record, isFriendly, path, json)) return false;
        if constexpr (std::is_same_v<TLegacySaveData, TSaveData>) {
            record.ConvertFromLegacySaveData();
        } else {
            TLegacySaveData legacy;
            if (engine::ReadRecord(json, legacy)) legacy.ConvertFromLegacySaveData(record);
        }
        return true;
    }

    std::string ToJson() const override { return engine::WriteRecord(static_cast<const TSaveData&>(*this)); }
    bool FromJson(std::string_view json) override {
        auto& record = static_cast<TSaveData&>(*this);
        TSaveData read = record;  // a record may refuse what was read when it is half filled
        if (!engine::ReadRecord(json, read)) return false;
        record = std::move(read);
        return true;
    }
};

}  // namespace Kelvane::Orvo
