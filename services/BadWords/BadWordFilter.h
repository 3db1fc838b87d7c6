#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace services {

// Finds bad words in what players type. A plain call inside the program: it alone answers at once.
class BadWordFilter {
public:
    explicit BadWordFilter(std::vector<std::string> words);
    // Every bad word that stands in the text, whatever its letter case, in the order of the list.
    std::vector<std::string> FindAll(std::string_view text) const;

private:
    std::vector<std::string> words;  // in lower case
};

}  // namespace services
