/*
 * Fills the form from a corporation's record, limits what can be typed, and reads the result back
 * as a new record. ShowNew and ShowExisting both go through Show, which keeps the record in shown;
 * the number fields are later compared with it. WhyNotSend is the quick test for completeness, and
 * Check adds the tests that can empty a text. Whenever these leave the name empty, its lock is
 * lifted so that a new one can be typed.
 */
#include "game/Corporations/Views/CorpForm.h"

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Toggle.h"
#include "game/Backend/SocialPlatformsUtil.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/CorpLogoCreatorView.h"
#include "game/Corporations/Views/CorporationLogo.h"
#include "game/L10N/Localization.h"
#include "game/Social/IProfanityFinder.h"
#include "game/Social/ProfanityDialog.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpForm, inputFieldCorpName, inputFieldCorpDescription, nameLock, corporationLogo, logoButton, inputFieldPlayerLevel,
        inputFieldParkValue, inviteOnly, profanityDialog)
REFLECT_OPERATIONS(CorpForm, UI_OpenLogoCreator, UI_TouchName)

namespace {

// Measured after trimming: a name typed as two letters between spaces has length 2 and is too
// short.
constexpr size_t SHORTEST_NAME = 3;

const CorpDetailsData& Details() { return CorporationManager::Instance()->Rules().details; }
// Trimmed, so a text of nothing but spaces counts as empty, and spaces at the ends are not sent.
std::string TextOf(const engine::InputField* field) { return std::string(engine::Trim(field->GetText())); }

}  // namespace

// ---- What may be typed

char32_t CorpForm::FilterName(char32_t c) { return c == U' ' ? c : SocialPlatformsUtil::ValidateSocialDisplayName(c); }

char32_t CorpForm::FilterDescription(char32_t c) {
    static constexpr std::u32string_view PUNCTUATION =
        U"!\"#%&'()*,-./:;?@[\\]_{}¡§«¶·»¿‐‑‒–—―‘’‚“”„†‡•…‰‹›、。〈〉《》「」『』【】〜・！（），：；？";
    // What is not in the list goes on to the name's filter, so a description can hold whatever a
    // name can, and this punctuation besides.
    return PUNCTUATION.find(c) != PUNCTUATION.npos ? c : FilterName(c);
}

char32_t CorpForm::FilterNumber(char32_t c) { return c >= U'0' && c <= U'9' ? c : 0; }

void CorpForm::OnCreated() {
    inputFieldCorpName->SetCharacterLimit(Details().corpNameCharacterLimit);
    inputFieldCorpName->SetFilter(&FilterName);
    inputFieldCorpDescription->SetCharacterLimit(Details().corpDescriptionCharacterLimit);
    inputFieldCorpDescription->SetFilter(&FilterDescription);
    inputFieldPlayerLevel->SetCharacterLimit(3);
    inputFieldPlayerLevel->SetFilter(&FilterNumber);
    // On leaving the field, the number that GetData would send is written back, so the player sees
    // when it was raised or an empty field was filled again.
    inputFieldPlayerLevel->OnLeft().Add({this, [this] { inputFieldPlayerLevel->SetText(std::to_string(GetPlayerLevel())); }});
    // Ten digits reach 9999999999, which is more than 32 bits hold; that is why the park value is
    // read as int64_t.
    inputFieldParkValue->SetCharacterLimit(10);
    inputFieldParkValue->SetFilter(&FilterNumber);
    inputFieldParkValue->OnLeft().Add({this, [this] { inputFieldParkValue->SetText(std::to_string(GetParkValue())); }});
    // Only the two texts decide what WhyNotSend answers, so the numbers, the logo and the toggle
    // don't report changes here.
    for (engine::InputField* const field : {inputFieldCorpName, inputFieldCorpDescription})
        field->OnValueChanged().Add({this, [this](const std::string&) { onChanged(); }});
}

// ---- Showing

void CorpForm::ShowNew() {
    CorpData data;
    data.MinPlayerLevel = Details().playerLevel;
    data.MinParkValue = Details().corpMinParkValue;
    Show(data);
    // Needed when the same form showed an existing corporation before, as Show leaves the lock
    // alone.
    SetNameLocked(false);
}

bool CorpForm::ShowExisting(const CorpData& corpData) {
    Show(corpData);
    // The lock has to be set before the profanity test, which lifts it again if the name is
    // emptied. The other way round, the player would face an empty name that can't be typed.
    SetNameLocked(!corpData.CorpName.empty());
    return EmptyProfaneTexts();
}

void CorpForm::Show(const CorpData& corpData) {
    shown = corpData;
    // The minimum of the game is not applied here, only zero: a corporation that asks for less
    // than new ones may keep its number.
    shown.MinParkValue = std::max<int64_t>(corpData.MinParkValue, 0);
    inputFieldCorpName->SetText(shown.CorpName);
    inputFieldCorpDescription->SetText(shown.CorpDescription);
    corporationLogo->SetCorpLogo(shown);
    inputFieldPlayerLevel->SetText(std::to_string(shown.MinPlayerLevel));
    inputFieldParkValue->SetText(std::to_string(shown.MinParkValue));
    inviteOnly->SetIsOn(shown.IsInviteOnly);
}

void CorpForm::SetNameLocked(bool isLocked) {
    inputFieldCorpName->SetInteractable(!isLocked);
    SetShown(nameLock, isLocked);
}

// ---- What was filled in

template <class Number>
static Number GetNumber(const engine::InputField* field, Number before, Number least) {
    // With 5 before and a least of 10: typing 7 gives 10, typing 12 gives 12, and 5 stays 5. A
    // field that can't be read as a number, such as an empty one, gives 5 as well.
    const auto typed = engine::ParseNumber<Number>(field->GetText());
    return !typed || *typed == before ? before : std::max(*typed, least);  // an older corporation may ask for less than new ones
}
int32_t CorpForm::GetPlayerLevel() const { return GetNumber(inputFieldPlayerLevel, shown.MinPlayerLevel, Details().playerLevel); }
int64_t CorpForm::GetParkValue() const { return GetNumber(inputFieldParkValue, shown.MinParkValue, Details().corpMinParkValue); }

// Builds a fresh record instead of changing shown, so fields of CorpData that are not written here
// or by the logo don't carry over from the record that was shown.
CorpData CorpForm::GetData() const {
    CorpData data;
    data.CorpName = TextOf(inputFieldCorpName);
    data.CorpDescription = TextOf(inputFieldCorpDescription);
    corporationLogo->WriteTo(data);
    data.MinPlayerLevel = GetPlayerLevel();
    data.MinParkValue = GetParkValue();
    data.IsInviteOnly = inviteOnly->IsOn();
    return data;
}

MaybeRefused CorpForm::WhyNotSend() const {
    const bool isWhole = engine::Length(TextOf(inputFieldCorpName)) >= SHORTEST_NAME && !TextOf(inputFieldCorpDescription).empty();
    return isWhole ? MaybeRefused() : CorpRefusal::EmptySections;
}

MaybeRefused CorpForm::Check() {
    // The order matters: the later tests empty the texts that fail, so each returns at once with
    // its own reason. Calling Check again after that gives EmptySections until the player has
    // typed something new.
    if (const MaybeRefused why = WhyNotSend()) return why;
    if (EmptyUnreadableTexts()) return CorpRefusal::InvalidCharacter;
    if (EmptyProfaneTexts()) return CorpRefusal::Profanity;
    return {};
}

bool CorpForm::EmptyUnreadableTexts() {
    bool hasEmptied = false;
    for (engine::InputField* const field : {inputFieldCorpName, inputFieldCorpDescription}) {
        if (Localization::ValidateInput(field->GetText())) continue;
        field->SetText("");
        hasEmptied = true;
    }
    // Emptying may have hit a locked name, which must then be open for typing.
    if (inputFieldCorpName->GetText().empty()) SetNameLocked(false);
    return hasEmptied;
}

bool CorpForm::EmptyProfaneTexts() {
    std::vector<std::string> allWords;
    for (engine::InputField* const field : {inputFieldCorpName, inputFieldCorpDescription}) {
        std::vector<std::string> words;
        if (!IProfanityFinder::Instance()->ContainsProfanity(field->GetText(), words)) continue;
        field->SetText("");
        // The words of both fields are gathered, so that the player gets one popup and not one for
        // each field.
        allWords.insert(allWords.end(), words.begin(), words.end());
    }
    if (allWords.empty()) return false;
    if (inputFieldCorpName->GetText().empty()) SetNameLocked(false);
    if (profanityDialog) profanityDialog->DisplayRejectedTextPopup(allWords);
    return true;
}

// Hands over the form's own logo, into which the creator writes when the player saves.
void CorpForm::UI_OpenLogoCreator() { CorpLogoCreatorView::Show(*corporationLogo); }
void CorpForm::UI_TouchName() { CorpRefusals::Show(CorpRefusal::NoNameChange); }

}  // namespace Kelvane::Orvo
