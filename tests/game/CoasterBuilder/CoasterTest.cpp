#include "tests/game/CoasterBuilder/CoasterTest.h"

#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {

using engine::Vector3;

const std::vector<Vector3> CoasterTest::OVAL{{0, 0, 70}, {-50, 0, 70}, {-50, 0, -40}, {0, 0, -40}, {0, 0, -2}};

void CoasterTest::PlaceCoaster(const std::string& card) {
    Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 1'000'000);
    Build(card);
    Press("confirmButton");
    Pass(1);
}
void CoasterTest::OpenBuilder(const std::string& card) {
    PlaceCoaster(card);
    TapElement(View::CoasterCustomizeView, "editTrackButton");
    Pass(1.5);
    ASSERT_TRUE(Builder().IsOpen());
}

CoasterEditor& CoasterTest::Builder() { return *ParkEditor::Instance()->GetCoasterEditor(); }
TrackEditor& CoasterTest::Track() { return *Builder().GetTrackEditor(); }
CoasterBrick& CoasterTest::Coaster() { return *Park::Instance()->GetAllBYOCoasters().back()->GetBrick<CoasterBrick>(); }

void CoasterTest::LayTrack(const std::vector<Vector3>& corners) {
    const Vector3 station = Track().Track().Points().front().position;
    Track().SelectLastSuperNode();
    for (const Vector3& corner : corners) {
        Track().StartEdition(NodeEditionType::NodePosition);
        const Vector3 begin = *Track().SelectedPlace();
        for (int i = 1; i <= 40; ++i) Track().CoasterEditorDrag(engine::Lerp(begin, station + corner, static_cast<float>(i) / 40));
        Track().FinishEdition();
    }
}

void CoasterTest::Raise(int32_t node, float height) {
    ASSERT_TRUE(Track().SelectNode(node)) << node;
    Track().StartEdition(NodeEditionType::NodeHeight);
    for (int i = 0; i < 40; ++i) Track().ChangeTrackHeight(height / 40);
    Track().FinishEdition();
}

}  // namespace Kelvane::Orvo
