/*
 * Builds what a stat is shown with by copying its general row from the card catalogue and laying
 * narrower ones over the copy. For a card the order is name, value, season, then the card's own
 * display parameters; for an entity its present value and its own parameters come on top of that.
 * A later step overwrites an earlier one, so the order of the steps is the order of precedence.
 * What is handed out is a copy, so the tables themselves stay as they are.
 */
#include "game/Cardulum/Cards/StatDescriptions.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickData.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {
namespace {

// A variant has only words and a picture; how values are written and where the stat stands follows from the general description.
template <class Variants, class Key>
void ReplaceBy(const Variants& variants, StatEnum stat, const Key& key, StatDescriptionData& description) {
    const auto ofStat = variants.find(stat);
    if (ofStat == variants.end()) return;
    // The cast limits the assignment to the base part: stat, name, sprite and description are
    // replaced together, even by empty strings, while fields such as statFormat and displayOrder
    // stay.
    if (const auto variant = ofStat->second.find(key); variant != ofStat->second.end())
        static_cast<BaseStatDescription&>(description) = variant->second;
}

void Override(const StatDisplayParameters& parameters, StatDescriptionData& description) {
    // An empty text, no picture or plain white means that the parameters have nothing to say about
    // that part, so white can't replace another colour here.
    if (!parameters.statName.empty()) description.name = parameters.statName;
    if (!parameters.statDescription.empty()) description.description = parameters.statDescription;
    if (parameters.sprite) description.parsedSprite = parameters.sprite;
    if (parameters.color != engine::Color::WHITE) description.color = parameters.color;
}

// Some kinds of nausea reduction are told apart by the card.
const StatDescriptionData* FindNauseaReduction(const BaseCardData& card) {
    for (const auto& [key, description] : CardDatabase::Catalogue().oldStatDescriptions) {
        // The numbers are split and compared whole, since a plain text search for 12 would also
        // find 112.
        const auto affected = engine::Split(description.affectedCardID, ",");
        if (std::ranges::find(affected, card.identification) != affected.end()) return &description;
    }
    return nullptr;
}

std::shared_ptr<StatDescriptionData> Describe(const BaseCardData& card, StatEnum stat) {
    const CardCatalogue& catalogue = CardDatabase::Catalogue();
    const auto general = catalogue.statDescriptions.find(stat);
    if (general == catalogue.statDescriptions.end()) return nullptr;
    // A special row is returned as it is, without variants or parameters, but only for a stat that
    // also has a general row.
    if (stat == StatEnum::NauseaReduction)
        if (const auto* const special = FindNauseaReduction(card)) return std::make_shared<StatDescriptionData>(*special);

    const auto description = std::make_shared<StatDescriptionData>(general->second);
    if (description->hasNameDescription || description->hasValueDescription || description->hasSeasonalDescription) {
        ReplaceBy(catalogue.nameStatDescriptions, stat, card.identificationName, *description);
        // The value at level 1 chooses the variant here, whatever level the card has.
        if (int32_t value = 0; card.TryGetStatValue(stat, 1, value)) ReplaceBy(catalogue.valueStatDescriptions, stat, value, *description);
        if (card.IsSeasonalBasedRevenueBonus()) ReplaceBy(catalogue.seasonalStatDescriptions, stat, card.CardSeasonOrTheme(), *description);
    }
    if (StatDisplayParameters parameters; card.TryGetStatDisplayParameters(stat, parameters)) Override(parameters, *description);
    return description;
}

}  // namespace

std::shared_ptr<const StatDescriptionData> TryGetStatDescription(const BaseCardData& card, StatEnum stat) { return Describe(card, stat); }

std::shared_ptr<const StatDescriptionData> TryGetStatDescription(const ParkEntity& entity, StatEnum stat) {
    const auto description = entity.card ? Describe(*entity.card, stat) : nullptr;
    if (!description) return nullptr;
    // Without a row for the entity's value, what Describe chose stays.
    if (int32_t value = 0; entity.TryGetStatValue(stat, value))
        ReplaceBy(CardDatabase::Catalogue().valueStatDescriptions, stat, value, *description);
    if (StatDisplayParameters parameters; entity.TryGetStatDisplayParameters(stat, parameters)) Override(parameters, *description);
    return description;
}

std::shared_ptr<const StatDescriptionData> TryGetStatDescription(std::string_view statId) {
    const auto& descriptions = CardDatabase::Catalogue().oldStatDescriptions;
    const auto found = descriptions.find(statId);
    return found == descriptions.end() ? nullptr : std::make_shared<StatDescriptionData>(found->second);
}

}  // namespace Kelvane::Orvo
