// What tutorials and the web store ask of the system manager, and what the support needs to know.
#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/core/Text.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/CloudScriptRevision.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Device/DeviceSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/CurrentBundleVersion.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Version.h"
#include "game/GameDatabase/GameDataManager.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/SaveManager.h"
#include "game/SaveManager/SessionSaveData.h"
#include "game/Shop/QuelmIAPManagerTypes.h"
#include "game/Shop/Shop.h"
#include "game/Shop/WebStoreAccessControl.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/Tutorial/TutorialView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char *PACK_3_COLORS = "Pack_3_Colors", *PACK_TUTORIAL_COLOR = "Pack_Tutorial_Color", *PACK_TUTORIAL_01 = "Pack_Tutorial_01",
                     *CARD_COLLECTOR = "Utilities_Collector", *TRIGGER_UPGRADE_PAST_MAX = "UpgradePastMax";
constexpr int32_t COLOR_CARDS_OF_TUTORIAL = 3, LEVEL_OF_MAX_CARD_UPGRADE = 101;

}  // namespace

void SystemManager::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    // Need is tested as a pointer: it is null unless the event is of that kind, and the data is
    // read only when it is not.
    if (const auto* const pack = gameEvent.Need<TutorialRewardEvent::CardPack>(data)) OpenCardPackIfNotOwned(*pack);
    if (gameEvent == TutorialRewardEvent::ColorPack) GivePackTutorialColor();
    if (gameEvent == TutorialRewardEvent::FirstPack) OpenFirstDailyRewardPack();
    if (gameEvent == TutorialRewardEvent::CollectorCoins) GiveCollectorCoins();
    if (gameEvent == TutorialRewardEvent::MaxCardUpgrade) CheckLevelUpForMaxCardUpgrade();
    if (const auto* const isAvailable = gameEvent.Need<WebStoreEvent::AvailabilityUpdated>(data)) isWebStoreAvailable = *isAvailable;
    // The message goes first and the title second, the order in which ShowErrorDialogView reads
    // them.
    if (const auto* const error = gameEvent.Need<WebStoreEvent::ErrorHandled>(data)) ShowErrorDialogView({error->message, error->titleKey});
}

// ---- What the tutorial gives

void SystemManager::OpenCardPackIfNotOwned(const std::string& packID) {
    // The check for cards already owned keeps a repeated event from giving the pack again. Without
    // an inventory nothing is given.
    if (CardInventory::HasInstance() && !CardInventory::Instance()->IsOwnedCardsOfPack(packID))
        Reward{.cardPacks = {packID}}.Give(RewardOrigin::Gift);
}

void SystemManager::GivePackTutorialColor() {
    CardInventory* const inventory = CardInventory::Instance();
    // Fills up to three colour cards instead of giving three: with one owned, two are wanted; with
    // three or more the result is zero or less and the method returns below. A missing inventory
    // counts as nothing wanted.
    const int32_t wanted = inventory ? COLOR_CARDS_OF_TUTORIAL - inventory->GetNumberOfColorCardsOwned() : 0;
    const auto row = CardPack::GetCardPackOfPackId(PACK_3_COLORS);
    if (wanted <= 0 || !row) return;
    const auto pack = engine::Make<CardPack>();  // of its own: the row is every later colour pack's too
    pack->identificationName = PACK_TUTORIAL_COLOR;
    pack->packType = row->packType;
    pack->ceremonyPack = row->ceremonyPack;
    // Takes the first cards of the catalogue that belong to the row, in catalogue order. With two
    // wanted, the loop stops once two are in; if fewer belong to the row, the pack stays smaller.
    for (const auto& card : CardDatabase::Catalogue().colorDatabase) {
        if (pack->GetCardsCount() >= wanted) break;
        if (CardDatabase::IsInclude(card, row.get())) pack->AddCard(card, 1);
    }
    // The inventory can't be null here, as wanted would be 0 without it and the method would have
    // returned.
    pack->OpenPack(true, *inventory);
    Shop::AddPurchasedPack(PACK_TUTORIAL_COLOR);
    CardInventory::StartOpenPackCeremony(pack, {});
}

void SystemManager::OpenFirstDailyRewardPack() {
    // Leaves before the date is set too, so a reward that couldn't be given isn't noted as the
    // last daily one.
    if (!CardInventory::HasInstance()) return;
    Reward{.cardPacks = {PACK_TUTORIAL_01}}.Give(RewardOrigin::Gift);
    // The gift is entered as the latest daily reward. Without an account the pack is still given,
    // only the date is not kept.
    if (Account* const account = Account::Instance()) account->SetLastDailyRewards(TimeManager::Instance().GetDateTime());
}

void SystemManager::GiveCollectorCoins() {
    const auto card = CardDatabase::GetCardByIdentificationName(CARD_COLLECTOR);
    // The sum is the placing cost of the collector card itself, so it follows the card's data when
    // that changes.
    if (card) Reward{.money = {{CurrencyTypeEnum::Coin, card->GetPlacingCost(false)}}}.Give(RewardOrigin::Gift);
}

void SystemManager::CheckLevelUpForMaxCardUpgrade() {
    if (Account::GetPlayerLevel() < LEVEL_OF_MAX_CARD_UPGRADE || !CardInventory::HasInstance()) return;
    const auto& cards = CardInventory::Instance()->Cards();
    // Any card with a merge cost in stamps above zero will do; the first in the inventory's order
    // is taken.
    const auto found = std::ranges::find_if(cards, [](const auto& card) { return card->entityData->GetStampsCostToMerge() > 0; });
    if (found == cards.end()) return;
    // Has to be set before the dispatch, so that whoever handles the trigger finds the card
    // already there.
    TutorialView::currentCardData() = (*found)->entityData;
    EventSystem::Dispatch<TutorialEvent::Tutorial>(TRIGGER_UPGRADE_PAST_MAX);
}

// ---- The web store

void SystemManager::ShowErrorDialogView(const std::vector<std::string>& translatedMessages) {
    // The list holds the message, then the title, and either may be missing and is then empty.
    // Notice takes them the other way round: {"m", "t"} becomes Notice("t", "m").
    const std::string message = translatedMessages.empty() ? std::string() : translatedMessages[0];
    const std::string title = translatedMessages.size() < 2 ? std::string() : translatedMessages[1];
    ViewManager::Instance().AddView(View::DebugGameDialogView, GameDialog::Notice(title, message));
}

bool SystemManager::IsWebStoreBannerVisible() const {
    // The banner belongs to the player's own main park: in the hub, on a visit or in a scenario it
    // stays hidden even with the feature active.
    if (!FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::WebStore) || !IsPlayingMainPark()) return false;
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    // The country has the last word, and its code may be empty here when there is no device
    // system.
    return requirements && requirements->CanPlayerUseSeasons() && WebStoreAccessControl::Instance()->IsBannerAccessible(GetCountryCode());
}

// ---- The player's account, and what the support needs to know

engine::Task<bool> SystemManager::TryDeletePlayerAccount(std::string playFabId) {
    auto deletion = SocialPlatformsManager::Instance()->DeletePlayerAccount();
    // The account goes first; if that fails, nothing stored on the device has been touched yet and
    // the player can go on.
    const bool isDeleted = co_await deletion;
    if (!isDeleted) co_return false;
    AnalyticsWrapper::SendEvent("accountDeleted");
    auto session = SessionSaveData::LoadSaveData();
    if (!session) session = engine::Make<SessionSaveData>();
    // The id is kept among the previous ones so that the success of the deletion can still be
    // tracked afterwards.
    session->AddPreviousPlayerId(playFabId);
    session->LastLoginLocation = GameStatusEnum::MainPark;  // where whoever plays next begins
    SessionSaveData::DeletePlayerId();
    // The lambda refers to the local session; that holds across the wait because the session lives
    // in this task until it ends.
    Coroutine<> save([&](auto onSuccess, auto onFailure) { session->ForceSave(onSuccess, onFailure); });
    SaveManager::Instance()->WriteQueue();  // the player may close the window now
    co_await save;
    // A failed save is reported but changes nothing in the result: the account is already deleted,
    // so the clean-up still runs and the answer is true.
    if (!save.HasSucceeded()) {
        const std::string reason =
            "Failed to save SessionSaveData after deleting player " + playFabId + ", we won't be able to track deletion success.";
        AnalyticsWrapper::SendGameError(GameErrorCode::Debug, reason);
        DebugTools::LogError(reason);
    }
    SaveManager::Instance()->ForgetPlayer();
    SessionSaveData::DeletePlayerId();  // a save that was still under way may have written it again
    co_return true;
}

std::string SystemManager::GetVersionInformation() {
    // Only the first letter is shown, in lower case: an environment named "Production" would
    // appear as "p". An empty name gives an empty string, as substr at position 0 is still valid.
    const std::string environment = engine::ToLower(engine::ToText(CloudScriptRevision::GetSelectedEnvironment()));
    return engine::Format("{0} ({1})\n{2}\nPlayfab: {3}", engine::Engine::Get().GetHost().GetDevice().applicationVersion,
                          CurrentBundleVersion::version, GameDataManager::GetVersionInformation(), environment.substr(0, 1));
}

bool SystemManager::IsDebugAllowedToGiveCard() {
    const auto version = Version::Parse(engine::Engine::Get().GetHost().GetDevice().applicationVersion);
    return version && version->Major() > 2 && version->Minor() > 50;
}

std::string SystemManager::GetCountryCode() const {
    const DeviceSystem* const device = DeviceSystem::Instance();
    // An empty code stands for a country that isn't known, as before the SetupSession step has
    // made the device system.
    return device ? device->CountryCode() : std::string();
}

}  // namespace Kelvane::Orvo
