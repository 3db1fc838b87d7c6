/*
 * Shows what a guest thinks as an icon that follows it on the screen, and opens into text at a
 * tap. ConfigureThoughtBubble has to come first: it sets the guest that OnLateUpdate follows and
 * starts the timer. A tap stops that timer, swaps the icon for the text and draws the hearts,
 * which go to the wallet at once while their effect waits for OnDestroyed. The timeout, a guest
 * that can no longer think, a tap on the text and DismissThoughtBubbleText all destroy the host,
 * so the clean-up sits in OnDestroyed alone.
 */
#include "game/AI/PeepThoughtBubbleComponent.h"

#include <array>

#include "engine/core/Clock.h"
#include "engine/input/Input.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/UiEvents.h"
#include "game/AI/GuestPeepComponent.h"
#include "game/AI/PeepThoughtData.h"
#include "game/AI/PeepsThoughtsDisplayManager.h"
#include "game/Achievements/AchievementManagerTypes.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Gfx/QualitySettings.h"
#include "game/HUD/MainHUDInfoBubblesView.h"
#include "game/HUD/Markers/BubbleRoom.h"
#include "game/HUD/Markers/ParkEntityIconMarker.h"
#include "game/HUD/Markers/ParkExpansionIconMarkerManager.h"
#include "game/HUD/PeepView.h"
#include "game/L10N/Localization.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Seasonal/SeasonalLook.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Seasonal/SeasonalMiniGameManager.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(PeepThoughtBubbleComponent, thoughtBubbleIcon, iconImg, thoughtBubbleText, messageTxt, appreciationHeartImg,
        appreciationHeartDoubleImg, point, parkExpertIconBubble, parkExpertTextBubble)
REFLECT_OPERATIONS(PeepThoughtBubbleComponent, OnIconTapped, OnTextTapped)

namespace {

constexpr float THOUGHT_BUBBLE_DEFAULT_CAMERA_OFFSET = 400;  // pixels that it may be off the screen
// Half the gap between two hearts: around x = 10 they appear at 7.5 and 12.5.
constexpr engine::Vector3 DOUBLE_HEART_OFFSET{2.5f, 0, 0};

// The season's entertainer gives one in a login.
struct SeasonalHeart final : engine::Object, ManagerOnDemand<SeasonalHeart, Lifetime::Login> {
    bool isGiven = false;
};

// By the kind of thought.
std::string GetIconPath(const PeepThoughtEventArgs& thought) {
    // The order must be that of ThoughtType, because the number of the type is the index.
    static constexpr std::array ICONS{"PeepMoods/Peep_Mood_2_Neutral",  // it leaves
                                      "PeepMoods/Peep_Mood_0_PissedOff",
                                      "PeepMoods/Peep_Mood_0_PissedOff",
                                      "PeepMoods/Peep_Mood_0_PissedOff",
                                      "PeepMoods/Peep_Mood_5_Euphoric",
                                      "PeepMoods/Peep_Mood_4_VeryHappy",
                                      "PeepMoods/Peep_Mood_3_SlightlyHappy",
                                      "PeepMoods/Peep_Mood_2_Neutral",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Balloon",  // it lacks something
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Toilet",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Food",
                                      "PeepMoods/Peep_Mood_2_Neutral",  // its mood
                                      "PeepMoods/Peep_Mood_5_Euphoric",
                                      "PeepMoods/Peep_Mood_4_VeryHappy",
                                      "PeepMoods/Peep_Mood_3_SlightlyHappy",
                                      "PeepMoods/Peep_Mood_2_Neutral",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Full",  // a building
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Access",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Broken",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Price",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Positive_Price",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Positive_Decoration",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Positive_Balloon",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Positive_Food",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Positive_Price",  // the entrance
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Price",
                                      "Billboards/Peep_ThoughtBubbles/Icon_QuestionMark",  // services, little and much
                                      "Billboards/Peep_ThoughtBubbles/Icon_exclamation_blue",
                                      "Billboards/Peep_ThoughtBubbles/Icon_cog_red",
                                      "Billboards/Peep_ThoughtBubbles/Icon_cog_blue",
                                      "Billboards/Peep_ThoughtBubbles/trash_red",
                                      "Billboards/Peep_ThoughtBubbles/trash_blue",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Dirty_Red",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Entertainer",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Positive_EntertainerCoverage",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Positive_Entertainer",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Food",  // what the park has too little of
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Balloon",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Toilet",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Food",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Balloon",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_FastFood",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_Sweets",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_HealthyFood",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_ItalianFood",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_AsianFood",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Negative_MexicanFood",
                                      "Billboards/Peep_ThoughtBubbles/Icon_Positive_Train",  // it has come by train
                                      "Billboards/Peep_ThoughtBubbles/Icon_Positive_Entertainer"};
    // Catches an entry that is added or lost, but not two that are swapped. Types from ParkExpert
    // on have no entry and take the icon at 0.
    static_assert(ICONS.size() == static_cast<size_t>(ThoughtType::ParkExpert));
    // The season's icon goes first; an empty one falls back to the table.
    if (thought.type == ThoughtType::EntertainerMiniGame)
        if (std::string icon = SeasonalMiniGameManager::GetPeepThoughtIcon(); !icon.empty()) return icon;
    const auto kind = static_cast<size_t>(thought.type);
    return ICONS[kind < ICONS.size() ? kind : 0];
}

// What love-bird shops add to the chance of a second heart, from 0 on.
float GetDoubleHeartBonus() {
    // Bonuses add up without a cap: two connected shops with 10 and 15 give 0.1 + 0.15 = 0.25. A
    // shop that is cut off from the entrance adds nothing, and without a park the result is 0.
    float bonus = 0;
    if (const Park* const park = Park::Instance())
        for (const auto& shop : park->GetFilteredEntities(&ParkEntityIdentityHelper::IsLoveBirdShop))
            if (shop->ConnectedToEntrance()) bonus += static_cast<float>(shop->GetStatValue(StatEnum::DoubleHeartBonus)) / 100;
    return bonus;
}

}  // namespace

void PeepThoughtBubbleComponent::ConfigureThoughtBubble(ThinkingPeep& peep, const PeepThoughtEventArgs& newThought) {
    // Copied before GetIconPath reads it, and kept because GetText and DropHearts need it at the
    // tap.
    thought = newThought;
    thinkingPeep = &peep;
    // The flag holds as long as the bubble does; OnDestroyed takes it back.
    peep.SetIsThinking(true);
    // A thought about a card shows the card's image and does not fall back to the icon of its
    // kind. When the chosen picture is missing, iconImg keeps the one it had.
    if (auto picture = newThought.cardThoughtAbout ? newThought.cardThoughtAbout->GetImage()
                                                   : engine::Assets::Load<engine::Picture>(GetIconPath(thought));
        iconImg && picture)
        iconImg->SetPicture(std::move(picture));
    if (thought.type == ThoughtType::ParkExpert) DressForParkExpert();
    SetShown(thoughtBubbleText, false);
    SetShown(thoughtBubbleIcon, true);
    Host().SetAsFirstSibling();  // behind those that came before
    // Forced, or the bubble of a guest off the screen would stay wherever its template put it.
    UpdatePosition(true);
    // The handle is kept so that a tap or OnDestroyed can stop the countdown.
    timer = engine::StartTask(CloseAfterTimeout());
}

// The background of the text and the pointer get the same colour, so that they look like one
// shape. Parts that are not set are skipped.
void PeepThoughtBubbleComponent::DressForParkExpert() {
    auto* const cloud = thoughtBubbleIcon ? thoughtBubbleIcon->Host().Get<engine::Image>() : nullptr;
    if (cloud && parkExpertIconBubble) cloud->SetPicture(parkExpertIconBubble);
    for (engine::Image* const part : {thoughtBubbleText ? thoughtBubbleText->Host().Get<engine::Image>() : nullptr, point})
        if (part) part->SetColor(parkExpertTextBubble);
}

engine::Task<> PeepThoughtBubbleComponent::CloseAfterTimeout() {
    // What follows the wait is reached only if neither an opened text nor OnDestroyed has stopped
    // the timer.
    co_await engine::Seconds(static_cast<float>(SimulationParameters::Row<PBParameters>()->stayOnScreenTime));
    Host().Destroy();
}

// ---- It follows its guest

void PeepThoughtBubbleComponent::OnLateUpdate() {
    const ThinkingPeep* const peep = thinkingPeep.Get();
    // Tested in every frame, also in those that skip the move, because UpdatePosition uses
    // thinkingPeep without a check.
    if (!peep || !peep->CanThink()) return Host().Destroy();
    const QualitySettings* const quality = QualitySettings::Instance();
    // With 2 frames to skip, the bubble moves when the frame count divides by 3, as at 300 and
    // 303. Without settings the divisor is 1 and it moves in each frame.
    if (engine::Clock::FrameCount() % (1 + (quality ? quality->GetFramesToSkip() : 0)) == 0) UpdatePosition(false);
}

void PeepThoughtBubbleComponent::UpdatePosition(bool force) {
    constexpr float OFF = THOUGHT_BUBBLE_DEFAULT_CAMERA_OFFSET;
    engine::Vector3 onScreen;
    const bool isOnScreen = CameraUtils::Is2DObjectOnCamera(thinkingPeep->GetThoughtPosition(),
                                                            {.left = OFF / 2, .right = OFF, .bottom = OFF, .top = OFF}, onScreen);
    // wasOnScreen allows one more move after the guest has left the margins, so the bubble ends up
    // outside instead of sticking at its last place inside. After that it rests until the guest is
    // back. The left margin is 200 pixels, the others are 400.
    if (isOnScreen || wasOnScreen || force) Host().SetPosition({onScreen.x, onScreen.y, 0});
    wasOnScreen = isOnScreen;
}

// ---- The player reads it

// Guests and their thoughts move on; a sign stays where the finger wants it.
static ParkEntityIconMarker* FindSignBelowFinger() {
    // All hits under a touch are tried, so a bubble drawn over a sign does not hide it. The first
    // sign found wins.
    for (const engine::Touch& touch : engine::Input::Touches())
        for (const engine::SceneObject* const hit : engine::UiEvents::RayCast(touch.position))
            if (auto* const sign = hit->GetAbove<ParkEntityIconMarker>()) return sign;
    return nullptr;
}

void PeepThoughtBubbleComponent::OnIconTapped() {
    // A sign takes the whole tap: the bubble stays closed, and the Tap event at the end is not
    // sent from here.
    if (ParkEntityIconMarker* const sign = FindSignBelowFinger()) return sign->UI_IconMarkerButtonPressed();
    ParkExpansionIconMarkerManager::CloseCurrentlyOpenedIconMarker();
    // When there is no text, the bubble stays an icon with its timer running, and the tap still
    // counts for the objective.
    if (const auto text = PeepsThoughtsDisplayManager::Instance()->OpenText(*this)) {
        timer.Stop();  // it stays until it is dismissed
        SetText(messageTxt, GetText(*text));
        if (messageTxt) messageTxt->SetColor(PeepsThoughtsDisplayManager::GetThoughtTextColor(*text));
        SetShown(thoughtBubbleIcon, false);
        SetShown(thoughtBubbleText, true);
        Host().SetAsLastSibling();
        // The sheet is about a guest, so a thinker of another kind closes the one that may still
        // be open from an earlier bubble.
        if (auto* const guest = dynamic_cast<GuestPeepComponent*>(thinkingPeep.Get())) {
            ViewManager::Instance().UpdateView(View::MainHUDInfoBubblesView, MainHUDInfoBubblesView::UpdateCommand::CloseBubble);
            PeepView::Open(*guest);
            // Asked for after Open, and tested all the same: without a sheet MakeRoomForBubble is
            // given null.
            const auto* const sheet = ViewManager::Instance().GetActiveView<PeepView>(View::PeepView);
            engine::StartTask(MakeRoomForBubble(&thoughtBubbleText->Host(), sheet ? &sheet->Host() : nullptr));
        } else {
            PeepView::CloseView();
        }
        DropHearts(*text);  // they are in the wallet now, and fly when the text closes
        const AchievementGoalEnum goal =
            text->isPositive ? AchievementGoalEnum::PopPositiveBubbles : AchievementGoalEnum::PopNegativeBubbles;
        EventSystem::Dispatch<AchievementEvents::AchievementGoal>(AchievementGoalData{goal, 1});
    }
    EventSystem::Dispatch<ObjectiveEnum::Tap>();
}

std::string PeepThoughtBubbleComponent::GetText(const PeepThoughtString& text) const {
    const Localization* const texts = Localization::Instance();
    // Without Localization the raw key is shown. After that the first case that applies wins: the
    // friend's name, the player's name, the season, and last the building.
    if (!texts) return text.stringID;
    if (text.useFriend) return texts->GetFormatted(text.stringID, PeepsThoughtsDisplayManager::GetFriendNameToDisplay());
    if (text.useFacebook) return texts->GetFormatted(text.stringID, SocialPlatformsManager::Instance()->GetPlayerName());
    if (thought.type == ThoughtType::EntertainerMiniGame && SeasonalManager::HasInstance())
        return SeasonalLook::Of(SeasonalManager::Instance()->CurrentSeason()).Format(text.stringID);
    const ParkEntity* const entity = thought.parkEntityThoughtAbout.Get();
    return entity ? texts->GetFormatted(text.stringID, entity->GetParkEntityName()) : texts->GetLocalizedString(text.stringID);
}

void PeepThoughtBubbleComponent::DropHearts(const PeepThoughtString& text) {
    hearts = 0;
    const bool isMiniGame = thought.type == ThoughtType::EntertainerMiniGame;
    // One roll decides both questions. With a heartDropRate of 0.3 and a chance of 0.15 for two, a
    // roll of 12 gives two hearts, 20 gives one and 40 none. The second chance is thus measured
    // against all rolls, not just against those that won a heart.
    const float roll = static_cast<float>(RandomNumberGenerator::Range(0, 100));
    if (text.isPositive && Account::GetPlayerLevel() >= MarketingCampaignsManager::GetLevelToUnlockHeartCurrency() &&
        text.heartDropRate * 100 > roll && !(isMiniGame && SeasonalHeart::Instance().isGiven)) {
        const float doubleHeartDrop = SimulationParameters::GetPeepTrainBoostValue()->doubleHeartDrop + GetDoubleHeartBonus();
        // A mini-game thought gives one heart at most, and isGiven then shuts it off for as long
        // as this SeasonalHeart lives.
        hearts = !isMiniGame && doubleHeartDrop * 100 > roll ? 2 : 1;
        if (isMiniGame) SeasonalHeart::Instance().isGiven = true;
        if (Wallet* const wallet = Wallet::Instance()) wallet->AddCurrencyOfType(CurrencyTypeEnum::Heart, static_cast<uint64_t>(hearts));
        SoundManager::Play(&SoundBank::HeartCollect);
    } else if (SoundManager* const sounds = SoundManager::Instance()) {
        sounds->PlaySoundFX(text.isPositive ? sounds->SoundBank().HappyPeep : sounds->SoundBank().UnhappyPeep);
    }
    // Two hearts show both pictures, one heart shows the first alone, and none hides both.
    SetShown(appreciationHeartImg, hearts > 0);
    SetShown(appreciationHeartDoubleImg, hearts > 1);
}

// ---- It closes

void PeepThoughtBubbleComponent::OnTextTapped() { Host().Destroy(); }

void PeepThoughtBubbleComponent::DismissThoughtBubbleText() {
    // Acts on the bubble whose text is open, which need not be this one. Nothing happens without a
    // manager or an open text.
    const auto thoughts = PeepsThoughtsDisplayManager::Instance();
    if (PeepThoughtBubbleComponent* const open = thoughts ? thoughts->CurrentThoughtText() : nullptr) open->Host().Destroy();
}

void PeepThoughtBubbleComponent::OnDestroyed() {
    // Stopped first, so that CloseAfterTimeout does not wake up for a bubble that is gone.
    timer.Stop();
    ThinkingPeep* const peep = thinkingPeep.Get();
    // Done before the early return, so that the flag is cleared even when the park is being torn
    // down.
    if (peep) peep->SetIsThinking(false);
    const auto thoughts = PeepsThoughtsDisplayManager::Instance();
    const World* const world = World::Instance();
    if (!thoughts || !world) return;  // the whole park goes
    // A guest who is already gone has no position to give, so the hearts rise at the entrance
    // instead.
    if (hearts > 0) PlayHearts(peep ? peep->GetThoughtPosition() : world->EntranceBlock()->GetEntrancePosition(), hearts > 1);
    // An icon that times out must not close the sheet that another bubble's text has opened.
    if (thoughts->CurrentThoughtText() == this) PeepView::CloseView();
}

// They go by themselves.
void PeepThoughtBubbleComponent::PlayHearts(engine::Vector3 position, bool isDouble) {
    const auto effect = engine::Assets::Load<engine::Template>("Effects/AppreciationHeartsFX");
    // A missing effect costs the show alone; the wallet was credited in DropHearts.
    if (!effect) return;
    effect->Instantiate(isDouble ? position - DOUBLE_HEART_OFFSET : position);
    if (isDouble) effect->Instantiate(position + DOUBLE_HEART_OFFSET);
}

}  // namespace Kelvane::Orvo
