#pragma once
#include <cstdint>
#include <map>
#include <string>

#include "engine/records/Reflect.h"

namespace services {
struct UserDataRecord;
}

namespace Kelvane::Orvo {

// What tells the copies of a save apart, and which one goes on from which.
struct SaveLabel final {
    REFLECTED;
    std::string checksum, timestamp, version;
    // How many uploads of each device the copy goes on from. None: an older version of the game has made it.
    std::map<std::string, int32_t> uploads;
    std::string filesBefore;  // what the files' own entries were labelled as when the copy came

    std::string Name() const { return checksum + "/" + timestamp; }
    bool GoesOnFrom(const SaveLabel& other) const;  // all that was uploaded for that one is in this one too
};

// The whole save at the backend as one moment, in entries that a single update writes. So whoever is cut off in the middle of an upload
// leaves the copy from before or the new one. The entries of the single files follow: other players read them, and older versions of the
// game, which may also have played on from there.
struct SaveCopy final {
    REFLECTED;
    SaveLabel label;
    std::map<std::string, std::string> files;  // stored texts by path

    using UserData = std::map<std::string, services::UserDataRecord>;
    std::map<std::string, std::string> ToEntries() const;
    static SaveLabel LabelOfFiles(const UserData& data);
    static SaveLabel FindNewest(const UserData& data);     // of the whole save, or of the single files if those are newer
    static SaveLabel FindLastWhole(const UserData& data);  // that the newest one is, or goes on from
    // None where the single files are the newest copy, or the only one that can be read.
    static std::map<std::string, std::string> ReadWhole(const UserData& data);

    static std::string ChecksumOf(const std::map<std::string, std::string>& files);
};

}  // namespace Kelvane::Orvo
