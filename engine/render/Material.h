#pragma once
#include <memory>
#include <string>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"

namespace engine {

class Picture;

// Whether the sun and shadows count on a surface. Interfaces are never lit. Shade darkens the ground that it lies on: it is drawn right
// after all that is solid, in any order, and casts no shadow.
enum class MaterialShader { Lit, Unlit, Shade };

// How surfaces and interface elements are coloured. Read from a .material file; a copy made with Make<Material>(*other) may be changed.
class Material : public Asset {
    REFLECTED;

public:
    MaterialShader shader = MaterialShader::Lit;
    Color color{1, 1, 1, 1};        // multiplied with the surface's own
    Color secondColor{1, 1, 1, 1};  // the colour goes there and back
    float lightest = 8;             // no part of both together is more than this, before its picture and light
    float speed = 0;                // this often in two seconds; 0: it stays
    float greyness = 0;             // 1: all colours turn grey
    float wobble = 0;               // how far the picture sways on the surface, as on water; 1 is all of it
    float glow = 0;                 // on interfaces: 1 adds all of its light to what lies behind, and hides nothing of it
    std::shared_ptr<Picture> picture;

    Color CurrentColor() const;
    bool IsClear() const;  // lets through what lies behind

private:
    void AfterRead();
    std::string picturePath;
};

}  // namespace engine
