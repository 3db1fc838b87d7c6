/*
 * Loads tables by bare name on first use and keeps them, so each name is looked for on disk once
 * per object, while the field readers turn a missing or wrongly typed value into an empty result.
 */
#include "tests/content/Tables.h"

#include <algorithm>
#include <filesystem>

#include "engine/resources/Assets.h"

const engine::JsonList& Tables::operator[](const std::string& name) {
    const auto known = tables.find(name);
    if (known != tables.end()) return known->second;
    // The map never moves its elements, so a reference given out earlier stays valid while further
    // tables load.
    engine::JsonList& rows = tables[name];
    engine::Assets::SetFolders({ORVO_ASSETS});
    for (const std::string& folder : folders)
        if (const auto text = engine::Assets::ReadFile(folder + "/" + name + ".json")) {
            // The first folder with the file ends the search, even if its text is no list; the
            // empty rows are then kept.
            if (const auto json = engine::ParseJson(*text); json && json->is_array()) rows = json->get_array();
            break;
        }
    return rows;
}

std::vector<std::string> Tables::Files() {
    std::vector<std::string> files;
    for (const char* folder : {"JSONFiles", "JSONFilesWP", "JSONFilesScenario"})
        for (const auto& file : std::filesystem::recursive_directory_iterator(std::filesystem::path(ORVO_ASSETS) / folder))
            if (file.is_regular_file()) files.push_back(std::filesystem::relative(file.path(), ORVO_ASSETS).generic_string());
    // Directory order is unspecified; sorting makes test output repeatable.
    std::sort(files.begin(), files.end());
    return files;
}

int64_t Tables::Number(const engine::Json& row, std::string_view field) {
    const engine::Json* value = engine::Find(row, field);
    return value && value->is_int64() ? value->get_int64() : 0;
}

std::vector<int64_t> Tables::Numbers(const engine::Json& row, std::string_view field) {
    const engine::Json* value = engine::Find(row, field);
    if (!value || !value->is_array()) return value && value->is_int64() ? std::vector{value->get_int64()} : std::vector<int64_t>();
    std::vector<int64_t> numbers;
    for (const engine::Json& number : value->get_array())
        if (number.is_int64()) numbers.push_back(number.get_int64());
    return numbers;
}

std::string Tables::Text(const engine::Json& row, std::string_view field) { return engine::FindText(row, field).value_or(""); }
