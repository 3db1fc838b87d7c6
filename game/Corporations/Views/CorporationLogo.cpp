/*
 * Draws a corporation's logo from three layers and reads their names back from the pictures on
 * show. PLACES ties each layer to its table, its default picture, its image and its field in
 * CorpData, so that the same code serves all three. SetCorpLogo and WriteTo walk through that
 * list, while SetLayer, GetLayer and GetPictures pick one entry by the layer's number.
 */
#include "game/Corporations/Views/CorporationLogo.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/ui/Image.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/CorpTables.h"
#include "game/GameDatabase/IGameDataProvider.h"

namespace Kelvane::Orvo {

REFLECT(CorporationLogo, corpLogoBG, corpLogoPattern, corpLogoTopper)

struct CorporationLogo::Place {
    Layer layer;
    const char *table, *unknown;  // the second one stands for a name that the table lacks
    // Pointers to members: the image belongs to whichever logo and the name to whichever CorpData
    // they are applied to.
    engine::Image* CorporationLogo::*image;
    std::string CorpData::*name;
};
// Indexed by the value of Layer, so the entries must stay in the order of its enumerators.
const CorporationLogo::Place CorporationLogo::PLACES[]{
    {Layer::Background, "CorpLogoBackground", "CorpLogo/Background/default", &CorporationLogo::corpLogoBG, &CorpData::CorpLogoBG},
    {Layer::Pattern, "CorpLogoPattern", "CorpLogo/Pattern/default", &CorporationLogo::corpLogoPattern, &CorpData::CorpLogoImage},
    {Layer::Topper, "CorpLogoTopper", "CorpLogo/Topper/default", &CorporationLogo::corpLogoTopper, &CorpData::CorpLogoTopper}};

static TableRows<CorpLogoSpriteData> GetRows(const char* table) {
    return SystemManager::Instance()->StaticGameDataProvider().GetInstances<CorpLogoSpriteData>(table);
}
static std::shared_ptr<engine::Picture> Load(const std::string& path) { return engine::Assets::Load<engine::Picture>(path); }

std::vector<std::shared_ptr<engine::Picture>> CorporationLogo::GetPictures(Layer layer) {
    std::vector<std::shared_ptr<engine::Picture>> pictures;
    for (const CorpLogoSpriteData& row : GetRows(PLACES[static_cast<size_t>(layer)].table))
        if (auto picture = Load(row.imagePath + row.imageName)) pictures.push_back(std::move(picture));
    return pictures;
}

void CorporationLogo::SetCorpLogo(const CorpData& corpData) {
    for (const Place& place : PLACES) SetLayer(place.layer, corpData.*place.name);
}
void CorporationLogo::WriteTo(CorpData& corpData) const {
    // A layer without an image or a picture writes an empty name over the one that was there.
    for (const Place& place : PLACES) corpData.*place.name = GetLayer(place.layer);
}

void CorporationLogo::SetLayer(Layer layer, const std::string& name) {
    const Place& place = PLACES[static_cast<size_t>(layer)];
    const auto rows = GetRows(place.table);
    const auto* const row = std::ranges::find(rows, name, &CorpLogoSpriteData::imageName);
    // A row with the path "a/b/" and the name "star" loads "a/b/star". The default is a whole path
    // already and gets no name added.
    if (engine::Image* const image = this->*place.image) image->SetPicture(Load(row == rows.end() ? place.unknown : row->imagePath + name));
}

std::string CorporationLogo::GetLayer(Layer layer) const {
    const engine::Image* const image = this->*PLACES[static_cast<size_t>(layer)].image;
    // The name comes from the picture and not from what SetLayer was given, so a name that the
    // table lacks isn't kept.
    return image && image->GetPicture() ? GetName(*image->GetPicture()) : std::string();
}

// "CorpLogo/Pattern/default" gives "default". Without a stroke rfind returns npos, which wraps to
// 0 when 1 is added, and the whole path is the name.
std::string CorporationLogo::GetName(const engine::Picture& picture) { return picture.Path().substr(picture.Path().rfind('/') + 1); }

}  // namespace Kelvane::Orvo
