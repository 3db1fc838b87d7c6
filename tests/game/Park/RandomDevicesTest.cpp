// One player with several devices and two accounts, in turn and at once. Each run of the game may end at any moment, while it fetches or
// sends the park too, and the backend is slow, fails or loses its answers. The park comes from the version before, and one device is
// updated late. What the player finds is always one moment that they have left. It lacks nothing that the device had kept or the backend
// had taken, or the player was asked which park to keep. `./test` plays a dozen runs; DEVICES=300 plays so many.
#include <algorithm>
#include <array>
#include <filesystem>
#include <optional>
#include <set>
#include <tuple>

#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Social/SignIn/ChooseSaveGamePopupView.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/game/Park/DiskPhotograph.h"
#include "tests/game/Park/RandomPlayerTest.h"
#include "tests/game/SaveManager/VersionBefore.h"

namespace Kelvane::Orvo {
namespace {

namespace fs = std::filesystem;

constexpr int RUNS_A_PLAYER = 12;
constexpr double UNTIL_KEPT = 2.5;  // seconds until a change is on the disk
constexpr auto COUNTER = CurrencyTypeEnum::StampEpic;

// Each deed paints a tile of its own and counts it elsewhere, in one call: the ground tells all deeds that a park holds, and both records
// must agree.
class RandomDevicesTest : public RandomPlayerTest, public testing::WithParamInterface<int> {
protected:
    using Deeds = std::set<size_t>;

    void PrepareServices() override {
        Engine().GetPreferences().SetText("PlayerLocalID", "account " + std::to_string(account));
        if (playedBefore) std::exchange(playedBefore, nullptr)->LeaveBackend();
        LetArrive();
        const Copy now = TakeCopy();
        if (wasOpenAllTheTime) PutCopy(copyAtBegin), arriving = now;
        copyAtBegin = wasOpenAllTheTime ? copyAtBegin : now;
        auto& before = devices[device].before;
        if (before) before->LeaveDevice(Host().Faults());
        if (std::exchange(isUpdating, false)) before.reset();
        if (before) (playedBefore = &*before)->Begin(Host().Faults());
        Mood().seconds = IsCalm() ? 0 : std::array{0.f, 0.f, 0.3f, 1.5f}[Random(4)];
    }
    bool IsBefore() const { return devices[device].before.has_value(); }
    bool IsCalm() const { return isCalm || IsBefore(); }  // that version had faults of its own
    static services::ServiceMood& Mood() { return static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()).mood; }
    void MakeTrouble() {
        if (IsCalm()) return;
        if (Random(3) == 0) Mood().failures = static_cast<int>(Random(5));
        if (Random(3) == 0) Mood().lostAnswers = static_cast<int>(Random(5));
    }

    // What the backend keeps for its players. The one from before the last run, put back for a while, makes this device one that was open
    // when the other one was played: what that one has sent comes later.
    struct Copy {
        std::vector<std::tuple<std::string, std::string, std::string, int64_t, int64_t>> rows;
        std::array<Deeds, 2> taken;
    };
    static services::Database& Storage() {
        return static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()).Storage();
    }
    Copy TakeCopy() const {
        Copy copy{{}, taken};
        Storage().Query("SELECT player, key, value, public, time FROM userData", {}, [&](const services::Database::Row& row) {
            copy.rows.emplace_back(row.Text(0), row.Text(1), row.Text(2), row.Number(3), row.Number(4));
        });
        return copy;
    }
    void PutCopy(const Copy& copy) {
        Storage().Together([&] {
            Storage().Run("DELETE FROM userData");
            for (const auto& [player, key, value, isPublic, time] : copy.rows)
                Storage().Run("INSERT INTO userData VALUES(?, ?, ?, ?, ?)", {player, key, value, isPublic, time});
        });
        taken = copy.taken;
    }
    void LetArrive() {
        if (!arriving) return;
        Tell("the other device's copy arrives");
        PutCopy(*std::exchange(arriving, std::nullopt));
        if (uploading == 0) return;
        isEither = true;
        taken[account] = Both(taken[account], moments[latest]);
    }

    // ---- What is done, and what is found
    void Do() {
        const size_t deed = moments.size();
        ASSERT_LT(deed, tiles.size());
        moments.push_back(moments[latest]);
        moments[latest = deed].insert(deed);
        times.push_back(Host().SteadySeconds());
        ParkBuilder::PaintPaths({tiles[deed]});
        ParkManager::SavePark({});
        Wallet::Instance()->AddCurrencyOfType(COUNTER, 1);
        Tell("does " + std::to_string(deed));
    }
    Deeds Kept() {  // on this device's disk by now
        Deeds all = moments[latest];
        std::erase_if(all, [&](size_t deed) { return deed >= firstOfRun && times[deed] > Host().SteadySeconds() - UNTIL_KEPT; });
        return all;
    }
    void Upload() {
        Tell("uploads");
        ++uploading;
        const auto arrived = [this, deeds = Kept()] {
            --uploading;
            if (!isEither) taken[account] = deeds;
            Tell("has uploaded");
        };
        SaveManager::Instance()->UploadSaves({this, arrived}, {this, [this] { --uploading; }});
    }

    static Deeds Both(const Deeds& one, const Deeds& other) {
        Deeds both;
        std::ranges::set_intersection(one, other, std::inserter(both, both.end()));
        return both;
    }
    static std::string Text(const Deeds& deeds) {
        std::string text;
        for (const size_t deed : deeds) text += std::to_string(deed) + " ";
        return text;
    }
    void ExpectAWholeMoment() {
        Deeds found;
        for (size_t deed = 1; deed < moments.size(); ++deed)
            if (Tile(tiles[deed]).IsWalkablePath()) found.insert(deed);
        Tell("finds " + Text(found));
        latest = found.empty() ? 0 : *found.rbegin();
        EXPECT_EQ(found, moments[latest]) << Story();
        EXPECT_EQ(Wallet::Instance()->GetCurrencyOfType(COUNTER), found.size()) << Story();
        Device& here = devices[device];
        const bool hasAll = std::ranges::includes(found, here.kept), hasAllTaken = std::ranges::includes(found, taken[account]);
        EXPECT_TRUE(choice == 1 || hasAll || laterCounts) << "this device had " << Text(here.kept) << Story();
        EXPECT_TRUE(choice == 0 || hasAllTaken || WasCutOff()) << "the backend had " << Text(taken[account]) << Story();
        const bool isOfAnother = here.account != account && !here.kept.empty() && !taken[account].empty();
        EXPECT_TRUE(choice >= 0 || !isOfAnother) << "finds the park of another account" << Story();
        EXPECT_TRUE(choice < 0 || hasDevices || hasTwoAccounts) << "asked between one park and its older self" << Story();
        if (choice == 0) GiveUpAllBut(found);
        here.kept = found;
        here.account = account;
        laterCounts = false;
        firstOfRun = moments.size();
        isEither = false;
    }

    void GiveUpAllBut(const Deeds& deeds) {  // of the account's park, whoever had left it there
        taken[account] = deeds;
        for (Device& one : devices)
            if (one.account == account) one.kept = Both(one.kept, deeds);
        if (arriving) arriving->taken[account] = Both(arriving->taken[account], deeds);
    }

    // The backend has answered none of the tries as the run began. Then the device goes on with what it has, and its player is asked later.
    bool WasCutOff() const {
        constexpr int TRIES = 3;
        return std::count_if(LogLines().begin() + linesBefore, LogLines().end(),
                             [](const std::string& line) { return line.find("retrieving save game info") != line.npos; }) >= TRIES;
    }

    // ---- Runs
    void AnswerQuestion() {
        auto* const view = ViewManager::Instance().GetActiveView<ChooseSaveGamePopupView>(View::ChooseSaveGamePopupView);
        if (!view || !ChooseSaveGamePopupView::UserSelectionCallback()) return;
        choice = static_cast<int>(Random(2));
        Tell(choice ? "keeps the park of the account" : "keeps the park of this device");
        if (choice == 0 && playedBefore) playedBefore->KeepThisPark();
        choice ? view->UI_TakeOnlineSave() : view->UI_TakeLocalSave();
    }
    // Mostly two of them by turns, and now and then the one that is updated late.
    size_t NextDevice() {
        if (!hasDevices) return 0;
        if (Random(5) == 0) return 2;
        return device < 2 && Random(4) ? 1 - device : Random(2);
    }
    void TakeDevice(size_t next) {
        const fs::path here = dataFolder;
        const auto aside = [&](size_t one) { return here.string() + "-" + std::to_string(one); };
        fs::rename(here, aside(device));
        if (fs::exists(aside(next))) fs::rename(aside(next), here);
        device = next;
    }
    bool HasToClose() const {
        return IsOpen(View::GameDialogView) &&
               std::ranges::any_of(LogLines(), [](const std::string& line) { return line.find("The game has to close") != line.npos; });
    }
    // False: it has ended before a park was open.
    bool Begin() {
        choice = -1;
        hoursLater += static_cast<double>(Random(30));
        uploading = 0;
        linesBefore = std::ssize(LogLines());
        StartGame();
        Tell("starts device " + std::to_string(device) + " with account " + std::to_string(account) +
             (IsBefore() ? ", not updated yet" : "") + (wasOpenAllTheTime ? ", which was open all the time" : ""));
        size_t framesLeft = IsCalm() || Random(4) ? 9000 : Random(900);
        size_t calmFrames = Random(150);
        while (!TutorialManager::HasInstance()) {
            if (SocialPlatformsManager::IsPlayfabConnected() && calmFrames-- == 0) MakeTrouble();
            AnswerQuestion();
            if (Engine().Frame() && framesLeft-- > 0 && !HasToClose()) continue;
            // Either of the two may have taken the other's place by now.
            if (choice >= 0) {
                GiveUpAllBut(devices[device].kept = Both(devices[device].kept, taken[account]));
                devices[device].account = account;
            }
            return Kill(), false;
        }
        Mood().failures = Mood().lostAnswers = 0;
        EXPECT_TRUE(PassUntilInPark()) << Story();
        Live(1);
        PassOverNews();
        return true;
    }
    // Where another device's copy has come meanwhile.
    void ComeBackIfSent() {
        if (!IsOpen(View::ForceReloadView) && IsSomewhere()) return;  // it may have begun to load already
        Tell("has to load again");
        choice = -1;
        devices[device].kept = Kept();
        EXPECT_TRUE(PassUntil([this] { return AnswerQuestion(), !IsOpen(View::ForceReloadView) && IsSomewhere(); }, 300)) << Story();
        if (IsInHub()) OpenFromHub();
        PassOverNews();
        ExpectAWholeMoment();
    }
    void Kill() {
        Tell("is killed");
        const DiskPhotograph photograph(Host());
        End();
        photograph.PutBack();
    }
    void Leave() {
        if (isCalm || Random(2)) {
            Tell("closes the game");
            Host().CloseWindow();
            Live(5);
            devices[device].kept = moments[latest];
            End();
        } else {
            if (Random(2)) Upload();
            Live(static_cast<double>(Random(80)) / 10);
            EXPECT_TRUE(!IsBefore() || PassUntil([this] { return uploading == 0; })) << Story();
            devices[device].kept = Kept();
            Kill();
        }
    }

    std::vector<Point> tiles;             // of each deed
    std::vector<Deeds> moments{Deeds()};  // all that the park held after each deed
    std::vector<double> times{0};
    size_t latest = 0, firstOfRun = 1;
    std::string dataFolder;
    struct Device {
        Deeds kept;
        size_t account = 0;                   // whose park that is
        std::optional<VersionBefore> before;  // until it is updated
    };
    std::array<Device, 3> devices;
    size_t device = 0, account = 0;
    bool hasDevices = false, hasTwoAccounts = false;  // else one
    bool isCalm = false;                              // nothing goes wrong
    std::array<Deeds, 2> taken;                       // by the backend, for each account
    VersionBefore* playedBefore = nullptr;
    bool isUpdating = false, laterCounts = false;  // of two copies, as the version before had it
    std::ptrdiff_t linesBefore = 0;                // in the log
    int uploading = 0;
    bool isEither = false;  // another device's copy came in the middle of that: one of the two stays, and the other player is asked later
    int choice = -1;        // 0: the device's park, 1: that of the account
    Copy copyAtBegin;
    std::optional<Copy> arriving;
    bool wasOpenAllTheTime = false;
};

TEST_P(RandomDevicesTest, LeadToOneMomentThatThePlayerHasLeft) {
    AllowErrors();  // of the backend
    secondsAFrame = 1.0 / 30;
    lateness = 4;
    for (const size_t old : {0, 2}) devices[old].before.emplace();
    OpenPark();
    dataFolder = Host().DataFolder();
    for (int32_t i = 0; i < 300; ++i)
        if (const Point tile{22 + i % 20, 10 + i / 20}; Tile(tile).CanPlaceEntity()) tiles.push_back(tile);
    Do();
    Upload();
    Live(20);
    const size_t kind = Random(5);
    hasDevices = kind > 1;
    hasTwoAccounts = kind == 1 || kind == 4;
    isCalm = kind == 2;
    for (int run = 1; run < RUNS_A_PLAYER && !HasFailure(); ++run) {
        Leave();
        const size_t last = device, lastAccount = account;
        TakeDevice(NextDevice());
        if (hasTwoAccounts) account = Random(taken.size());
        laterCounts = IsBefore() && device != last;
        isUpdating = IsBefore() && (device == 0) == (Random(8) > 0);
        wasOpenAllTheTime = run > 1 && !wasOpenAllTheTime && device != last && account == lastAccount && !IsCalm() && Random(2);
        while (!Begin()) wasOpenAllTheTime = false;
        ExpectAWholeMoment();
        for (size_t deeds = 1 + Random(3); deeds > 0; --deeds) {
            Do();
            if (Random(3) == 0) MakeTrouble();
            if (Random(3) == 0) Upload();
            Live(static_cast<double>(Random(60)) / 10);
            if (Random(2)) LetArrive();
            ComeBackIfSent();
        }
        if (arriving) {
            LetArrive();
            Upload();
            Live(10);
            ComeBackIfSent();
        }
        if (Random(3) == 0) GoToHub();
    }
}
INSTANTIATE_TEST_SUITE_P(Any, RandomDevicesTest, testing::Range(0, Setting("DEVICES", 12) / RUNS_A_PLAYER));

}  // namespace
}  // namespace Kelvane::Orvo
