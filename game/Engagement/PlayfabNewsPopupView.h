#pragma once
#include <memory>
#include <string>
#include <vector>

#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
class ScrollView;
}  // namespace engine
namespace services {
struct TitleNewsItem;
}

namespace Kelvane::Orvo {

// The news's text in all languages, as its makers write it into the body. Each text may be a text key too.
struct TitleNewsContents {
    REFLECTED;
    struct MessageContent {
        REFLECTED;
        std::string language, title, body;  // the language by the name of its Localization::Language
    };
    std::vector<MessageContent> messageContents;

    // In the player's language; else in English; else the news's own title and body, which need not be JSON at all.
    static MessageContent Choose(const services::TitleNewsItem& news);
};

// News from those who run the game. It enters ParkArrival: each is shown once, to players who have left the first level.
class PlayfabNewsPopupView final : public BaseView {
public:
    REFLECTED;
    void UpdateView(const engine::Data& data) override;  // a services::TitleNewsItem
    void UI_CloseView();                                 // it counts as read

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }

    engine::Label *titleText = nullptr, *messageText = nullptr;
    engine::ScrollView* scroller = nullptr;
    engine::Button* closeButton = nullptr;

    std::string newsId;
};

VIEW_ID(PlayfabNewsPopupView)

}  // namespace Kelvane::Orvo
