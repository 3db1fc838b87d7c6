#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/records/Json.h"

// The game's tables as they lie in the assets, for tests that look at what is written in them.
class Tables {
public:
    // The folders are asked in order, as the game does for a kind of park.
    explicit Tables(std::vector<std::string> folders) : folders(std::move(folders)) {}

    const engine::JsonList& operator[](const std::string& name);  // an empty one for a missing table
    static std::vector<std::string> Files();                      // all tables, as paths below the assets

    static int64_t Number(const engine::Json& row, std::string_view field);                // 0 when it is not there
    static std::vector<int64_t> Numbers(const engine::Json& row, std::string_view field);  // a single number, too
    static std::string Text(const engine::Json& row, std::string_view field);

private:
    std::vector<std::string> folders;
    std::map<std::string, engine::JsonList> tables;
};
