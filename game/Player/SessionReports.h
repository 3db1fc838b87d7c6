#pragma once

namespace Kelvane::Orvo {

// Tells the backend and the analytics how a session goes.
class SessionReports {
public:
    static void SendGameVersionEvent();
    static void SendParkEnteredAnalytics();
    static const char* GetVIPStatus();  // "VIP", "Previous VIP" or "Not VIP"
};

}  // namespace Kelvane::Orvo
