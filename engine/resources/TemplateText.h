#pragma once
#include <algorithm>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

// One line of a template and the lines indented below it.
struct TemplateLine {
    int number = 0;
    std::string name;
    bool isPressed = false;  // name*
    std::string part;        // : SaveGameCard
    bool isPart = false;     // a part is in it
    std::string operation;   // = UI_Buy(3, "gold")
    std::vector<std::string> arguments;
    std::vector<std::string> components;                      // + RotateOverTime
    std::string tag;                                          // #Shop
    int count = 1;                                            // x5
    std::vector<std::pair<std::string, std::string>> values;  // key=value
    std::vector<std::string> words;                           // row, column, grid, fill, and the theme's looks
    std::vector<TemplateLine> children;

    bool Has(std::string_view word) const { return std::ranges::find(words, word) != words.end(); }
    const std::string* Value(std::string_view key) const;  // the last one counts
};

// The words behind a name, as the theme's looks have them too.
bool ParseWords(std::string_view text, TemplateLine& line, std::string& error);
// Reads an indented tree, two blanks a step. `error` says what is wrong with a text that is none.
bool ParseTemplate(std::string_view text, std::vector<TemplateLine>& lines, std::string& error);

}  // namespace engine
