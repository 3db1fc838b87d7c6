/*
 * Turns .material files into assets and works out the colour that a material has at this moment.
 */
#include "engine/render/Material.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"

namespace engine {

REFLECT(Material, shader, color, secondColor, speed, greyness, wobble, glow, picturePath)
REFLECT_NAME(Material, picturePath, "picture")
namespace {

const bool registered = Assets::Register<Material>(".material", [](std::string_view path, std::string bytes) -> std::shared_ptr<Asset> {
    auto material = Make<Material>();
    ReadReport report;
    const bool read = ReadRecord(bytes, *material, &report);
    if (!report.error.empty()) report.problems.push_back(report.error);
    for (const std::string& name : report.unknown) report.problems.push_back("nothing is called \"" + name + "\"");
    for (const std::string& problem : report.problems) LogError("the material " + std::string(path) + ": " + problem);
    // Unknown names and other problems are logged, but only a failed read leaves the caller
    // without a material.
    return read ? material : nullptr;
});

}  // namespace

// A missing picture leaves the pointer null, and the material can still be used for its colours.
void Material::AfterRead() {
    if (picturePath.empty()) return;
    picture = Assets::Load<Picture>(picturePath);
    if (!picture) LogError("the picture " + picturePath + " of a material is missing");
}

// At speed 0.5 the second colour is reached after two seconds and the first again after four.
Color Material::CurrentColor() const { return speed > 0 ? Lerp(color, secondColor, PingPong(speed * Clock::Time(), 1)) : color; }

// Looks at both ends of the swing, so the answer does not change while the colour does.
bool Material::IsClear() const { return color.a < 1 || (speed > 0 && secondColor.a < 1); }

}  // namespace engine

REFLECT_ENUM(engine::MaterialShader, Lit, Unlit, Shade)
