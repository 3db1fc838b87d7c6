/*
 * Follows the button in the news about corporations to the dialog where one is created or joined.
 * The popup is requested by its name, so the test does not depend on when it would come by itself.
 */
#include "game/Corporations/Views/CorpCreateOrJoinDialogView.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"
#include "game/DynamicPopups/DynamicPopupView.h"
#include "game/Player/Account.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

using DynamicPopupLinksTest = EditorTest;

TEST_F(DynamicPopupLinksTest, LeadFromTheNewsOfCorporationsToThem) {
    Open();
    // Set once the account exists and before the popup is requested; the corporation tests use the
    // same level.
    Account::Instance()->playerLevel = 16;
    DynamicPopupSystem::Instance()->RequestDynamicPopup({.popupName = "Corporations"});
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::DynamicPopupView); }, 10));
    Pass(1);
    Picture("NewsOfCorporations");
    TapElement(View::DynamicPopupView, "bottomButton");
    EXPECT_TRUE(PassUntil([] { return IsOpen(View::CorpCreateOrJoinDialogView); }, 10));
}

}  // namespace
}  // namespace Kelvane::Orvo
