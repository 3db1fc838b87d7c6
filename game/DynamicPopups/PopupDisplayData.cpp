/*
 * Ties the pop-up rows to the tables of the game data and loads their pictures. Each row type
 * lists its fields and names its table; ContextualPopupInfo names DynamicPopupInfo as its base, so
 * that the common fields are listed once.
 */
#include "game/DynamicPopups/PopupDisplayData.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Core/DebugTools.h"

namespace Kelvane::Orvo {

// A table need not be called like its type: these rows come from "PopUps", and popupName links
// them to DynamicPopupInfo.
REFLECT(DynamicPopupData, popupName, priority, title, pointcutCount, pointcutHours, checkConditionOnEvent)
REFLECT_ROW(DynamicPopupData, .table = "PopUps")
REFLECT(DynamicPopupInfo, popupName, viewID, imageID, path, textButtonActionLocLine, textBottomLocLine, textSideLocLine, textTopLocLine,
        textSubtitleBarLocLine, showBottomBar, showSideBar, showTopBar, showSubtitleBar, shouldBrisellaAppear, shouldCloseButtonAppear, URL,
        buttonAction, pointCutLocation, devicePlatform)
REFLECT_ROW(DynamicPopupInfo, .table = "DynamicPopupInfo")
REFLECT(ContextualPopupInfo, packIdentificationName, asset3DFileName, asset3DFilePath, headerName, customTextLoc,
        showPackContentNotGuaranteed, displayAllCardNamesInPack)
REFLECT_BASE(ContextualPopupInfo, DynamicPopupInfo)
REFLECT_ROW(ContextualPopupInfo, .table = "ContextualPopupInfo")
REFLECT(DynamicPopupForShopPack, dynamicPopupName, shopPackName)
REFLECT_ROW(DynamicPopupForShopPack, .table = "DynamicPopupForShopPack")
REFLECT(OneTimePopupDisplayData, methodId, popupName)
REFLECT_ROW(OneTimePopupDisplayData, .table = "OneTimePopupDisplay")

std::shared_ptr<engine::Picture> DynamicPopupInfo::GetSprite() const {
    // The two parts are joined with nothing between them, so the path has to bring its own
    // separator: "Popups/" and "castle" give "Popups/castle".
    auto sprite = engine::Assets::Load<engine::Picture>(path + imageID);
    if (!sprite) DebugTools::LogError("The pop-up {0} has no picture {1}", popupName, path + imageID);
    return sprite;
}

}  // namespace Kelvane::Orvo
