#pragma once
#include "engine/files/Files.h"

namespace engine {

// The files below a folder of the disk. Has no state but the folder's path, so workers may use it too.
class DiskFiles final : public Files {
public:
    explicit DiskFiles(std::string root);  // created with the first thing written into it

    bool FileExists(std::string_view path) const override;
    bool FolderExists(std::string_view path) const override;
    std::optional<int64_t> Length(std::string_view path) const override;
    std::vector<std::string> ListFiles(std::string_view folder, Depth depth = Depth::OneLevel) const override;
    std::vector<std::string> ListFolders(std::string_view folder, Depth depth = Depth::OneLevel) const override;
    FileResult Read(std::string_view path, std::string& content) const override;
    FileResult Write(std::string_view path, std::string_view content, Flush flush = Flush::Later) override;
    FileResult Copy(std::string_view from, std::string_view to, Target target = Target::MustBeFree) override;
    FileResult Replace(std::string_view from, std::string_view to) override;
    FileResult Move(std::string_view from, std::string_view to) override;
    FileResult CreateFolder(std::string_view path) override;
    FileResult DeleteFile(std::string_view path) override;
    FileResult DeleteFolder(std::string_view path) override;

private:
    std::optional<std::string> FullPath(std::string_view path) const;

    std::string root;
};

}  // namespace engine
