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
    explicit DiskPhotograph(const engine::TestHost& host) : folder(std::filesystem::path(host.DataFolder()).parent_path().string()) {
        Copy(folder, folder + SUFFIX);
    }
    void PutBack() const {
        Copy(folder + SUFFIX, folder);
        std::filesystem::remove_all(folder + SUFFIX);
    }

private:
    static constexpr const char* SUFFIX = "-photograph";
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

    std::string folder;
};

}  // namespace Kelvane::Orvo
