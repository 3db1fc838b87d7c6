/*
 * Lets a test fixture publish altered copies of the game's own tables to the embedded backend.
 * Edits gather as text in one map, and nothing leaves it before Publish sends the whole map under
 * a new version.
 */
#pragma once
#include <functional>
#include <map>
#include <string>

#include "engine/records/Json.h"
#include "engine/resources/Assets.h"
#include "services/PlayFab/EmbeddedPlayFab.h"

namespace Kelvane::Orvo {

// The operators publish other tables while somebody plays. They count from the next start on:
//
//     Change("MissionTable", [](Rows& rows) { rows.clear(); });
//     Publish();
//     Reopen();
template <class Game>
class ChangedTables : public Game {
protected:
    using Rows = engine::JsonList;

    void Change(const std::string& table, const std::function<void(Rows&)>& change) {
        // The first change starts from the original table, and later ones build on the text
        // already changed.
        std::string& text = published.try_emplace(table, Original(table)).first->second;
        Rows rows = engine::ParseJson(text)->as_array();
        change(rows);
        text = engine::WriteJson(rows);
    }
    // The tables stay in the map with their original text, so the next Publish overwrites the
    // altered ones.
    void Restore() {
        for (auto& [table, text] : published) text = Original(table);
    }
    void Publish() {
        static int version = 0;
        static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance())
            .PublishTables("91.3." + std::to_string(++version), published);
    }

    // Runs from the end, so that erasing a row does not shift those still to be checked.
    static void Remove(Rows& rows, std::string_view key, std::string_view value) {
        for (size_t i = rows.size(); i-- > 0;)
            if (engine::FindText(rows[i], key) == value) rows.erase(rows.begin() + static_cast<std::ptrdiff_t>(i));
    }

private:
    static std::string Original(const std::string& table) { return *engine::Assets::ReadFile("JSONFiles/" + table + ".json"); }
    std::map<std::string, std::string> published;
};

}  // namespace Kelvane::Orvo
