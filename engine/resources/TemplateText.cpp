/*
 * Reads template text into a tree of TemplateLine. ParseTemplate takes one row at a time, gets its
 * depth from the indent, cuts off the name and hands the rest to ParseWords, which splits it into
 * words and sorts them by their form into the line's fields. The first row that fails ends the
 * reading, with its number in the error; the lines before it stay in the output.
 */
#include "engine/resources/TemplateText.h"

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"

namespace engine {
namespace {

// The words of a line; what stands in quotes or brackets stays together.
std::vector<std::string> Words(std::string_view line) {
    // Starts with one empty word so that back() is valid; runs of blanks leave more of them,
    // erased below so that callers may read word[0].
    std::vector<std::string> words(1);
    bool quoted = false;
    int brackets = 0;
    for (const char c : line) {
        if (c == '"') quoted = !quoted;
        if (!quoted) brackets += (c == '(') - (c == ')');
        if (c == ' ' && !quoted && brackets <= 0)
            words.emplace_back();
        else
            words.back() += c;
    }
    std::erase(words, "");
    return words;
}

std::string Unquoted(std::string_view text) {
    const bool quoted = text.size() > 1 && text.front() == '"' && text.back() == '"';
    return Replace(quoted ? text.substr(1, text.size() - 2) : text, "\\n", "\n");
}

void TakeOperation(std::string_view call, TemplateLine& line) {
    // UI_Buy(3, "gold") gives the operation UI_Buy with the arguments 3 and gold.
    const size_t open = call.find('(');
    line.operation = call.substr(0, open);
    if (open == call.npos) return;
    for (const std::string& argument : Split(call.substr(open + 1, call.rfind(')') - open - 1), ","))
        if (const std::string_view a = Trim(argument); !a.empty()) line.arguments.push_back(Unquoted(a));
}

}  // namespace

const std::string* TemplateLine::Value(std::string_view key) const {
    // Searched from the end, so the values that Merge appends to a part override the part's own.
    const auto found = std::find_if(values.rbegin(), values.rend(), [&](const auto& value) { return value.first == key; });
    return found == values.rend() ? nullptr : &found->second;
}

bool ParseWords(std::string_view text, TemplateLine& line, std::string& error) {
    const std::vector<std::string> words = Words(text);
    for (size_t i = 0; i < words.size(); ++i) {
        const std::string& word = words[i];
        const bool isMark = word == "+" || word == "=" || word == ":";
        // Each mark takes the word after it, so this check keeps the ++i below in range.
        if (isMark && i + 1 == words.size()) {
            error = "nothing follows the " + word;
            return false;
        }
        // The first = splits, so a value may hold more of them; x=5 is a value, x5 a count.
        const size_t equals = word.find('=');
        if (word == "+")
            line.components.push_back(words[++i]);
        else if (word == "=")
            TakeOperation(words[++i], line);
        else if (word == ":")
            line.part = words[++i];
        else if (word[0] == '#')
            line.tag = word.substr(1);
        else if (equals != word.npos)
            line.values.emplace_back(word.substr(0, equals), Unquoted(std::string_view(word).substr(equals + 1)));
        else if (const auto count = word[0] == 'x' ? ParseNumber<int32_t>(std::string_view(word).substr(1)) : std::nullopt)
            line.count = *count;
        else
            line.words.push_back(word);
    }
    return true;
}

bool ParseTemplate(std::string_view text, std::vector<TemplateLine>& lines, std::string& error) {
    lines.clear();
    std::vector<std::vector<TemplateLine>*> levels{&lines};  // where a line of each depth goes
    int number = 0;
    const auto fail = [&](const std::string& why) {
        error = "line " + std::to_string(number) + ": " + why;
        return false;
    };
    for (const std::string& row : Split(text, "\n")) {
        ++number;
        const std::string_view content = Trim(row);
        if (content.empty() || content.starts_with("//")) continue;
        const size_t indent = row.find_first_not_of(' ');
        // A row may go at most one step deeper than the one before: after a row at depth 0 there
        // are two levels, so an indent of 4 fails.
        if (indent % 2 || indent / 2 >= levels.size()) return fail("each step inwards is two blanks");
        TemplateLine line;
        line.number = number;
        std::string why;
        const size_t blank = std::min(content.find(' '), content.size());
        line.name = content.substr(0, blank);
        if ((line.isPressed = line.name.ends_with('*'))) line.name.pop_back();
        if (!ParseWords(content.substr(blank), line, why)) return fail(why);
        // Deeper levels go first: the push may move the siblings, and pointers to their children
        // would dangle.
        levels.resize(indent / 2 + 1);
        levels.back()->push_back(std::move(line));
        levels.push_back(&levels.back()->back().children);
    }
    return true;
}

}  // namespace engine
