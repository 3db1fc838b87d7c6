#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Callback.h"
#include "game/Analytics/AnalyticsPayload.h"
#include "game/Analytics/AnalyticsTypes.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

class IAnalyticsSuperParameterProvider;
class IGameDataProvider;
enum class StoreType : int32_t;

// The one gateway to the analytics service, and static so that everything may report at any time. An event is sent when the game data's
// allow-list has it and the player belongs to the sample. Nothing here throws. Before one is
// made, nothing is sent.
class AnalyticsWrapper final : public engine::Object, public Manager<AnalyticsWrapper> {
public:
    static constexpr size_t STRING_PARAMETER_MAXIMUM_SIZE = 512;

    // The provider has the general tables.
    explicit AnalyticsWrapper(std::shared_ptr<IGameDataProvider> gameDataProvider);
    // Once a run; later calls do nothing. What had to wait for it is sent now.
    void Initialize(const std::string& userId, const std::string& appsFlyerKey, const std::string& appId,
                    std::shared_ptr<IAnalyticsSuperParameterProvider> parameterProvider);
    bool WasInitialized() const;

    static void SendEvent(const std::string& eventName, AnalyticsPayload payload = {});
    static void SendEventWithSamplingRate(const std::string& eventName, AnalyticsPayload payload, float samplingRate);
    static void ForceSendEvent(const std::string& eventName);                               // past the allow-list
    static void ForceSendRawEvent(const std::string& eventName, AnalyticsPayload payload);  // past the sampling too, exactly as it is
    static void UploadPendingEvents();
    static float EventSamplingRate();  // the share of players whose events are sent; 0 before the game data is read
    static void ReloadEventDatabase();
    static engine::CallbackList<>& EventQueued();  // heard before each event leaves

    // How a call to the backend ended. Each kind reports its first success and its first failure of a run.
    static void SendOnlineResponse(OnlineCall onlineCall, bool isSuccess, std::string_view message);
    static void SendOnlineResponse(OnlineCall onlineCall, bool isSuccess, AnalyticsPayload payload);

    static void SendGameError(GameErrorCode gameErrorCode, std::string_view errorDetails);
    static void SendGameErrorWithSamplingRate(GameErrorCode gameErrorCode, std::string_view errorDetails, float samplingRate);

    // A purchase with money; the price is in whole units of the currency.
    static void SendTransactionEvent(const std::string& productId, double price, const std::string& currency, const std::string& receipt,
                                     const std::string& signature, const std::string& transactionId, StoreType storeType);
    static void SendAppsFlyerEvent(const std::string& eventName, const engine::OrderedMap<std::string, std::string>& payload = {});

    // Reports made before Initialize are kept, the first one of each file, until somebody sends and clears them.
    static void SendCorruptedSaveEvent(const std::string& fileId, const std::string& corruptedCase);
    static const engine::OrderedMap<std::string, std::string>& CorruptedSaveEvents();
    static void ClearRegisteredCorruptedSaveEvents();
};

}  // namespace Kelvane::Orvo
