/*
 * Splits one profile type into the age and the ride preference of a guest.
 */
#include "game/AI/PeepProfile.h"

namespace Kelvane::Orvo {

// Each case writes what differs from the member defaults, Kid and Low: TeenHigh sets both,
// KidMedium the preference alone. None and KidLow write nothing, so both end as Kid with Low and
// differ only in profileType.
PeepCategory::PeepCategory(PeepAgeProfileTypeEnum profileType) : profileType(profileType) {
    switch (profileType) {
        case PeepAgeProfileTypeEnum::KidMedium:
            ridePreference = RidePreferenceEnum::Medium;
            break;
        case PeepAgeProfileTypeEnum::TeenHigh:
            age = PeepAge::Teen, ridePreference = RidePreferenceEnum::High;
            break;
        case PeepAgeProfileTypeEnum::TeenVeryHigh:
            age = PeepAge::Teen, ridePreference = RidePreferenceEnum::VeryHigh;
            break;
        case PeepAgeProfileTypeEnum::AdultMedium:
            age = PeepAge::Adult, ridePreference = RidePreferenceEnum::Medium;
            break;
        case PeepAgeProfileTypeEnum::AdultHigh:
            age = PeepAge::Adult, ridePreference = RidePreferenceEnum::High;
            break;
        case PeepAgeProfileTypeEnum::None:
        case PeepAgeProfileTypeEnum::KidLow:
            break;
    }
}

}  // namespace Kelvane::Orvo
