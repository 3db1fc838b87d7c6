// The data sets that the game comes with, and how they answer.
#include "engine/render/Font.h"
#include "engine/render/Picture.h"
#include "engine/resources/Template.h"
#include "game/UI/DataSets/ButtonDataSet.h"
#include "game/UI/DataSets/CardRaritySpriteDataset.h"
#include "game/UI/DataSets/CurrencyImageDataset.h"
#include "game/UI/DataSets/FontDataset.h"
#include "game/UI/DataSets/StampSpriteDataset.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using DataSetsTest = EngineTest;

TEST_F(DataSetsTest, HaveAPictureForEachCurrencyAndRarity) {
    const CurrencyImageDataset& currencies = CurrencyImageDataset::GetLoadedDataSet();
    for (const CurrencyTypeEnum currency : engine::MembersOf<CurrencyTypeEnum>()) {
        // The loop walks the reflected members, so a currency added to the enum fails here until
        // the data set has a picture for it. None is exempt.
        if (currency == CurrencyTypeEnum::None) continue;
        const CurrencyImageData* const data = currencies.GetCurrencyImageData(currency);
        // The pointer is tested first, so a missing entry fails with the currency's name instead
        // of being dereferenced.
        EXPECT_TRUE(data && data->CurrencySprite()) << engine::NameOf(currency);
    }
    for (const auto rarity : {CardRarityEnum::Common, CardRarityEnum::Rare, CardRarityEnum::Epic, CardRarityEnum::Legendary}) {
        const StampSpriteData* const data = StampSpriteDataset::GetLoadedDataSet().GetStampSpriteData(rarity);
        EXPECT_TRUE(data && data->StampSprite()) << engine::NameOf(rarity);
    }
    EXPECT_TRUE(ButtonDataSet::GetLoadedDataSet().GetButtonData(ButtonTypeEnum::StandardGreen)->Button());
    EXPECT_TRUE(FontDataset::GetLoadedDataSet().GetFontData(FontNameEnum::MuseoSansRounded)->Font());
}

TEST_F(DataSetsTest, AnswerTheFirstEntryAndNameWhatIsMissing) {
    // Comparing addresses shows that the set is shared between callers and not built anew for each
    // call.
    EXPECT_EQ(&CurrencyImageDataset::GetLoadedDataSet(), &CurrencyImageDataset::GetLoadedDataSet());
    CurrencyImageDataset twice;
    // Both entries have the same key, and the lookup has to settle on the earlier one in the list.
    twice.currencyImageDataList = {{CurrencyTypeEnum::Coin, "first"}, {CurrencyTypeEnum::Coin, "second"}};
    EXPECT_EQ(twice.GetCurrencyImageData(CurrencyTypeEnum::Coin)->spritePath, "first");
    // This has to come before the lookup that reports the error. The lookup itself answers null,
    // so callers must check.
    ExpectError("[CurrencyImageDataset] - No CurrencyImageData for currencyType Heart");
    EXPECT_FALSE(twice.GetCurrencyImageData(CurrencyTypeEnum::Heart));

    CardRaritySpriteDataset rarities;
    rarities.dataset = {{CardRarityEnum::Epic, "UI/Pictures/StampEpic"}};
    // The list is answered as a map by rarity. An absent key would make at throw, and the picture
    // behind the key must not be null.
    EXPECT_TRUE(rarities.GetData().at(CardRarityEnum::Epic));
}

}  // namespace
}  // namespace Kelvane::Orvo
