#pragma once
#include <array>
#include <memory>

#include "engine/core/Object.h"
#include "engine/core/Vectors.h"
#include "game/Core/Start/Manager.h"
#include "game/Park/Landmarks/LandmarksManagerTypes.h"
#include "game/SaveManager/LateSave.h"

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

class Billboard;
class CasinoWheel;
class FireworksShow;
class Heliport;
class LandmarkBuilding;
class Mall;
class Office;
struct BillboardSaveData;

// What the buildings around the park offer, all saved in one record. Only the billboard has a record of its own, since it differs from park
// to park.
class LandmarksManager final : public engine::Object, public Manager<LandmarksManager, Lifetime::Park> {
public:
    LandmarksManager();
    void Load();     // also the marketing campaigns, which are in the record
    void Dispose();  // writes what still waits
    void SaveLandmarks() { save.Request(); }

    Billboard& GetBillboard() const { return *billboard; }
    CasinoWheel& GetCasinoWheel() const { return *casinoWheel; }
    FireworksShow& GetFireworksShow() const { return *fireworksShow; }
    Heliport& GetHeliport() const { return *heliport; }
    Mall& GetMall() const { return *mall; }
    Office& GetOffice() const { return *office; }

    // ---- The buildings that the scene has
    static bool IsAvailable(LandmarkMarkerEnum landmark);  // in this kind of park
    void Register(LandmarkBuilding& building);
    engine::SceneObject* GetTransform(LandmarkMarkerEnum landmark) const;  // or none
    engine::Vector3 GetIconPosition(LandmarkMarkerEnum landmark) const;    // zero without a building

private:
    void WriteRecords();

    std::shared_ptr<Billboard> billboard;
    std::shared_ptr<CasinoWheel> casinoWheel;
    std::shared_ptr<FireworksShow> fireworksShow;
    std::shared_ptr<Heliport> heliport;
    std::shared_ptr<Mall> mall;
    std::shared_ptr<Office> office;
    std::array<engine::Ref<LandmarkBuilding>, static_cast<size_t>(LandmarkMarkerEnum::Count)> buildings;
    std::shared_ptr<BillboardSaveData> billboards;  // of all kinds of parks
    LateSave save;
};

}  // namespace Kelvane::Orvo
