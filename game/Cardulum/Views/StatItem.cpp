/*
 * Fills one row of a card's stats with name, picture, value, gain and colour. Initialize stores
 * the description, the optional modifier and both values first, and the Show methods then read
 * them from the fields. SetValue later changes just the current value and redraws what depends on
 * it, leaving name and colour alone. Rounding to whole numbers decides whether a gain is shown.
 */
#include "game/Cardulum/Views/StatItem.h"

#include <cstdlib>

#include "engine/core/Numbers.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/StatDescriptionData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Views/StatTooltip.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::StatItem, icon, nameLabel, valueLabel, infiniteValueIcon, backGround, upgradeGainLabel, upgradeGainBackGround,
        statTooltip, sparkles)

namespace Kelvane::Orvo {

void StatItem::OnCreated() {
    // Button and tooltip are both optional; a row that lacks either simply doesn't react to a
    // touch.
    auto* const button = Host().Get<engine::Button>();
    if (button && statTooltip) button->OnClick().Add({statTooltip, &StatTooltip::UI_StatTooltipPressed});
}

void StatItem::Initialize(std::shared_ptr<const StatDescriptionData> newDescription, float newValue, float newNextValue,
                          std::shared_ptr<const ModifierStat> newModifier) {
    // The description is needed even with a modifier, because the value texts and Stat() still
    // read it. The modifier must be stored before ShowName, which looks at it to choose the
    // tooltip's parameters.
    description = std::move(newDescription);
    modifier = std::move(newModifier);
    value = newValue;
    nextValue = newNextValue;
    SetShown(this, true);
    if (modifier)
        ShowName(modifier->name, engine::Assets::Load<engine::Picture>(modifier->sprite), modifier->description);
    else
        ShowName(description->name, description->parsedSprite, description->GetDescription());
    ShowValue();
    ShowGain(value, nextValue);
    ShowLook();
}

void StatItem::ShowName(const std::string& name, std::shared_ptr<engine::Picture> picture, const std::string& text) {
    SetText(nameLabel, Localized(name));
    SetShown(icon, picture != nullptr);
    if (icon && picture) icon->SetPicture(std::move(picture));
    if (statTooltip) statTooltip->SetString(name, text, modifier ? std::vector<std::string>() : description->parsedParameters);
}

void StatItem::ShowValue() {
    const ModificationTypeEnum type = modifier ? modifier->modificationType : ModificationTypeEnum::None;
    // A modifier on a time stat is formatted as minutes first and then wrapped in the modifier's
    // notation. Other combinations leave the formatting to the description.
    const std::string text =
        modifier && IsTimeRelatedStat()
            ? BaseCardData::GetStatModifierValueText(type, Localization::Instance()->StringFormatMinutes(value, true, true))
            : BaseCardData::GetStatValueText(value, modifier != nullptr, type, *description);
    const bool isInfinite = HasInfiniteDurability();
    SetText(valueLabel, text);
    SetShown(valueLabel, !text.empty() && !isInfinite);
    SetShown(infiniteValueIcon, isInfinite);
}
void StatItem::SetValue(float newValue) {
    // With a next value of 14, counting up from 10 to 12 shrinks the shown gain from +4 to +2, and
    // reaching 14 hides it.
    value = newValue;
    ShowValue();
    ShowGain(value, nextValue);
}

void StatItem::ShowGain(float from, float to) {
    // Both ends are rounded before they are subtracted, so the gain fits whole numbers: 2.4 to 2.6
    // shows +1, while 2.6 to 3.4 shows nothing.
    const int32_t gain = engine::RoundToInteger(to) - engine::RoundToInteger(from), size = std::abs(gain);
    // A target that rounds to 0 counts as no next value, so 5 to 0 shows no loss of 5.
    const bool gains = gain != 0 && engine::RoundToInteger(to) != 0;
    SetShown(upgradeGainBackGround, gains);
    SetShown(upgradeGainLabel, gains);
    if (!gains) return;
    const std::string text = IsTimeRelatedStat() ? Localization::Instance()->StringFormatMinutes(size, false, size % 60 == 0)
                                                 : BaseCardData::GetStatValueText(static_cast<float>(size), modifier != nullptr,
                                                                                  ModificationTypeEnum::None, *description);
    // The text is made from the absolute size, so the sign is set here. A cooldown going from 60
    // to 45 gets a minus before its 15 minutes.
    SetText(upgradeGainLabel, (gain < 1 ? "-" : "+") + text);
}

void StatItem::ShowLook() {
    const bool isVIPDurability = Stat() == StatEnum::Durability && Account::Instance() && Account::Instance()->IsVIP();
    SetShown(sparkles, isVIPDurability);
    // The VIP colour is tested first and so wins over the one for special stats and endless
    // durability. A colour the theme lacks becomes white.
    const char* const color = isVIPDurability ? "sun/60" : IsStatSpecial(Stat()) || HasInfiniteDurability() ? "sun/35" : "sand/60";
    if (backGround) backGround->SetColor(engine::Theme::Current().FindColor(color).value_or(engine::Color::WHITE));
}

StatEnum StatItem::Stat() const { return description ? description->stat : StatEnum::None; }
int32_t StatItem::GetStatPriority() const { return description ? description->displayOrder : 0; }
bool StatItem::HasUpgradeGain() const {
    // Same rounding and same zero rule as in ShowGain, so this answer agrees with what the row
    // displays for its stored values.
    const int32_t next = engine::RoundToInteger(nextValue);
    return next != 0 && next != engine::RoundToInteger(value);
}
bool StatItem::HasInfiniteDurability() const { return Stat() == StatEnum::Durability && value == INFINITE_VALUE; }
bool StatItem::IsTimeRelatedStat() const {
    return Stat() == StatEnum::Durability || Stat() == StatEnum::Duration || Stat() == StatEnum::Cooldown;
}

bool StatItem::IsStatSpecial(StatEnum stat) {
    // In this class the list only affects the row's background. A stat that isn't named here
    // counts as ordinary.
    switch (stat) {
        case StatEnum::IsCollector:
        case StatEnum::CorpCoinGeneration:
        case StatEnum::DoubleHeartBonus:
        case StatEnum::ExcitementBonus:
        case StatEnum::FoodBonus:
        case StatEnum::HeartGeneration:
        case StatEnum::NauseaReduction:
        case StatEnum::RevenueBonus:
        case StatEnum::TrophyDecorationBonus:
        case StatEnum::FoodCombo:
            return true;
        default:
            return false;
    }
}

}  // namespace Kelvane::Orvo
