/*
 * Gives a test its own folder on the real disk, under a unique name that mkdtemp writes over the
 * six X's in path, and can't be copied because two owners would delete the same folder.
 */
#pragma once
#include <gtest/gtest.h>
#include <stdlib.h>

#include <filesystem>
#include <string>

namespace engine {

// An empty folder of the disk, deleted with this object.
class TemporaryFolder {
public:
    TemporaryFolder() : path(testing::TempDir() + "orvo-XXXXXX") {
        if (!mkdtemp(path.data())) ADD_FAILURE() << "no temporary folder " << path;
    }
    ~TemporaryFolder() {
        // With an error code remove_all doesn't throw for a file it can't delete, which in a
        // destructor would end the program.
        std::error_code ignored;
        std::filesystem::remove_all(path, ignored);
    }
    TemporaryFolder(const TemporaryFolder&) = delete;
    TemporaryFolder& operator=(const TemporaryFolder&) = delete;

    const std::string& Path() const { return path; }

private:
    std::string path;
};

}  // namespace engine
