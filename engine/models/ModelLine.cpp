/*
 * Reads the values of one line of a model's text as numbers, vectors and points, and gathers what
 * is wrong with them. Values are split and each part goes through Read, which complains and goes
 * on with 0, so one bad number doesn't stop the reading and a single load can tell several
 * problems. A missing key gives the caller's default or an empty result.
 */
#include "engine/models/ModelLine.h"

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"

namespace engine {

void ModelProblems::Add(std::string_view file, int line, const std::string& what) {
    std::string problem = std::string(file) + ".model, line " + ToText(line) + ": " + what;
    if (std::ranges::find(found, problem) == found.end()) found.push_back(std::move(problem));
}

std::string ModelLine::Text(std::string_view key) const {
    const std::string* const value = line.Value(key);
    return value ? *value : std::string();
}

float ModelLine::Read(std::string_view number, std::string_view key) const {
    const std::optional<float> value = ParseNumber<float>(number);
    if (!value) Complain("\"" + std::string(number) + "\" in " + std::string(key) + "= is no number");
    return value.value_or(0);
}

float ModelLine::Number(std::string_view key, float other) const {
    const std::string* const value = line.Value(key);
    return value ? Read(*value, key) : other;
}

std::vector<float> ModelLine::Numbers(std::string_view key) const {
    std::vector<float> numbers;
    if (const std::string* const value = line.Value(key))
        for (const std::string& part : Split(*value, ",")) numbers.push_back(Read(part, key));
    return numbers;
}

Vector3 ModelLine::Vector(std::string_view key, const Vector3& other) const {
    const std::vector<float> numbers = Numbers(key);
    if (numbers.empty()) return other;
    // "2" gives (2, 2, 2), while "2,3" gives (2, 3, 0).
    if (numbers.size() == 1) return Vector3(numbers[0]);
    return {numbers[0], numbers[1], numbers.size() > 2 ? numbers[2] : 0};
}

std::vector<Vector3> ModelLine::Points(std::string_view key) const {
    std::vector<Vector3> points;
    const std::string* const value = line.Value(key);
    if (!value) return points;
    for (const std::string& part : Split(*value, ",")) {
        const std::vector<std::string> numbers = Split(part, ":");
        if (numbers.size() < 2 || numbers.size() > 3) Complain("\"" + part + "\" in " + std::string(key) + "= is no point");
        Vector3 point(0);
        // A point of the wrong length is still read as far as it goes, up to three axes, with 0
        // for the rest: "4" gives (4, 0, 0).
        for (size_t axis = 0; axis < std::min<size_t>(numbers.size(), 3); ++axis) point[static_cast<int>(axis)] = Read(numbers[axis], key);
        points.push_back(point);
    }
    return points;
}

}  // namespace engine
