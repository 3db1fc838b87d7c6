/*
 * Shows the lines of a reward as rows with a picture and a text; a pack is first turned into such
 * lines, so both ways end in the same code.
 */
#include "game/Shop/Views/PackContentList.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Shop/ShopTables.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::PackContentRow, picture, text)
REFLECT(Kelvane::Orvo::PackContentList, lines)

namespace Kelvane::Orvo {

void PackContentRow::Show(std::shared_ptr<engine::Picture> image, const std::string& line) {
    // Without a picture the image is hidden, so none is left from before.
    SetShown(picture, image != nullptr);
    if (picture && image) picture->SetPicture(std::move(image));
    SetText(text, line);
}

void PackContentList::Show(const ShopPack& pack, bool namesEachCard) { Show(pack.GetReward().GetLines(namesEachCard)); }
void PackContentList::Show(const std::vector<Reward::Line>& contents) {
    if (!lines) return;
    const auto rows = lines->Resize<PackContentRow>(contents.size());
    // Three lines ask for three rows. One index serves both, so there must never be more rows than
    // lines.
    for (size_t i = 0; i < rows.size(); ++i) rows[i]->Show(contents[i].picture, contents[i].text);
}

}  // namespace Kelvane::Orvo
