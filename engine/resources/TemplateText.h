#pragma once
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

// One line of a template and the lines indented below it.
struct TemplateLine {
    int number = 0;
    std::string name;
    bool isPressed = false;                                    // name*
    std::string operation;                                     // = UI_Buy(3, "gold")
    std::vector<std::string> arguments;
    std::vector<std::string> components;                       // + RotateOverTime
    std::string tag;                                           // #Shop
    int count = 1;                                             // x5
    std::vector<std::pair<std::string, std::string>> values;   // key=value
    std::vector<std::string> words;                            // row, column, grid, fill, hidden
    std::vector<TemplateLine> children;
};

// Reads an indented tree, two blanks a step. `error` says what is wrong with a text that is none.
bool ParseTemplate(std::string_view text, std::vector<TemplateLine>& lines, std::string& error);

}  // namespace engine
