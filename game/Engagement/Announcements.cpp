/*
 * Keeps the kinds of announcement in a table and shows the first that is due. Kinds enter through
 * Add while static objects are initialized, and ShowFirst tries them by place until Show succeeds.
 * Show asks a kind for its template path and requests an AnnouncementView with it. The kinds
 * defined here note their last showing in the device's preferences.
 */
#include "game/Engagement/Announcements.h"

#include "engine/app/Engine.h"
#include "engine/files/Preferences.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Engagement/AnnouncementView.h"
#include "game/Engagement/EngagementHandler.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/DoubleReward.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

namespace {

struct Kind {
    std::string type;
    Announcements::Choose choose;
};

// A static inside a function, since Add runs during static initialization: the table is built at
// the first call, whichever kind comes first. Kinds may share a place and then keep the order in
// which they were added.
std::multimap<int, Kind>& Kinds() {
    static std::multimap<int, Kind> kinds;
    return kinds;
}

}  // namespace

bool Announcements::Add(const char* type, int place, Choose choose) {
    Kinds().emplace(place, Kind{type, choose});
    return true;
}

bool Announcements::Show(const std::string& type, bool isForced) {
    const EngagementHandler* const offers = EngagementHandler::Instance();
    if (offers && (offers->IsDayZeroTripleBundleActive || offers->IsDayZeroAllInOneBundleActive)) return false;
    if (SystemManager::IsVisitingFriendPark() || (!isForced && !TutorialManager::IsSequenceCompleted(1008))) return false;
    for (const auto& [place, kind] : Kinds()) {
        if (kind.type != type) continue;
        // Choosing also notes the showing for the kinds below, so it has to follow the checks
        // above. Asked earlier, a kind refused in a friend's park would count as shown.
        const std::string path = kind.choose(isForced);
        if (path.empty()) return false;
        ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::AnnouncementView, .viewParameters = engine::Data(path)});
        return true;
    }
    return false;
}

bool Announcements::ShowFirst() {
    for (const auto& [place, kind] : Kinds())
        if (Show(kind.type)) return true;
    return false;
}

// When the device last showed it, in game time. Never, if that is still to come: a clock was wrong then.
static std::optional<engine::DateTime> LastShown(const char* key) {
    const auto last = JsonUtilityX::String2DateTime(engine::Engine::Get().GetPreferences().GetText(key));
    return last && *last <= TimeManager::Instance().GetDateTime() ? last : std::nullopt;
}

static void NoteShown(const char* key, engine::DateTime now) {
    engine::Engine::Get().GetPreferences().SetText(key, JsonUtilityX::DateTime2String(now));
}

// Once in each period.
static const bool doubleReward = Announcements::Add("X2", 20, [](bool) -> std::string {
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    const DoubleReward* const rewards = DoubleReward::Instance();
    if (!rewards || !rewards->IsDoubleReward(now)) return "";
    const auto begin = rewards->TryGetDoubleRewardDateTime(now, true), last = LastShown("DoubleRewardPopup");
    // Begun at 10:00 and shown at 11:00, the period has had its showing; one that begins at 12:00
    // brings it again. Without a known begin, one earlier showing is enough to hold it back.
    if (last && (!begin || *begin <= *last)) return "";
    NoteShown("DoubleRewardPopup", now);
    return "Announcements/DoubleReward";
});

// At once when it begins, then every three days. A season without a template has none.
static const bool season = Announcements::Add("Season", 30, [](bool) -> std::string {
    constexpr auto EVERY = engine::TimeSpan(3 * engine::TimeSpan::PER_DAY);
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    const std::string name(engine::NameOf(SeasonalManager::Instance()->CurrentSeason())), path = "Announcements/" + name;
    engine::Preferences& settings = engine::Engine::Get().GetPreferences();
    // The noted time only counts for the season it was noted in. With another name stored, last is
    // empty and the new season shows at once.
    const auto last = settings.GetText("SeasonPopupString") == name ? LastShown("SeasonPopup") : std::nullopt;
    // Two days after the last showing it is not due, after exactly three it is. The template is
    // looked for before anything is noted, so a season without one leaves the preferences alone.
    if ((last && now - *last < EVERY) || !engine::Assets::Load<engine::Template>(path)) return "";
    settings.SetText("SeasonPopupString", name);
    NoteShown("SeasonPopup", now);
    return path;
});

}  // namespace Kelvane::Orvo
