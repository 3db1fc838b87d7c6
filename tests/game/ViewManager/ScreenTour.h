#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "tests/game/Corporations/CorporationTest.h"

namespace Kelvane::Orvo {

struct ViewRecord;

// A player of some weeks with all that belongs to them: cards, money, a coaster, friends, a corporation in its challenge, a season, a
// scenario. They can open each screen of the game, as the game itself opens it and with the data that it gets there.
class ScreenTour : public CorporationTest {
protected:
    static constexpr int32_t LEVEL = 24;
    enum class Place { Park, CorpChallenge, WaterPark, Scenario, Map };
    // A screen, or one of its faces: another tab, another message.
    struct Page {
        std::string name;
        int32_t view;
        std::function<void()> open;
        bool isOfMainPark = false;
        double secondsToRest = 1.5;  // until all that moves at its opening has come to rest
    };

    void PrepareServices() override {}  // with neighbours
    void OpenRichPark();
    void JoinCorporation();  // one of their own, if they are in none
    void GoTo(Place place);
    void LetNoticePass();  // it lies over the HUD's numbers for a moment
    // All that can be opened there, see ScreenTourPages.cpp. Each view that the game registers is on one of the lists.
    std::vector<Page> PagesOf(Place place);
    // Leaves all that is open by the way that a player has. What has none is closed, and false is answered.
    bool CloseAll();

    // Whether an environment variable, or else `usual`, names it: each is a regular expression.
    static bool IsAsked(const char* variable, const std::string& name, const char* usual = "");
    void Blame(const std::string& screen, const std::string& element, const std::string& what, const std::string& where);
    void Tell();  // a line for each fault, with all places where it is

private:
    void Leave();
    static std::shared_ptr<ParkEntity> Ride(), Coaster();
    void AddParkPages(std::vector<Page>& pages);
    void AddDialogs(std::vector<Page>& pages);
    void AddLivePages(std::vector<Page>& pages);
    void AddCorporationPages(std::vector<Page>& pages);
    void AddUnfoldedPages(std::vector<Page>& pages);  // what opens within a screen
    void AddLetters(std::vector<Page>& pages);
    static void ShowLongestLesson(float width);
    static bool BelongsTo(Place place, const std::string& view);

    std::string friendId, ownGroup, invitingGroup, writingGroup;
    std::map<std::string, std::vector<std::string>> faults;
};

}  // namespace Kelvane::Orvo
