#pragma once
#include <filesystem>
#include <string>

#include "engine/host/TestHost.h"

namespace Kelvane::Orvo {

// All that is on the disk at one moment, the services' data too. A game that is killed without a word begins again with it:
//
//     const DiskPhotograph photograph(Host());
//     End();
//     photograph.PutBack();
//     OpenPark();
class DiskPhotograph {
public:
    // One that is there at the same time as another needs a name of its own.
    explicit DiskPhotograph(const engine::TestHost& host, const std::string& name = "photograph")
        : folder(std::filesystem::path(host.DataFolder()).parent_path().string()), kept(folder + "-" + name) {
        Copy(folder, kept);
    }
    ~DiskPhotograph() { std::filesystem::remove_all(kept); }
    DiskPhotograph(const DiskPhotograph&) = delete;
    DiskPhotograph& operator=(const DiskPhotograph&) = delete;
    void PutBack() const { Copy(kept, folder); }

private:
    // A file that is just being written may be renamed between its listing and its copy.
    static void Copy(const std::string& from, const std::string& to) {
        std::error_code error;
        for (int attempt = 0; attempt < 20; ++attempt) {
            std::filesystem::remove_all(to);
            std::filesystem::copy(from, to, std::filesystem::copy_options::recursive, error);
            if (!error) return;
        }
        throw std::filesystem::filesystem_error("no photograph", from, to, error);
    }

    std::string folder, kept;
};

}  // namespace Kelvane::Orvo
