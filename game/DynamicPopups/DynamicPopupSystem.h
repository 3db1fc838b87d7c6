#pragma once
#include <cstdint>
#include <deque>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Data.h"
#include "engine/core/DateTime.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/DynamicPopups/PopupDisplayData.h"
#include "game/GameDatabase/TableRows.h"
#include "game/SaveManager/LateSave.h"
#include "game/ViewManager/ModalPanelsManagerTypes.h"
#include "game/ViewManager/ScreenTurns.h"

namespace Kelvane::Orvo {

class IGameDataProvider;
struct DynamicPopupSaveData;

// Shows the pop-ups that designers make without code: rows say what each shows, which event brings it, on which conditions and how often.
// Others ask for one by its name. They come one after the other, through the common queue of pop-ups.
class DynamicPopupSystem final : public engine::Object, public IEventObserver, public Manager<DynamicPopupSystem, Lifetime::Park> {
public:
    struct Request {
        std::string popupName;
        engine::Callback<> onAccepted;  // its button was pressed. Closing it otherwise tells nobody
        engine::Data parameter;         // for views that show something of their own
        Turn turn = Turn::PopUp;        // Turn::Pack: before the packs that it tells of
        bool operator==(const Request&) const = default;
    };

    void Load(IGameDataProvider& tables);
    void Dispose();
    // The events that the rows name, and the end of screens that pop-ups wait for.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;
    bool ShowFor(const Event& gameEvent);  // all that are due; of those for entering a park the first

    // ---- Asking for one. False for a name without rows.
    bool RequestDynamicPopup(Request request);  // comes when it is its turn, whatever its conditions, and is counted
    // At once and uncounted: for whoever has the player choose it. Without a priority it has that of its view.
    bool ShowDynamicPopup(const Request& request, ModalPanelPriorityEnum priority = ModalPanelPriorityEnum::None);

    const DynamicPopupInfo* GetPopupInfo(const std::string& popupName) const;             // or none
    const std::vector<DynamicPopupData>& DynamicPopupDataList() const { return popups; }  // by priority
    int32_t GetTotalTimesSeen(const std::string& popupName) const;
    static bool IsDynamicPopupViewActive();
    static void ReportAnswer(const std::string& popupName, bool wasAccepted);  // to those who made it

private:
    friend DynamicPopupSaveData;
    struct Seen {
        int32_t timesSeenCount = 0, totalTimesSeenCount = 0;
        std::optional<engine::DateTime> lastTimeSeen;  // when the current period began
    };
    bool IsAllowed(const DynamicPopupData& popup);  // place, device, conditions, and not too often
    bool IsTired(const DynamicPopupData& popup);
    void ShowNext();
    void WriteRecord();

    std::vector<DynamicPopupData> popups;
    TableRows<DynamicPopupData> inTableOrder;  // in which events look for them
    TableRows<DynamicPopupInfo> infos;
    std::map<std::string, Seen> seen;
    std::deque<Request> queue;
    LateSave save{{this, &DynamicPopupSystem::WriteRecord}};
};

}  // namespace Kelvane::Orvo
