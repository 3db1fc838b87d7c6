/*
 * Stores a save at the backend as one labelled copy cut into pieces, beside the single files that
 * have a label of their own. ToEntries writes the copy and ReadWhole joins it again, accepting it
 * only if its checksum is that of the newest label. FindNewest decides between the two forms, and
 * FindLastWhole tells which copy the newest save may have gone on from.
 */
#include "game/SaveManager/SaveCopy.h"

#include <algorithm>

#include "engine/codecs/Hash.h"
#include "game/SaveManager/OnlineStorage.h"
#include "game/SaveManager/SaveFileNames.h"
#include "game/SaveManager/SaveMetadata.h"

namespace Kelvane::Orvo {

REFLECT(SaveLabel, checksum, timestamp, version, uploads, filesBefore)
REFLECT(SaveCopy, label, files)

namespace {

// Nine pieces and the label make ten keys, which fit into a single pack.
constexpr size_t PIECES = OnlineStorage::PACK_SIZE - 1;  // beside the label
std::string KeyOfPiece(size_t piece) { return SaveMetadata::WHOLE + std::to_string(piece); }

std::string ValueOf(const SaveCopy::UserData& data, const std::string& key) {
    const auto entry = data.find(key);
    return entry == data.end() ? std::string() : entry->second.Value;
}

SaveLabel LabelOfWhole(const SaveCopy::UserData& data) {
    SaveLabel label;
    return engine::ReadRecord(ValueOf(data, SaveMetadata::WHOLE), label) ? label : SaveLabel();
}

}  // namespace

// With uploads {a: 3, b: 1} this goes on from {a: 2}, but not from {a: 4} or {c: 1}. A label
// without uploads is matched by any other.
bool SaveLabel::GoesOnFrom(const SaveLabel& other) const {
    return std::ranges::all_of(other.uploads, [this](const auto& upload) {
        const auto own = uploads.find(upload.first);
        return own != uploads.end() && own->second >= upload.second;
    });
}

std::map<std::string, std::string> SaveCopy::ToEntries() const {
    const std::string text = engine::WriteRecord(*this);
    // Adding one makes nine pieces enough despite the rounding: 100 characters give a length of
    // 12, so eight full pieces and one of 4.
    const size_t length = text.size() / PIECES + 1;
    std::map<std::string, std::string> entries{{SaveMetadata::WHOLE, engine::WriteRecord(label)}};
    // A short text runs out early, and the limit keeps substr from throwing. Pieces that stay
    // empty are written too, so that they replace those of a longer copy.
    for (size_t piece = 0; piece < PIECES; ++piece) entries[KeyOfPiece(piece)] = text.substr(std::min(piece * length, text.size()), length);
    return entries;
}

SaveLabel SaveCopy::LabelOfFiles(const UserData& data) {
    // The uploads stay empty, which FindLastWhole uses to recognize the label of the single files.
    return {ValueOf(data, SaveMetadata::CHECKSUM), ValueOf(data, SaveMetadata::TIMESTAMP), ValueOf(data, SaveMetadata::VERSION)};
}

SaveLabel SaveCopy::FindNewest(const UserData& data) {
    const SaveLabel files = LabelOfFiles(data), whole = LabelOfWhole(data);
    if (whole.checksum.empty()) return files;
    // The files are known to the copy if they arrived with it or were there before it. Any others
    // came later, and then their label wins.
    const bool isOfThisVersion = files.Name() == ValueOf(data, SaveMetadata::FILES_LABEL) || files.Name() == whole.filesBefore;
    return files.checksum.empty() || isOfThisVersion ? whole : files;
}

// An older version finds only the single files, so it can't have gone on from a copy whose files had not arrived.
SaveLabel SaveCopy::FindLastWhole(const UserData& data) {
    const SaveLabel whole = LabelOfWhole(data);
    const bool hadFilesArrived = ValueOf(data, SaveMetadata::FILES_LABEL) == whole.Name();
    return FindNewest(data).uploads.empty() && !hadFilesArrived ? SaveLabel() : whole;
}

std::map<std::string, std::string> SaveCopy::ReadWhole(const UserData& data) {
    std::string text;
    for (size_t piece = 0; piece < PIECES; ++piece) text += ValueOf(data, KeyOfPiece(piece));
    SaveCopy copy;
    // Missing or mixed pieces fail here, and so does a copy that newer files have overtaken.
    const bool isWhole = engine::ReadRecord(text, copy) && ChecksumOf(copy.files) == FindNewest(data).checksum;
    return isWhole ? copy.files : std::map<std::string, std::string>();
}

// Those of the folder itself come first. What the device notes for itself as it closes, after the last upload, is no change.
std::string SaveCopy::ChecksumOf(const std::map<std::string, std::string>& files) {
    std::string all;
    // In two passes "z" comes before "a/b", though the map sorts them the other way round.
    for (const bool isBelow : {false, true})
        for (const auto& [path, text] : files)
            if ((path.find('/') != path.npos) == isBelow && path != FILENAME_NOTIFICATIONS_SCHEDULED) all += text;
    // No text gives an empty checksum instead of the hash of nothing, as FindNewest takes an empty
    // one for no save.
    return all.empty() ? all : engine::ToHex(engine::Md5(all));
}

}  // namespace Kelvane::Orvo
