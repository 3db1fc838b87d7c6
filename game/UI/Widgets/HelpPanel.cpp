/*
 * Shows pages of help one at a time, each with a picture and a text, with dots for the position
 * and arrows to turn. Configure makes two parallel lists and a starting page from the table rows,
 * and ShowHelpPanel hands them to the popup manager. UpdateView takes them in and builds the dots.
 * From then on an arrow moves the index and UpdateVisuals redraws buttons, dots and page from it.
 */
#include "game/UI/Widgets/HelpPanel.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

REFLECT(HelpPanel, closeButton, backgroundCloseButton, leftArrow, rightArrow, descriptionText, image, pageDotsContainer, pageDotTemplate)
REFLECT_BASE(HelpPanel, BaseView)

// ---- What it shows

HelpPanelConfiguration HelpPanel::Configure(std::vector<ExtendedHelpPanelInfo> rows, const FeatureStateManager* features, int32_t viewID) {
    // The rows are the method's own copy, so erasing does not touch the caller's. Without a
    // feature manager only the row's own switch counts.
    std::erase_if(
        rows, [&](const ExtendedHelpPanelInfo& row) { return !row.isEnabled || (features && !features->IsFeatureActive(row.feature)); });
    // Of several rows for the view the last one of the table counts.
    const auto start = std::ranges::find(rows.rbegin(), rows.rend(), viewID, &ExtendedHelpPanelInfo::startingSlide);
    // This and the sorted list point into the rows, which must not be changed or moved from here
    // on.
    const ExtendedHelpPanelInfo* const startingRow = start == rows.rend() ? nullptr : &*start;

    std::vector<const ExtendedHelpPanelInfo*> sorted;
    for (const ExtendedHelpPanelInfo& row : rows) sorted.push_back(&row);
    // Rows with the same display index keep their order from the table.
    std::ranges::stable_sort(sorted, {}, [](const ExtendedHelpPanelInfo* row) { return row->displayIndex; });

    HelpPanelConfiguration configuration;
    for (size_t i = 0; i < sorted.size(); ++i) {
        configuration.localizationKeys.push_back(sorted[i]->textLoc);
        configuration.spritesResourcePath.push_back(sorted[i]->imageID);
        // Found by address, as sorting has moved it: if the starting row has display index 30 and
        // the others 10 and 20, its page is 2.
        if (sorted[i] == startingRow) configuration.defaultPageIndex = static_cast<int32_t>(i);
    }
    return configuration;
}

void HelpPanel::ShowHelpPanel(const HelpPanelConfiguration& configuration) {
    if (ModalPanelsManager* const popups = ModalPanelsManager::Instance())
        popups->RequestImmediateDisplay({View::HelpPanel, configuration});  // over the screen that it explains
}

void HelpPanel::UpdateView(const engine::Data& data) {
    const auto* const configuration = data.As<HelpPanelConfiguration>();
    // Data of another kind leaves the pages as they were.
    if (!configuration) return;
    localizationKeys = configuration->localizationKeys;
    spritesResourcePath = configuration->spritesResourcePath;
    defaultPageIndex = configuration->defaultPageIndex;
    // Counted from the texts, so there has to be a picture path for each of them.
    itemCount = static_cast<int32_t>(localizationKeys.size());
    SetupPageDots();
    ResetPosition();
    // Last, because SetupPageDots marked the dots before ResetPosition ran; this marks them again.
    UpdateVisuals();
}

// ---- Its buttons

void HelpPanel::OnCreated() {
    for (engine::Button* button : {closeButton, backgroundCloseButton}) button->OnClick().Add({this, &HelpPanel::ClosePanel});
    leftArrow->OnClick().Add({this, &HelpPanel::ShowPreviousPage});
    rightArrow->OnClick().Add({this, &HelpPanel::ShowNextPage});
    // The template serves only to be copied, and SetupPageDots activates each copy.
    pageDotTemplate->Host().SetActive(false);
}

void HelpPanel::OnDestroyed() {
    // Empties the whole click lists, not just the handlers that OnCreated added.
    for (engine::Button* button : {closeButton, backgroundCloseButton, leftArrow, rightArrow}) button->OnClick().Clear();
}

void HelpPanel::ShowPreviousPage() {
    SoundManager::Play(&SoundBank::ButtonClick);
    GoToPreviousIndex();
    UpdateVisuals();
}

void HelpPanel::ShowNextPage() {
    SoundManager::Play(&SoundBank::ButtonClick);
    GoToNextIndex();
    UpdateVisuals();
}

void HelpPanel::ClosePanel() {
    OnPanelClosed();
    Close();
}

// ---- The page

void HelpPanel::SetupPageDots() {
    for (const auto& dot : pageDots)
        if (dot) dot->Host().Destroy();
    pageDots.clear();
    for (int32_t i = 0; i < itemCount; ++i) {
        engine::SceneObject& dot = engine::SceneObject::Copy(pageDotTemplate->Host(), &pageDotsContainer->Host());
        dot.SetActive(true);
        // Added even if the copy has no PageDot, so that the place in the list stays equal to the
        // page number.
        pageDots.emplace_back(dot.Get<PageDot>());
    }
    UpdatePageDots();
}

void HelpPanel::UpdateVisuals() {
    UpdateButtonState();
    UpdatePageDots();
    UpdateTextAndImage();
}

void HelpPanel::UpdateButtonState() {
    // At either end the arrow that would lead further is switched off.
    leftArrow->SetInteractable(currentImageIndex > 0);
    rightArrow->SetInteractable(currentImageIndex < MaxIndex());
}

void HelpPanel::UpdatePageDots() {
    for (size_t i = 0; i < pageDots.size(); ++i)
        if (pageDots[i]) pageDots[i]->SetActiveState(static_cast<int32_t>(i) == currentImageIndex);
}

void HelpPanel::UpdateTextAndImage() {
    // Without pages the lookups below would throw; the old text and picture stay.
    if (itemCount == 0) return;
    const auto page = static_cast<size_t>(currentImageIndex);
    // If the picture can't be loaded, the one before stays while the text still changes.
    if (auto picture = engine::Assets::Load<engine::Picture>(spritesResourcePath.at(page))) image->SetPicture(std::move(picture));
    descriptionText->SetLocalizedStringId(localizationKeys.at(page));
}

}  // namespace Kelvane::Orvo
