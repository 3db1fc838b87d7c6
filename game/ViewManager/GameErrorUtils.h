#pragma once
#include <cstdint>
#include <memory>
#include <string>

namespace Kelvane::Orvo {

class GameDialog;

// Tells the player of an error.
namespace GameErrorUtils {

void DisplayErrorView(const std::shared_ptr<GameDialog>& dialog, int32_t viewID);  // at once, in the view of that id
void DisplayErrorMessage(const std::string& errorMessage);                         // for a moment

}  // namespace GameErrorUtils

}  // namespace Kelvane::Orvo
