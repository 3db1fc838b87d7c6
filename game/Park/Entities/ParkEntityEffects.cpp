/*
 * Shows an entity's particle effects and plays their sounds at the tagged children of its scene
 * object. While a park opens, the templates are requested in the background and a start-up task
 * waits for them; later moments load the same paths again by name. Collect, placing and removal
 * effects are loose copies in the world, while smoke and upgrade effects become children of a mark
 * and are remembered in a member. An upgrade is first queued at UpgradeFXManager, and
 * StartingUpgradeVFX runs when its turn comes and reports the end through a callback.
 */
#include "game/Park/Entities/ParkEntityEffects.h"

#include <algorithm>
#include <array>

#include "engine/core/PerRun.h"
#include "engine/models/BuiltModel.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/DestroyAfter.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Gfx/BrokenFXManager.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Park/UpgradeFXManager.h"
#include "game/Player/WalletTypes.h"
#include "game/Sound/SoundManager.h"

REFLECT(Kelvane::Orvo::ParkEntityEffects)

namespace Kelvane::Orvo {
namespace {

constexpr float DURATION = 5, UPGRADE_DURATION = 4.5f, HEARD_WITHIN = 75, UPGRADE_HEARD_WITHIN = 100;
// These are file names below Effects/. Some also serve as tags of marked places, but the two uses
// are separate: a template can be played at a mark with another name. An effect played below and
// not listed here would first be asked for at the moment it is shown.
constexpr std::array EFFECTS{"BrokenVFX",      "SoftCollectVFX",  "HardCollectVFX",  "HeartCollectVFX", "FameCollectVFX",
                             "CardUpgradeVFX", "EntityPlacedVFX", "EntityRemoveVFX", "CloseTrackVFX",   "VFX_CorpCoins"};

std::string PathOf(const std::string& effect) { return "Effects/" + effect; }
std::vector<std::shared_ptr<engine::AssetRequest>>& Requests() {
    static engine::PerRun<std::vector<std::shared_ptr<engine::AssetRequest>>> requests;
    return *requests;
}

// A marked place is not searched itself.
void CollectMarks(const engine::SceneObject& object, const std::string& mark, std::vector<engine::SceneObject*>& found) {
    // Depth first, in the order of the children, so the first entry found is the one that Attach
    // uses. The starting object's own tag is not compared.
    for (engine::SceneObject* const child : object.Children())
        child->Tag() == mark ? found.push_back(child) : CollectMarks(*child, mark, found);
}
std::vector<engine::SceneObject*> FindMarks(const engine::SceneObject& object, const std::string& mark) {
    std::vector<engine::SceneObject*> found;
    CollectMarks(object, mark, found);
    return found;
}

// It outlives the model, and goes by itself.
void Burst(const engine::SceneObject& object, const std::string& mark, const std::string& effect) {
    const auto original = engine::Assets::Load<engine::Template>(PathOf(effect));
    if (!original) return;
    for (const engine::SceneObject* const place : FindMarks(object, mark)) original->Instantiate(place->Position());
}

// As large as the ground that the model takes; the effects are made for three tiles.
void BurstFromTiles(const engine::SceneObject& object, const std::string& effect) {
    constexpr float MADE_FOR = 3;
    const auto original = engine::Assets::Load<engine::Template>(PathOf(effect));
    // The model counts even when it is inactive. Without one, tiles stays 0 below and the effect
    // keeps the size it was made with.
    const auto* const built = object.GetBelow<engine::BuiltModel>(engine::Inactive::Include);
    if (!original) return;
    for (const engine::SceneObject* const place : FindMarks(object, "EntityPlacedVFX")) {
        engine::SceneObject& copy = original->Instantiate(place->Position());
        copy.SetRotation(place->Rotation());
        const engine::Vector3 tiles = built ? built->GetModel()->Tiles() : engine::Vector3(0);
        // The y of Tiles() is the depth on the ground, hence it widens z. A model of 6 by 3 tiles
        // gives {2, 1, 1}: twice as wide, equally high and deep.
        if (tiles.x > 0) copy.Get<engine::ParticleSystem>()->Widen({tiles.x / MADE_FOR, 1, tiles.y / MADE_FOR});
        engine::DestroyAfter(copy, DURATION);
    }
}

// Null when the model has no such mark or the template is missing. The template is not loaded
// without a mark. The copy is a child of the first mark, so it moves and goes with the model.
engine::SceneObject* Attach(const engine::SceneObject& object, const std::string& mark, const std::string& effect) {
    const auto places = FindMarks(object, mark);
    const auto original = places.empty() ? nullptr : engine::Assets::Load<engine::Template>(PathOf(effect));
    if (!original) return nullptr;
    engine::SceneObject& copy = original->Instantiate(places.front());
    copy.SetLocalPosition({0, 0, 0});
    return &copy;
}

void PlayByPark(SoundManager::Clip SoundBank::*clip, SoundManager::Clip SoundBank::*inWaterPark) {
    SoundManager::Play(SystemManager::IsPlayingWaterPark() ? inWaterPark : clip);
}

}  // namespace

// ---- They are read while the park opens, which waits for them

void ParkEntityEffects::PreloadVisualEffects() {
    // Requests of an earlier opening are dropped, so that AllVFXLoaded judges this one alone.
    Requests().clear();
    for (const char* const effect : EFFECTS) Requests().push_back(engine::Assets::LoadInBackground<engine::Template>(PathOf(effect)));
}
bool ParkEntityEffects::AllVFXLoaded() {
    // True for an empty list as well, so the wait means something only after PreloadVisualEffects
    // has filled it.
    return std::ranges::all_of(Requests(), [](const auto& request) { return request->IsDone(); });
}
// The constant exists for its initialiser, which registers the step when the program's statics are
// set up.
static const bool preloaded =
    ParkStartUp::Add(ParkStage::Systems, 80, Parks::All, [](ParkManager&) { ParkEntityEffects::PreloadVisualEffects(); });
static engine::Task<> WaitForEffects(ParkManager&) { co_await engine::Until(&ParkEntityEffects::AllVFXLoaded); }
static const bool awaited = ParkStartUp::AddTask(ParkStage::SceneLoaded, 80, Parks::All, "the effects of entities", &WaitForEffects);

// ---- Moments

void ParkEntityEffects::PlayPlacedSoundAndVFX() {
    PlayByPark(&SoundBank::Drop, &SoundBank::WaterParkDrop);
    BurstFromTiles(Host(), "EntityPlacedVFX");
}
void ParkEntityEffects::PlayRemovedSoundAndVFX() {
    PlayByPark(&SoundBank::Delete, &SoundBank::WaterParkDelete);
    BurstFromTiles(Host(), "EntityRemoveVFX");
}
void ParkEntityEffects::PlayTrackCloseVFX(const engine::Vector3& joint) {
    if (const auto stars = engine::Assets::Load<engine::Template>(PathOf("CloseTrackVFX")))
        stars->Instantiate(joint);  // they go by themselves
}

void ParkEntityEffects::PlayCollectVFX(CurrencyTypeEnum currency) {
    struct Collect {
        const char* effect;
        SoundManager::Clip SoundBank::*sound;
    };
    // A currency not named here falls through to the soft effect with the sound of coins.
    const Collect how = currency == CurrencyTypeEnum::Ticket     ? Collect{"HardCollectVFX", &SoundBank::TicketCollect}
                        : currency == CurrencyTypeEnum::Heart    ? Collect{"HeartCollectVFX", &SoundBank::HeartCollect}
                        : currency == CurrencyTypeEnum::Fame     ? Collect{"FameCollectVFX", &SoundBank::FameCollect}
                        : currency == CurrencyTypeEnum::CorpCoin ? Collect{"VFX_CorpCoins", &SoundBank::CoinsCollect}
                                                                 : Collect{"SoftCollectVFX", &SoundBank::CoinsCollect};
    SoundManager::Play(how.sound);
    // The mark is the same for each currency and only the template differs: hearts show
    // HeartCollectVFX at the places tagged SoftCollectVFX.
    Burst(Host(), "SoftCollectVFX", how.effect);
}

// ---- A broken ride smokes, in turns with others

void ParkEntityEffects::SetBrokenVFX(bool broken) {
    SoundManager* const sound = SoundManager::Instance();
    // Repeated calls for a ride that already smokes leave both smoke and sound running.
    if (broken && brokenVFXInstance) return;
    // Needed for a broken ride too: a model without a mark has no smoke to stop at the test above,
    // so a second call comes here and must end the first loop before it starts another.
    if (sound) sound->StopLoopingSound3D(std::exchange(brokenSoundId, 0));
    if (!broken) {
        if (!brokenVFXInstance) return;
        for (auto* const smoke : brokenVFXInstance->GetAllBelow<engine::ParticleSystem>()) smoke->Stop();
        // The stopped smoke stays for DURATION so that what is in the air can fade. The member is
        // cleared at once, so a ride that breaks again meanwhile gets new smoke.
        engine::DestroyAfter(*std::exchange(brokenVFXInstance, nullptr), DURATION);
        return;
    }
    brokenVFXInstance = Attach(Host(), "BrokenVFX", "BrokenVFX");
    // Comes before the test for smoke, so a broken ride whose model has no mark is still heard.
    if (sound) brokenSoundId = sound->PlayLoopingSound3D(sound->SoundBank().Broken3D, Host().Position(), HEARD_WITHIN);
    if (!brokenVFXInstance) return;
    BrokenFXManager::Effect smoke;
    if (auto* const system = brokenVFXInstance->Get<engine::ParticleSystem>()) smoke.emplace_back(system);
    BrokenFXManager::Instance().AddBrokenEntity(std::move(smoke));
}

// ---- Upgrades, ten at a time

void ParkEntityEffects::PlayUpgradeVFX() { UpgradeFXManager::Instance().AddUpgradedEntity(*this); }

// Static, with its arguments held by value, so it doesn't need the component once it waits. The
// effect is tested again after the wait, since it hangs on the model and may have gone with it.
engine::Task<> ParkEntityEffects::EndUpgradeVFX(engine::Ref<engine::SceneObject> effect, int32_t sound, int32_t entityId,
                                                engine::Callback<int32_t> onStoppedPlaying) {
    if (effect)
        co_await engine::Seconds(UPGRADE_DURATION);
    else
        co_await engine::NextFrame();  // the caller lists it only after this call
    if (SoundManager* const sounds = SoundManager::Instance()) sounds->StopLoopingSound3D(sound);
    if (effect)
        if (auto* const system = effect->Get<engine::ParticleSystem>()) system->Stop();
    // The turn ends here, before the object goes: particles stop after 4.5 seconds, the next
    // upgrade may start, and the remains are kept for another UPGRADE_DURATION.
    onStoppedPlaying(entityId);
    if (effect) engine::DestroyAfter(*effect, UPGRADE_DURATION);
}
void ParkEntityEffects::StartingUpgradeVFX(engine::Callback<int32_t> onStoppedPlaying) {
    const auto* const looks = Host().Get<ParkEntityComponent>();
    const ParkEntity* const entity = looks ? looks->GetParkEntity() : nullptr;
    // While an earlier upgrade effect is still there, no second one is attached. The task then has
    // no effect and answers in the next frame, so the turn is given back either way.
    engine::SceneObject* const effect = cardUpgradeVFXInstance ? nullptr : Attach(Host(), "CardUpgradeVFX", "CardUpgradeVFX");
    int32_t sound = 0;
    if (effect) {
        cardUpgradeVFXInstance = effect;
        if (SoundManager* const sounds = SoundManager::Instance())
            sound = sounds->PlayLoopingSound3D(sounds->SoundBank().CardUpgradeFireworks, Host().Position(), UPGRADE_HEARD_WITHIN);
    }
    // The id is read now, and -1 stands for no entity.
    engine::StartTask(EndUpgradeVFX(effect, sound, entity ? entity->UniqueId() : -1, std::move(onStoppedPlaying)));
}

// ---- Night

void ParkEntityEffects::SetNightLightsState() {
    const bool isNight = Park::IsNightTime();
    // A light nested inside another marked one is not set itself, because FindMarks doesn't look
    // below a mark.
    for (engine::SceneObject* const light : FindMarks(Host(), ParkEntityComponent::TAG_PROP_LIGHT_VFX)) light->SetActive(isNight);
}

void ParkEntityEffects::OnDestroyed() {
    // The loop belongs to the SoundManager and not to the scene object, so it wouldn't end with
    // the entity by itself.
    if (SoundManager* const sound = SoundManager::Instance()) sound->StopLoopingSound3D(brokenSoundId);
}

}  // namespace Kelvane::Orvo
