/*
 * Holds one reflected colour, white unless set, open directly and through its getter and setter.
 */
#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
namespace engine {
class MeshRenderer : public Component {
public:
    REFLECTED;
    const Color& GetColor() const { return color; }
    void SetColor(const Color& c) { color = c; }
    Color color{1, 1, 1, 1};
};
}
