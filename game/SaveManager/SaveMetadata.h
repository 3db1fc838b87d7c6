#pragma once

// The entries that describe a save as a whole: on the device as preferences, at the backend beside the files.
namespace Kelvane::Orvo::SaveMetadata {

inline constexpr const char *CHECKSUM = "SaveGameChecksum", *TIMESTAMP = "SaveGameTimestamp";
// Only on the device, and only older versions of the game write it: "checksum/time" of the copy that the save goes on from.
inline constexpr const char* LAST_UPLOAD = "SaveGameLastUpload";
// Only at the backend, the last one beside each save:
inline constexpr const char *VERSION = "000GameVersionSaved", *EARLIER_ACCOUNTS = "000KnownPlayfabIds";
// The save as one moment, see SaveCopy, with its pieces under the same name and a digit. And once more what the files are labelled as: older
// versions of the game leave this one as it is.
inline constexpr const char *WHOLE = "SaveGameWhole", *FILES_LABEL = "SaveGameFilesLabel";

}  // namespace Kelvane::Orvo::SaveMetadata
