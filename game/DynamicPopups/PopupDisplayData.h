#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Core/Device/PlatformTypes.h"
#include "game/DynamicPopups/DynamicPopupTypes.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

// When a pop-up may come, and how often: so many times within so many hours from the first one on.
struct DynamicPopupData {
    REFLECTED;
    std::string popupName;
    int32_t priority = 0;
    std::string title;  // a localization key; empty: the screen's own
    int32_t pointcutCount = 0;
    float pointcutHours = 0;
    std::string checkConditionOnEvent;  // "GameStateEvent.ParkEntered"; empty: it is only asked for by name
};

// What a pop-up shows. Texts are localization keys, and those that are empty are not there.
struct DynamicPopupInfo {
    REFLECTED;
    std::string popupName;
    int32_t viewID = 0;         // DynamicPopupView, ContextualOfferPopupView, or one that gets the parameter of the request
    std::string imageID, path;  // together the path of its picture
    std::string textButtonActionLocLine, textBottomLocLine, textSideLocLine, textTopLocLine, textSubtitleBarLocLine;
    bool showBottomBar = false, showSideBar = false, showTopBar = false, showSubtitleBar = false;
    bool shouldBrisellaAppear = false, shouldCloseButtonAppear = false;
    std::string URL;  // opened by the browser, if it is a web page
    ButtonLinkEnum buttonAction{};
    PointCutLocationEnum pointCutLocation{};
    DevicePlatformEnum devicePlatform{};

    std::shared_ptr<engine::Picture> GetSprite() const;  // none, with an error line, when there is no such file
};

// The same for one that offers a pack of the shop.
struct ContextualPopupInfo : DynamicPopupInfo {
    REFLECTED;
    std::string packIdentificationName;
    std::string asset3DFileName, asset3DFilePath;  // the first names a card whose model turns in place of the picture
    std::string headerName, customTextLoc;
    bool showPackContentNotGuaranteed = false;
    bool displayAllCardNamesInPack = false;  // a line for each card, not one for all
};

// The pop-up that offers a shop pack.
struct DynamicPopupForShopPack {
    REFLECTED;
    std::string dynamicPopupName, shopPackName;
};

// A pop-up that is shown once, and the operation that opens it.
struct OneTimePopupDisplayData {
    REFLECTED;
    std::string methodId, popupName;
};

}  // namespace Kelvane::Orvo
