/*
 * Checks which events reach the analytics service, in what form and order, and what becomes of
 * them when the service fails. The fixture installs a service that writes each event down as one
 * line of text. The wrapper tests then call Create(), which hands over the game's tables, and
 * Initialize(), after which events go out. The tables say which names may be sent and how large
 * the sample is, and the player's id decides whether this player stands in it. Sent() empties the
 * record, so an expectation covers what came since the last call.
 */
#include "game/Analytics/AnalyticsWrapper.h"

#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/DiagnosticHandler.h"
#include "game/Analytics/EventDatabase.h"
#include "game/Analytics/GameErrorSender.h"
#include "game/Analytics/IAnalyticsSuperParameterProvider.h"
#include "game/Analytics/TelemetrySampling.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Shop/QuelmIAPManagerTypes.h"
#include "services/Attribution/AttributionService.h"
#include "services/CrashReports/CrashReports.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

// Answers with a copy of the event rows or with a single sampling row. Rows added after a table
// was handed out don't show in that copy, so a test adds its rows before Create().
struct Tables : IGameDataProvider {
    std::vector<TrackingEventsData> events;
    float rate = 1;
    std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view) override {
        if (kind.type.name == "TrackingEventsData") return std::make_shared<const std::vector<TrackingEventsData>>(events);
        // Each kind of row other than the events gets this table. Since the pointer is untyped,
        // this provider suits code that asks for just these two kinds.
        return std::make_shared<const std::vector<TrackingSamplingData>>(1, TrackingSamplingData{rate});
    }
};

struct Level : IAnalyticsSuperParameterProvider {
    // Assigns by key, so it replaces a level that the event brought along: 3 becomes 7 in the
    // first test.
    void AppendSuperParametersToPayload(AnalyticsPayload& payload) override { payload["level"] = 7; }
};

// Fails for the events of one name.
struct Service : services::AnalyticsService {
    std::vector<std::string> events;  // "name key=value key=value"
    std::string failing;
    void Start(const std::string&) override {}
    void Flush() override {}
    void Record(const std::string& name, const Parameters& parameters) override {
        // Throws before anything is written down, so a failed event leaves no trace in `events`.
        if (name == failing) throw std::runtime_error("no service");
        std::string event = name;
        for (const auto& [key, value] : parameters) {
            event += " " + key + "=";
            std::visit(
                [&](const auto& v) {
                    // Text goes in as it is, anything else through std::to_string, which writes
                    // true as 1.
                    if constexpr (std::is_same_v<std::decay_t<decltype(v)>, std::string>)
                        event += v;
                    else
                        event += std::to_string(v);
                },
                value);
        }
        events.push_back(event);
    }
};

class AnalyticsWrapperTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        auto made = std::make_unique<Service>();
        // The plain pointer is taken before the ownership moves to the registry. It stays good
        // while this service is installed.
        service = made.get();
        services::AnalyticsService::Install(std::move(made));
        auto partners = std::make_unique<services::EmbeddedAttribution>();
        attribution = partners.get();
        services::AttributionService::Install(std::move(partners));
        account = SocialPlatformsManager::Create();
        account->playerBasicInfo->SetPlayfabId("5D0A3F");  // stands at 63 / 255 of every sample
        Allow({"level", "gameError", "purchase", "playfabLoginFailed", "playfabLoginSucceeded", "uploadDataFailure"});
    }
    void TearDown() override {
        // The account goes while the engine still stands.
        account.reset();
        EngineTest::TearDown();
    }
    void Allow(std::initializer_list<const char*> names) {
        for (const char* name : names) tables->events.push_back({name, true});
    }
    void Create() { wrapper = AnalyticsWrapper::Create(tables); }
    void Initialize() { wrapper->Initialize("user", "", "", nullptr); }
    // Leaves an empty list behind, so events are never counted twice.
    std::vector<std::string> Sent() { return std::exchange(service->events, {}); }
    using List = std::vector<std::string>;

    std::shared_ptr<Tables> tables = std::make_shared<Tables>();
    std::shared_ptr<SocialPlatformsManager> account;
    std::shared_ptr<AnalyticsWrapper> wrapper;
    Service* service = nullptr;
    services::EmbeddedAttribution* attribution = nullptr;
};

TEST_F(AnalyticsWrapperTest, SendsWhatTheGameDataAllowsOfThePlayersInTheSample) {
    // The player stands at 63 / 255, about 0.247, and so just inside a sample of 0.25. The rate of
    // 0.2 given further down leaves the same player out.
    tables->rate = 0.25f;
    tables->events.push_back({"off", false});
    Create();
    wrapper->Initialize("user", "", "", std::make_shared<Level>());
    // The enum value arrives as its name, level 3 gives way to the provider's 7, and 64 set bits
    // come out as -1, the same bits read as a signed number.
    AnalyticsWrapper::SendEvent("level", {{"place", GameErrorCode::Visit}, {"level", 3}, {"value", ~uint64_t{0}}});
    AnalyticsWrapper::SendEvent("unknown");
    AnalyticsWrapper::SendEvent("off");
    AnalyticsWrapper::SendEventWithSamplingRate("level", {}, 0.2f);
    // Forcing gets past the missing row, yet the provider's level is still added. The raw event
    // below arrives without it.
    AnalyticsWrapper::ForceSendEvent("unknown");
    EXPECT_EQ(Sent(), (List{"level place=Visit level=7 value=-1", "unknown level=7"}));
    account->playerBasicInfo->SetPlayfabId("");  // who could not log in stands in no sample
    AnalyticsWrapper::SendEvent("level");
    AnalyticsWrapper::ForceSendEvent("unknown");
    AnalyticsWrapper::ForceSendRawEvent("raw", {{"a", true}});
    EXPECT_EQ(Sent(), (List{"unknown level=7", "raw a=1"}));
}

TEST_F(AnalyticsWrapperTest, APackWithoutNameAndRowIsReportedToo) {
    Allow({"cardPackOpening"});
    Create();
    Initialize();
    account->playerBasicInfo->SetPlayfabId("000");  // stands in every sample
    CardPack pack;
    pack.totalCards = 4;
    // With neither name nor row, the type falls back to a fixed text and the numbers taken from
    // the row to 0. The 4 comes from the pack, the 2 from this argument.
    AnalyticsEvent::CardPackOpened(pack, 2);
    EXPECT_EQ(Sent(), List{"cardPackOpening cardPackOpeningType=Unknown Pack Name cardPackOpeningQuantity=4 "
                           "cardPackOpeningCommonCardMultiplier=0 cardPackOpeningCardTypeQuantity=0 cardPackSeason=None "
                           "currentSeason=None seasonalCardsReceivedAmount=2"});
}

TEST_F(AnalyticsWrapperTest, KeepsWhatComesBeforeItIsReady) {
    Allow({"corruptedSave"});
    // There is no wrapper yet to keep this one, so it is missing from what is sent later.
    AnalyticsWrapper::SendOnlineResponse(OnlineCall::PlayfabLogin, false, "lost: nobody made the gateway");
    Create();
    // Between Create() and Initialize() a game error is dropped although its name is allowed,
    // while the raw event and the two answers below are kept in their order.
    AnalyticsWrapper::SendGameError(GameErrorCode::Save, "lost");
    AnalyticsWrapper::ForceSendRawEvent("raw", {});
    // The line break becomes a visible \n between spaces and the tab two spaces, so the message
    // stays on one line.
    AnalyticsWrapper::SendOnlineResponse(OnlineCall::UploadData, false, "a\r\nb\tc");
    AnalyticsWrapper::SendOnlineResponse(OnlineCall::PlayfabLogin, false, "first");
    AnalyticsWrapper::SendCorruptedSaveEvent("Park.gd", "No Backup");
    // The first case noted for a file stays, so this second one for Park.gd changes nothing. Both
    // come before Initialize() and go into the map instead of to the service.
    AnalyticsWrapper::SendCorruptedSaveEvent("Park.gd", "Backup Recovered");
    Initialize();
    EXPECT_EQ(Sent(), (List{"raw", "uploadDataFailure onlineCallResponseMessage=a \\n b  c",
                            "playfabLoginFailed onlineCallResponseMessage=first"}));
    EXPECT_EQ(AnalyticsWrapper::CorruptedSaveEvents(), (engine::OrderedMap<std::string, std::string>{{"Park.gd", "No Backup"}}));

    // This second failed login leaves no event, but the success after it does.
    AnalyticsWrapper::SendOnlineResponse(OnlineCall::PlayfabLogin, false, "second");
    AnalyticsWrapper::SendOnlineResponse(OnlineCall::PlayfabLogin, true, {{"tries", 2}});
    // Once the wrapper is ready, a corrupted save is sent at once, together with the player's
    // level.
    AnalyticsWrapper::SendCorruptedSaveEvent("Account", "No Backup");
    EXPECT_EQ(Sent(), (List{"playfabLoginSucceeded tries=2",
                            "corruptedSave corruptedFileName=Account corruptedPlayerLevel=1 corruptedCase=No Backup"}));
}

TEST_F(AnalyticsWrapperTest, AFailingServiceIsReportedOnceAndHurtsNobody) {
    Create();
    Initialize();
    account->playerBasicInfo->SetPlayfabId("000");  // stands in every sample
    service->failing = "level";
    // The exception is logged and then reported as a game error that carries its text as details.
    ExpectError("trying to send event \"level\"");
    AnalyticsWrapper::SendEvent("level");
    EXPECT_EQ(Sent(), List{"gameError game_error_code=12 game_error_details=no service"});
    service->failing = "gameError";
    ExpectError("trying to send event \"gameError\"");
    // One call causes both errors: the game error fails, and so does the report of that failure.
    // There it stops, or a broken service would keep it going forever. The "level" event
    // afterwards shows that sending still works.
    ExpectError("trying to send event \"gameError\"");
    AnalyticsWrapper::SendGameError(GameErrorCode::Save, "x");
    AnalyticsWrapper::SendEvent("level");
    EXPECT_EQ(Sent(), List{"level"});
}

TEST_F(AnalyticsWrapperTest, EventsSentWhileOneIsQueuedFollowInTheirOrder) {
    Create();
    Initialize();
    bool first = true;
    AnalyticsWrapper::EventQueued().Add({this, [&] {
                                             // The inner event raises EventQueued again, so
                                             // without the flag the handler would call itself
                                             // without end. The outer event must still arrive
                                             // first, although the inner one is sent while it is
                                             // being queued.
                                             if (std::exchange(first, false)) AnalyticsWrapper::ForceSendRawEvent("inner", {});
                                         }});
    AnalyticsWrapper::ForceSendRawEvent("outer", {});
    EXPECT_EQ(Sent(), (List{"outer", "inner"}));
}

TEST_F(AnalyticsWrapperTest, PurchasesGoToBothServices) {
    Create();
    Initialize();
    AnalyticsWrapper::SendTransactionEvent("gems", 4.99, "EUR", "receipt", "", "id", StoreType::GooglePlayStore);
    ASSERT_EQ(service->events.size(), 1u);
    // The event carries the price in hundredths, 4.99 as 499, while the attribution partner gets
    // it as the text "4.99".
    EXPECT_NE(service->events[0].find("spentCurrencyAmount=499"), std::string::npos) << service->events[0];
    ASSERT_EQ(attribution->events.size(), 1u);
    EXPECT_EQ(attribution->events[0].values,
              (services::AttributionService::Values{{"af_revenue", "4.99"}, {"af_content_id", "gems"}, {"af_currency", "EUR"}}));
}

TEST_F(AnalyticsWrapperTest, AnErrorSenderStopsAtItsLimit) {
    Create();
    Initialize();
    GameErrorSender sender(2);
    // Of four errors two get through, and the 600 letters are cut to 512. The event's own words
    // contain no x, so counting that letter measures the details alone.
    for (int i = 0; i < 4; ++i) sender.Send(GameErrorCode::Database, std::string(600, 'x'));
    const List sent = Sent();
    ASSERT_EQ(sent.size(), 2u);
    EXPECT_EQ(std::count(sent[0].begin(), sent[0].end(), 'x'), 512);
}

TEST(TelemetrySamplingTest, TakesTheLastDigitsOfTheId) {
    // With 8 bits the last two hex digits count, in either case of letters: "a3f" ends in 3f,
    // which is 63 of 255. The value -1 stands for an id that can't be used, because it is too
    // short, as even "3f" is, or because its end holds something other than hex digits, such as a
    // minus sign.
    const struct {
        const char* id;
        float value;
    } cases[] = {{"a3f", 63 / 255.0f}, {"12FF", 1}, {"100", 0}, {"3f", -1}, {"", -1}, {"12xyz", -1}, {"1-5", -1}};
    for (const auto& c : cases) EXPECT_EQ(TelemetrySampling::GetPlayerSpecificTestRate(c.id, 8), c.value) << c.id;
}

TEST_F(AnalyticsWrapperTest, CrashReportsKeepTheOtherValuesWhenOneFails) {
    auto made = std::make_unique<services::EmbeddedCrashReports>();
    // The reference stays good after the move below, since the object itself stays where it is and
    // just its owner changes.
    const auto& metadata = made->metadata;
    services::CrashReports::Install(std::move(made));
    DiagnosticHandler handler;
    handler.Register("a", [] { return true; });
    // This value can't be had. The handler must log that, leave out the key and go on to "c".
    handler.Register("b", []() -> int { throw engine::Missing(typeid(int)); });
    handler.Register("c", [] { return 0; });
    // Registering a name again replaces the earlier source, so "c" ends up as Store and not as 0.
    handler.Register("c", [] { return GameErrorCode::Store; });
    ExpectError("value \"b\"");
    handler.SetMetadata();
    EXPECT_EQ(metadata, (std::map<std::string, std::string>{{"a", "True"}, {"c", "Store"}}));
}

}  // namespace
}  // namespace Kelvane::Orvo
