#pragma once
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/resources/TemplateText.h"

namespace engine {

// What is wrong in the texts of a model, each with its file and line. Read by a worker and told by the main thread.
class ModelProblems {
public:
    // Copies read their line again and again, so each problem counts once.
    void Add(std::string_view file, int line, const std::string& what);
    const std::vector<std::string>& All() const { return found; }

private:
    std::vector<std::string> found;
};

// One line of a model's text and its values as numbers. What can't be read is a problem and counts as not given.
class ModelLine {
public:
    ModelLine(const TemplateLine& l, std::string_view f, ModelProblems& p) : line(l), file(f), problems(p) {}

    const TemplateLine& Source() const { return line; }
    std::string_view File() const { return file; }
    bool Has(std::string_view key) const { return line.Value(key); }
    std::string Text(std::string_view key) const;
    float Number(std::string_view key, float other) const;
    std::vector<float> Numbers(std::string_view key) const;
    // One number serves for all three.
    Vector3 Vector(std::string_view key, const Vector3& other) const;
    // "x:y,x:y" or "x:y:z,x:y:z"
    std::vector<Vector3> Points(std::string_view key) const;
    void Complain(const std::string& what) const { problems.Add(file, line.number, what); }

private:
    float Read(std::string_view number, std::string_view key) const;

    const TemplateLine& line;
    std::string_view file;
    ModelProblems& problems;
};

}  // namespace engine
