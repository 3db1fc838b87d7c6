#pragma once
#include <memory>
#include <string>

#include "engine/core/Vectors.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class RowList;

// What the pop-up about one thing on the map of levels shows. The texts are in the player's language.
struct ProgressionRewardDetailsData {
    std::shared_ptr<engine::Picture> picture;
    std::string title, subTitle, description;  // the second one may be empty
    bool operator==(const ProgressionRewardDetailsData&) const = default;
};

// Tells about one thing that a level brings.
class ProgressionMapCardInfoPopup final : public BaseView {
public:
    REFLECTED;
    static void Open(ProgressionRewardDetailsData details);
    void UpdateView(const engine::Data& data) override;  // ProgressionRewardDetailsData
    void UI_Close() { Close(); }

private:
    void OnBackButtonPressedCallBack() override { UI_Close(); }

    engine::Label *title = nullptr, *subTitle = nullptr, *description = nullptr;
    engine::Image* icon = nullptr;
};

// The cards of a level for which the map had no room.
class ProgressionMapExtraCardMenuView final : public BaseView {
public:
    REFLECTED;
    void UpdateView(const engine::Data& data) override;  // a list of cards
    void UI_Close() { Close(); }

private:
    void OnBackButtonPressedCallBack() override { UI_Close(); }

    engine::Label* unlockLevelText = nullptr;
    RowList* cards = nullptr;  // of ProgressionMapItem
};

VIEW_ID(ProgressionMapCardInfoPopup)
VIEW_ID(ProgressionMapExtraCardMenuView)

}  // namespace Kelvane::Orvo
