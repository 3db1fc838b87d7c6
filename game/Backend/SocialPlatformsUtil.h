#pragma once
#include <string>
#include <string_view>

namespace services {
struct PlayFabError;
}

namespace Kelvane::Orvo {

// Small helps of the account layer.
class SocialPlatformsUtil {
public:
    // The character when a player's name may hold it, else 0: letters and digits of any script, spaces, "-" and "_".
    static char32_t ValidateSocialDisplayName(char32_t c);
    // What the player is told of an error of the backend, whatever it is.
    static std::string GetPlayfabErrorMessage(const services::PlayFabError& error);
};

}  // namespace Kelvane::Orvo
