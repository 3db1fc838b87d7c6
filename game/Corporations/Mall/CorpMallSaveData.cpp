/*
 * Carries the mall's offers, generation time and reroll count between CorpMall and its saved
 * record, with CompileSaveData writing and GiveTo reading.
 */
#include "game/Corporations/Mall/CorpMallSaveData.h"

#include "game/Core/Time/DateUtils.h"
#include "game/Corporations/Mall/CorpMall.h"
#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CorpMallSaveData, corpMallCards, corpMallCardAmounts, corpMallGenerationTime, rerollCount)

namespace Kelvane::Orvo {

std::string CorpMallSaveData::SAVE_PATH() const { return FILENAME_CORP_MALL; }

// GiveTo reads both lists with one index, so they must be equally long.
bool CorpMallSaveData::AfterRead() { return AreEquallyLong(corpMallCards, corpMallCardAmounts); }

// Appends to the lists, so it needs a record that is still empty.
CorpMallSaveData& CorpMallSaveData::CompileSaveData(CorpMall& mall) {
    for (const CorpMall::CorpMallCard& card : mall.generatedCards) {
        corpMallCards.push_back(card.cardID);
        corpMallCardAmounts.push_back(card.amountLeft);
    }
    corpMallGenerationTime = DateUtils::DateTimeToString(mall.cardGenerationTime);
    rerollCount = mall.rerollCount;
    return *this;
}

// Without a readable time the mall draws anew.
void CorpMallSaveData::GiveTo(CorpMall& mall) const {
    // Appends too: the mall must have no offers yet, as in its constructor.
    for (size_t i = 0; i < corpMallCards.size(); ++i) mall.generatedCards.push_back({corpMallCards[i], corpMallCardAmounts[i]});
    mall.cardGenerationTime = engine::ParseDate(corpMallGenerationTime, engine::DATE_AND_TIME).value_or(engine::DateTime());
    // A negative count would lower the reroll price, so it becomes 0.
    mall.rerollCount = std::max(0, rerollCount);
}

}  // namespace Kelvane::Orvo
