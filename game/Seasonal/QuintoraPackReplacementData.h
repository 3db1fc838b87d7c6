#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// The weeks of the licensed event line.
enum class QuintoraWeekEnum : int32_t { None, QuintoraWeek1, QuintoraWeek2, QuintoraWeek3, QuintoraWeek4 };

// A pack that the event line replaces, on some days of a week. The operators' tables bring these rows.
struct QuintoraPackReplacementData {
    REFLECTED;
    std::string pack;
    QuintoraWeekEnum week{};
    std::string activeDaysString;      // "1,2,5"
    std::vector<uint32_t> activeDays;  // those of them that can be read

    void AfterRead();
};

}  // namespace Kelvane::Orvo
