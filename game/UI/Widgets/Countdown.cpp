/*
 * Each frame this turns the time left until a stored moment into text on a label, and calls its
 * listeners when nothing is left. CountTo stores the moment; ShowText drops it and puts fixed
 * words on the label. While no moment is stored, the update returns at once.
 */
#include "game/UI/Widgets/Countdown.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(Countdown, text, warningHours)

void Countdown::CountTo(engine::DateTime moment) {
    end = moment;
    // No real countdown shows this value, so the next update writes the text even when the new
    // moment leaves as many seconds as the old one.
    shown = engine::TimeSpan::MAX_VALUE;
}

void Countdown::ShowText(std::string_view instead) {
    end.reset();
    engine::Label* const label = text ? text : Host().Get<engine::Label>();
    SetText(label, instead);
    if (label && calmColor) label->SetColor(*calmColor);
}

void Countdown::OnUpdate() {
    if (!end) return;
    // Rounded up, so 0.2 seconds left still shows as 1 and zero appears only once the moment is
    // reached. A moment already past counts as 0.
    const double secondsLeft = std::max(0.0, std::ceil((*end - TimeManager::Instance().GetDateTime()).TotalSeconds()));
    if (const auto left = engine::TimeSpan::FromSeconds(secondsLeft); left != shown) {
        shown = left;
        engine::Label* const label = text ? text : Host().Get<engine::Label>();
        SetText(label, Localization::Instance()->StringFormatTimer(left));
        if (label && warningHours > 0) {
            // Read once, before the first change of colour, so that the rose can't be kept as the
            // calm one.
            if (!calmColor) calmColor = label->GetColor();
            const auto red = engine::Theme::Current().FindColor("rose");
            label->SetColor(left.TotalHours() <= warningHours && red ? *red : *calmColor);
        }
    }
    if (secondsLeft > 0) return;
    end.reset();  // before anyone hears it: they may count to the next one
    onOver();
}

}  // namespace Kelvane::Orvo
