#include "game/Engagement/Announcement.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/Countdown.h"

namespace Kelvane::Orvo {

REFLECT(Announcement, announcementType, announcementVersionNumber, motivation, price, goToShop, accept, endsIn, starterPackTitle,
        starterPackDescription, starterPackBadge, starterPackPrice, starterPackCoins, starterPackTickets, starterPackCards)
REFLECT_OPERATIONS(Announcement, UI_Generic_Close_AnnouncementView_Function_Button, UI_GoTo_Shop, UI_Facebook_LikeUs_Button)

void Announcement::UI_Generic_Close_AnnouncementView_Function_Button() { NOT_BUILT_YET(""); }
void Announcement::UI_GoTo_Shop(const std::string&) { NOT_BUILT_YET(""); }
void Announcement::UI_Facebook_LikeUs_Button() { NOT_BUILT_YET(""); }
void Announcement::OnStarted() { NOT_BUILT_YET(""); }
void Announcement::ShowSubscription() { NOT_BUILT_YET(""); }
void Announcement::ShowStarterPack() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
