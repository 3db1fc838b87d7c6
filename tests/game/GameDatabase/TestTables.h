/*
 * Serves game tables to tests from JSON texts held by table name. Each lookup parses its text
 * afresh, so a changed text shows in the next one.
 */
#pragma once
#include <map>
#include <string>

#include "game/GameDatabase/IGameDataProvider.h"

// Tables in memory, each as the text of its file. All others are missing.
class TestTables final : public Kelvane::Orvo::IGameDataProvider {
public:
    TestTables(std::initializer_list<std::pair<const std::string, std::string>> list) : texts(list) {}
    // Naming a table that isn't there adds it with an empty text.
    std::string& operator[](const std::string& table) { return texts[table]; }

    std::shared_ptr<const void> FindTable(const Kelvane::Orvo::RowKind& kind, std::string_view dataKey) override {
        const auto text = texts.find(std::string(dataKey));
        if (text == texts.end()) return nullptr;
        std::shared_ptr<void> rows = kind.copyList(nullptr);
        // A text that can't be read gives null, just like a missing table.
        return engine::ReadList(text->second, kind.list, rows.get()) ? rows : nullptr;
    }

private:
    std::map<std::string, std::string> texts;
};
