#include "game/Corporations/Views/CorporationLogo.h"

#include "engine/ui/Image.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(CorporationLogo, corpLogoBG, corpLogoPattern, corpLogoTopper)

std::vector<std::shared_ptr<engine::Picture>> CorporationLogo::GetPictures(Layer) {
    NOT_BUILT_YET("");
    return {};
}
void CorporationLogo::SetCorpLogo(const CorpData&) { NOT_BUILT_YET(""); }
void CorporationLogo::WriteTo(CorpData&) const { NOT_BUILT_YET(""); }
void CorporationLogo::SetLayer(Layer, const std::string&) { NOT_BUILT_YET(""); }
std::string CorporationLogo::GetLayer(Layer) const {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
