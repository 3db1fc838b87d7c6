#include "game/Corporations/Views/CorpView.h"

namespace Kelvane::Orvo {

REFLECT(CorpView)
REFLECT_BASE(CorpView, QuestionView)

}  // namespace Kelvane::Orvo
