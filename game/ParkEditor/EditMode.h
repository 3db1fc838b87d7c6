#pragma once
#include <set>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/ParkEditor/PathTextureBaseSwitchHelper.h"

namespace Kelvane::Orvo {

class ParkEntity;

// One stay in the edit mode, in which the player rearranges the whole park. Guests, shadows and props are gone meanwhile, and each kind of
// building can be hidden. Its HUD may close and open again during the stay.
class EditMode final : public engine::Object {
public:
    EditMode();  // the park takes its editing look
    ~EditMode() override;
    // All is seen again, and the park is saved. It raises QuitParkEditorModeState last: with that the park editor lets it go.
    void Leave();

    // ---- Only the kinds that have a filter can be hidden: coasters, flat rides, props, utilities, shops and restaurants.
    bool IsFilterOn(CardTypeEnum kind) const { return !hiddenKinds.contains(kind); }
    void ParkEditorModeFilterChanged(CardTypeEnum kind, bool isOn, bool visualizingMode = true);
    void ParkEditorModeFilterChangedTemporarily(CardTypeEnum kind, bool isOn) const;  // behind the build menu
    void Include(ParkEntity& entity);  // one that was placed meanwhile: its kind is seen again

    // Everything goes into the box, and all paths go, some each frame. Touches rest until `callback`.
    void ParkEditorModeRemoveAllParkEntities(engine::Callback<> callback);
    bool IsRemovingAll() const { return removal.IsRunning(); }

    bool isFastTapOn = false;            // a tap or a sweep over a building puts it into the box
    bool hasShownBrisellaPopup = false;  // the advisor explains the mode once

private:
    static void SetParkLook(bool isEditing);
    engine::Task<> RemoveAllParkEntitiesAsync();

    engine::TaskHandle removal;
    engine::Callback<> onAllRemoved;
    std::set<CardTypeEnum> hiddenKinds;
    PathTextureBaseSwitchHelper pathTextureBaseHelper;
};

}  // namespace Kelvane::Orvo
