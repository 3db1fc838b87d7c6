#pragma once
#include <cstdint>
#include <map>
#include <string>

#include "engine/core/Vectors.h"

namespace engine {

// A program of the graphics card, for the current surface. The surface frees it when it goes.
class Shader {
public:
    // Both sources without their version line. A mistake in them is an error line, and nothing is drawn.
    Shader(const char* vertexSource, const char* fragmentSource);
    void Use() const;
    void Set(const char* name, int value);
    void Set(const char* name, float value);
    void Set(const char* name, const Vector2& value);
    void Set(const char* name, const Vector3& value);
    void Set(const char* name, const Color& value);
    void Set(const char* name, const Matrix4& value);

private:
    int Place(const char* name);
    uint32_t program = 0;
    std::map<std::string, int, std::less<>> places;
};

}  // namespace engine
