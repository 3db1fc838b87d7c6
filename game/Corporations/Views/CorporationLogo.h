#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

struct CorpData;

// A corporation's logo: three pictures, one upon the other, each known by its name in the table of its layer.
class CorporationLogo final : public engine::Component {
public:
    REFLECTED;
    enum class Layer { Background, Pattern, Topper };
    static std::vector<std::shared_ptr<engine::Picture>> GetPictures(Layer layer);  // all there are, in the table's order

    void SetCorpLogo(const CorpData& corpData);
    void WriteTo(CorpData& corpData) const;
    void SetLayer(Layer layer, const std::string& name);  // a name that the table lacks gives the layer's default
    std::string GetLayer(Layer layer) const;              // the name
    static std::string GetName(const engine::Picture& picture);

private:
    struct Place;
    static const Place PLACES[];  // by layer
    engine::Image *corpLogoBG = nullptr, *corpLogoPattern = nullptr, *corpLogoTopper = nullptr;
};

}  // namespace Kelvane::Orvo
