#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class Countdown;
class PackPrice;

// An announcement as designers made it, and where its buttons lead. AnnouncementView hosts it. The type says what fills it: "VIP" the
// subscription, "SP" the progression pack that is offered now.
class Announcement final : public engine::Component {
public:
    REFLECTED;
    const std::string& GetAnnouncementType() const { return announcementType; }
    int32_t GetAnnouncementVersionNumber() const { return announcementVersionNumber; }

    void UI_Generic_Close_AnnouncementView_Function_Button();
    void UI_GoTo_Shop(const std::string& shopId);  // the pack; without one the progression pack
    void UI_Facebook_LikeUs_Button();

private:
    void OnStarted() override;
    void ShowSubscription();
    void ShowStarterPack();

    std::string announcementType;
    int32_t announcementVersionNumber = 0;
    // ---- VIP
    engine::Label *motivation = nullptr, *price = nullptr;
    engine::SceneObject *goToShop = nullptr, *accept = nullptr;  // accept: for those who have it
    // ---- SP
    Countdown* endsIn = nullptr;
    engine::Label *starterPackTitle = nullptr, *starterPackDescription = nullptr, *starterPackBadge = nullptr;
    PackPrice* starterPackPrice = nullptr;
    engine::Label *starterPackCoins = nullptr, *starterPackTickets = nullptr, *starterPackCards = nullptr;

    std::string progressionPackId;
};

}  // namespace Kelvane::Orvo
