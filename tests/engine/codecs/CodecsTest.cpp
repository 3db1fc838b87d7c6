/*
 * Checks the codecs against bytes and texts known beforehand, not only against each other, so that
 * an error made alike in writing and reading would still show. Much of it is about refusal: input
 * that is cut short, altered or written in another way must give no result instead of a partial
 * one.
 */
#include <gtest/gtest.h>

#include "engine/codecs/Base64.h"
#include "engine/codecs/Gzip.h"
#include "engine/codecs/Hash.h"
#include "engine/codecs/TextRecord.h"

namespace engine {
namespace {

using namespace std::string_literals;

TEST(Base64, ReadsExactlyWhatItWrites) {
    const std::pair<std::string, const char*> cases[] = {{"", ""},        {"f", "Zg=="},        {"fo", "Zm8="},
                                                         {"foo", "Zm9v"}, {"foob", "Zm9vYg=="}, {"\xFB\xFF\0"s, "+/8A"}};
    for (const auto& [bytes, text] : cases) {
        EXPECT_EQ(EncodeBase64(bytes), text);
        EXPECT_EQ(DecodeBase64(text), bytes);
    }
    // Refused are missing or surplus padding, line breaks, spaces and the signs of the URL
    // alphabet. In "Zh==" the padding is right, but h stands for 100001 and its last four bits,
    // which belong to no byte, are not zero as they are in "Zg==".
    for (const auto* text : {"{}", "Zg", "Zg=", "Z===", "====", "Zg==Zg==", "Zm9v\n", "Zm 9v===", "Zh==", "-_8A"})
        EXPECT_EQ(DecodeBase64(text), std::nullopt) << text;
    // The URL form takes its own two signs and leaves the padding open.
    for (const auto* text : {"-_8A", "Zg", "Zg=="}) EXPECT_TRUE(DecodeBase64Url(text)) << text;
    // One character carries six bits, too few for a byte.
    EXPECT_EQ(DecodeBase64Url("Z"), std::nullopt);
}

TEST(Gzip, UnpacksWhatItPacked) {
    // Equal letters pack into very little, so the unpacked size cannot be guessed from the packed
    // one.
    const std::string text(3'000'000, 'x');
    for (const auto& bytes : {""s, "{\"a\":1}"s, text})
        for (const int level : {6, 9}) {
            std::string unpacked;
            EXPECT_EQ(Gunzip(Gzip(bytes, level), unpacked), GunzipResult::Done);
            EXPECT_TRUE(unpacked == bytes);
        }
    // These four characters are the bytes 1F 8B 08, with which a gzip stream using deflate begins.
    EXPECT_EQ(EncodeBase64(Gzip("", 9)).substr(0, 4), "H4sI");
}

TEST(Gzip, TellsOtherBytesFromDamagedOnes) {
    const std::string packed = Gzip("a text that is long enough to be altered in its middle", 9);
    std::string altered = packed, wrongSum = packed;
    altered[packed.size() / 2] ^= 0x55;
    // The last eight bytes are the checksum and the length, four each, so this one lies in the
    // checksum.
    wrongSum[packed.size() - 6] ^= 1;
    // A header with a name, made by hand.
    const std::string named = packed.substr(0, 3) + "\x08" + packed.substr(4, 6) + "name\0"s + packed.substr(10);
    // What breaks off within the header counts as not gzip, also in the middle of the name, as
    // with the 13 bytes of the named one. Once the header is whole, any fault is damage, even if
    // an intact member came before it.
    struct {
        std::string bytes;
        GunzipResult result;
    } const cases[] = {
        {"", GunzipResult::NotGzip},
        {"abc", GunzipResult::NotGzip},
        {packed.substr(0, 9), GunzipResult::NotGzip},
        {named.substr(0, 13), GunzipResult::NotGzip},
        {packed.substr(0, 10), GunzipResult::Damaged},
        {packed.substr(0, packed.size() - 1), GunzipResult::Damaged},
        {altered, GunzipResult::Damaged},
        {wrongSum, GunzipResult::Damaged},
        {packed + altered, GunzipResult::Damaged},
        {named, GunzipResult::Done},
    };
    for (const auto& [bytes, result] : cases) {
        std::string text = "before";
        EXPECT_EQ(Gunzip(bytes, text), result) << ToHex(bytes);
        // The target keeps its old text unless all went well.
        EXPECT_EQ(text == "before", result != GunzipResult::Done);
    }
}

TEST(Gzip, ReadsAllMembersUpToALimit) {
    const std::string two = Gzip(std::string(5000, 'a'), 6) + Gzip(std::string(5000, 'b'), 9);
    std::string text;
    EXPECT_EQ(Gunzip(two, text, 10'000), GunzipResult::Done);
    EXPECT_EQ(text, std::string(5000, 'a') + std::string(5000, 'b'));
    // The limit holds for the sum of the members: each has 5000 bytes and would fit alone.
    EXPECT_EQ(Gunzip(two, text, 9'999), GunzipResult::Damaged);
}

TEST(Hash, KnownDigests) {
    EXPECT_EQ(EncodeBase64(Md5("")), "1B2M2Y8AsgTpgAmY7PhCfg==");
    EXPECT_EQ(ToHex(Md5("abc")), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(ToUpperHex(Sha1("abc")), "A9993E364706816ABA3E25717850C26C9CD0D89D");
}

TEST(TextRecord, HasTheBytesOfTheFormat) {
    const std::string head = "\0\1\0\0\0\xFF\xFF\xFF\xFF\1\0\0\0\0\0\0\0\6\1\0\0\0"s;
    // The length before the text counts bytes, seven bits at a time with the lowest first; a set
    // high bit says that more follow. 300 is 2 * 128 + 44, so it is stored as 44 + 128 = AC and
    // then 2.
    const std::string longText(300, 'x');
    const std::pair<std::string, std::string> cases[] = {
        {"", "\0"s}, {"é", "\2é"}, {std::string(127, 'y'), "\x7F" + std::string(127, 'y')}, {longText, "\xAC\2" + longText}};
    for (const auto& [text, stored] : cases) {
        const std::string bytes = head + stored + "\x0B";
        EXPECT_EQ(WriteTextRecord(text), bytes);
        EXPECT_EQ(ReadTextRecord(bytes), text);
        // Every shorter piece must be refused, down to the empty one.
        for (size_t size = 0; size < bytes.size(); ++size) ASSERT_EQ(ReadTextRecord(bytes.substr(0, size)), std::nullopt) << size;
    }
    // A length of 2^35 - 1 with a single byte behind it must not lead to reading past the end.
    EXPECT_EQ(ReadTextRecord(head + "\xFF\xFF\xFF\xFF\x7F" + "x\x0B"), std::nullopt);
    EXPECT_EQ(ReadTextRecord("{\"plain\":1}"), std::nullopt);
    // The number that is 1 in the head above is 2 here in both of its places, and the reader takes
    // it as well.
    EXPECT_EQ(ReadTextRecord("\0\2\0\0\0\xFF\xFF\xFF\xFF\1\0\0\0\0\0\0\0\6\2\0\0\0\1z\x0B"s), "z");
}

}  // namespace
}  // namespace engine
