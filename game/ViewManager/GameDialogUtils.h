#pragma once
#include <memory>
#include <string_view>

namespace Kelvane::Orvo {

class GameDialog;

namespace GameDialogUtils {
// Makes a dialog from its description as a service outside sends it. False, with an error line, for a text that is none.
bool TryGetDialogFromJson(std::string_view json, std::shared_ptr<GameDialog>& dialog);
}  // namespace GameDialogUtils

}  // namespace Kelvane::Orvo
