/*
 * Shows the player's id and the version, and lays the support service's pages over them when an
 * address for it is set. Entering fills both labels first, so they are there whether or not the
 * service opens. It then opens the service and hands it hidden fields gathered from profile,
 * account and device. Leaving closes the service before the view's own way out begins.
 */
#include "game/Player/Settings/CustomerSupportView.h"

#include "engine/app/Engine.h"
#include "engine/core/Format.h"
#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Start/SecretManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Player/Account.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/Social/SignIn/SignInNetworks.h"
#include "game/ViewManager/ScreenParts.h"
#include "services/Support/CustomerSupport.h"

namespace Kelvane::Orvo {

REFLECT(CustomerSupportView, playerId, version)
REFLECT_BASE(CustomerSupportView, BaseView)
REFLECT_OPERATIONS(CustomerSupportView, UI_CopyPlayerId, UI_CloseView)

static std::string DescribeSignIn() {
    const SignInNetworks& networks = SignInNetworks::Instance();
    const bool isSocial = networks.IsConnected(SignInNetworkEnum::Social), isGaming = networks.IsConnected(SignInNetworkEnum::Gaming);
    // The case of both comes first, as a test for one alone would hide the other.
    return isSocial && isGaming ? "FB+GP" : isSocial ? "FB" : isGaming ? "GP" : "Device";
}

// The numbers are those of the fields at the support service.
static std::map<int64_t, std::string> DescribePlayer() {
    const engine::Device& device = engine::Engine::Get().GetHost().GetDevice();
    const SystemManager::PlayerProfile& profile = SystemManager::Instance()->OnlineProfile;
    // Built anew for each call. Spending is rounded up to a whole number, so 4.01 goes out as 5,
    // and the associated ids become one text with commas between them. The account is used without
    // a test, so it has to exist by now.
    return {{28480675454107, engine::ToText(Account::GetPlayerLevel())},
            {28481035013531, profile.playerId},
            {28481187563675, engine::Join(profile.associatedPlayerIDs, ", ")},
            {28480868219419, Account::Instance()->IsVIP() ? "True" : "False"},
            {28481091626651, profile.playfabIDCreatedDate},
            {28480899325851, engine::ToText(engine::CeilToInteger(profile.playerSpending))},
            {28480860956059, DescribeSignIn()},
            {28481308539675, device.applicationVersion},
            {28637189514907, device.productName},
            {28637212588571, device.model},
            {28637546966811, engine::Format("{0}mb", device.memoryMegabytes)},
            {28637644963739, device.system},
            {28637860946843, profile.playerCountry},
            {28637896447771, device.language}};
}

void CustomerSupportView::TransitionIn() {
    SetText(playerId, SocialPlatformsManager::GetPlayerPlayfabId());
    SetText(version, SystemManager::GetVersionInformation());
    BaseView::TransitionIn();
    const DecryptedSecret address = SecretManager::Decrypt(Secrets::SUPPORT_DOMAIN_NAME),
                          app = SecretManager::Decrypt(Secrets::SUPPORT_APPLICATION_ID),
                          client = SecretManager::Decrypt(Secrets::SUPPORT_CLIENT_ID);
    // Leaves before DescribePlayer too, so the player's data is put together only for a service
    // that was opened.
    if (address.Value().empty()) return;  // not set up: this screen says how to reach us
    services::CustomerSupport::Instance().Open(std::string(address.Value()), std::string(app.Value()), std::string(client.Value()));
    services::CustomerSupport::Instance().SetHiddenFields(DescribePlayer());
}

void CustomerSupportView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // Runs on every way out, also when TransitionIn returned early and opened nothing.
    services::CustomerSupport::Instance().Close();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void CustomerSupportView::UI_CopyPlayerId() { SettingsView::CopyPlayerId(); }

}  // namespace Kelvane::Orvo
