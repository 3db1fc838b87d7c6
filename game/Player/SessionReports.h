#pragma once

namespace Kelvane::Orvo {

// Tells the backend and the analytics how a session goes.
class SessionReports {
public:
    static void SendGameVersionEvent();
    static void SendParkEnteredAnalytics();
};

}  // namespace Kelvane::Orvo
