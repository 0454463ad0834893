/*
 * Checks the encryption, packing and reading of what goes to and from the server, and which
 * addresses are accepted. Expected values come largely from the openssl and gzip commands, so the
 * two directions are not merely tested against each other. Malformed input has to end in a
 * BadReply.
 */
#include "online/BadReply.h"
#include "online/Base64.h"
#include "online/CompressString.h"
#include "online/JsonObject.h"
#include "online/MCrypt.h"
#include "platform/DataFolder.h"
#include "platform/SafeAddress.h"

#include <gtest/gtest.h>

using namespace std::string_literals;

namespace {

// secretKey and IV have 16 characters each, the size of a key and of a block in AES-128-CBC.
// responseIV is written as 32 hex digits for 16 bytes.
const ServerKeys kKeys{.secretKey = "KebSbtXcuJwpnh91",
                       .IV = "IvForTheTests016",
                       .serverPassword = "TestWord011",
                       .responseIV = *MCrypt::StringToByteArray("000102030405060708090a0b0c0d0e0f"),
                       .clientCode = "TestCode2032"};

// { printf '\x12\0\0\0'; printf '{"name":"Côte+/"}' | gzip -n; } | base64
const std::string kText = R"({"name":"Côte+/"})";
// Four bytes of length, lowest first, and then the gzip data. The length 0x12 is 18: the text has
// 17 characters, and ô takes two bytes.
const std::string kPayload = "EgAAAB+LCAAAAAAAAAOrVspLzE1VslJyPrylJFVbX6kWAFC96N0SAAAA";

// Puts another length before the same gzip data.
std::string stating(const std::string& length) { return toBase64(length + fromBase64(kPayload).substr(4)); }

}  // namespace

TEST(Ciphers, GiveWhatTheOpensslCommandGives)
{
    // openssl enc -aes-128-cbc -nopad: 69 cc 02 48 a8 1f 3c 31 55 04 a5 4b bc 37 9a 84
    EXPECT_EQ(MCrypt::clientProof(kKeys), "69cc00248a81f3c3155004a54bbc379a84");
    // A byte below 0x10 gets three digits, 0f becoming 00f. This is why the 02 and 04 of the proof
    // above appear as 002 and 004.
    EXPECT_EQ(MCrypt::bytesToHex("\x00\x0f\x10\xff"s), "00000f10ff");
    // A text that fills its block gets no further block of padding.
    EXPECT_EQ(MCrypt::Encrypt("exactly 16 bytes", kKeys).size(), 16U);

    // openssl enc -aes-256-cbc -nopad -base64, with the key from openssl dgst -sha256
    EXPECT_EQ(MCrypt::EncryptString(R"({"uID":"57"})", kKeys), "h/VGMirzO4LfuM7ZNe1Paw==");
    // Decrypting keeps the zeros that fill the last block: 21 bytes of text and 11 zeros make 32.
    // The JSON parser has to accept them after the closing brace.
    const std::string user = MCrypt::DecryptString("sZM/sgCLFc1l0a4gPm9TsKiMcdCzpSm734ihivT4NEc=", kKeys);
    EXPECT_EQ(user, R"({"uID":"57","n":"?)"
                    R"(?"})" +
                        std::string(11, '\0'));
    EXPECT_EQ(JsonObject::parse(user).integer("uID"), 57);

    // In turn: three bytes, which are no whole block; a missing "="; a "=" in the middle; and a
    // character outside Base64.
    for (const char* bad : {"AAAA", "h/VGMirzO4LfuM7ZNe1Paw=", "h/VGMirz=4LfuM7ZNe1Paw==", "h/VGMirz*4LfuM7ZNe1Paw=="})
        EXPECT_THROW(MCrypt::DecryptString(bad, kKeys), BadReply) << bad;
}

TEST(Payload, ReadsWhatTheGzipCommandWritesAndTheOtherWayRound)
{
    EXPECT_EQ(CompressString::Decompress(kPayload), kText);
    EXPECT_EQ(CompressString::Decompress(CompressString::Compress("")), "");

    const std::string bytes = fromBase64(CompressString::Compress(kText));
    EXPECT_EQ(bytes.substr(0, 4), "\x12\0\0\0"s) << "bytes, not letters";
    // gzip does not know the length in front, so those four bytes are cut off. The -f below lets
    // it replace a `game` left by an earlier run.
    writeWholeFile(dataFolder() / "game.gz", bytes.substr(4));
    ASSERT_EQ(std::system(("gzip -df '" + (dataFolder() / "game.gz").string() + "'").c_str()), 0);
    EXPECT_EQ(readWholeFile(dataFolder() / "game"), kText);
}

TEST(Payload, NeverUnpacksToMoreThanItStatesOrAGameCanHave)
{
    // A stated length of 7 ends the text after seven bytes. Stating more than there is, here
    // 1048576, gives the whole text.
    EXPECT_EQ(CompressString::Decompress(stating("\x07\0\0\0"s)), R"({"name")");
    EXPECT_EQ(CompressString::Decompress(stating("\0\0\x10\0"s)), kText);

    std::string wrongSum = fromBase64(kPayload);
    // gzip data ends with four bytes of checksum and four of length, so the sixth byte from the
    // end belongs to the checksum.
    wrongSum[wrongSum.size() - 6] ^= 1;
    for (const std::string& bad : {stating("\xff\xff\xff\xff"), stating("\0\0\0\x10"s), toBase64(wrongSum),
                                   kPayload.substr(0, 32), ""s, "EgAAAA=="s, "no payload"s})
        EXPECT_THROW(CompressString::Decompress(bad), BadReply) << bad;
}

TEST(JsonObject, TakeNumbersStrictlyOrLeniently)
{
    struct Case {
        const char* json;
        std::optional<int> integer;
        int lenient;
    };
    // Without a value for `integer`, integer() has to throw. lenient() cuts fractions towards
    // zero, so "-2.9" gives -2, holds 2147483648 at the largest int, and gives 0 for what is not
    // wholly a number, such as "12 men".
    for (const Case& c : {Case{"12", 12, 12}, Case{R"(" +12 ")", 12, 12}, Case{R"("-3")", -3, -3}, Case{"1.0", {}, 1},
                          Case{R"("-2.9")", {}, -2}, Case{R"("1e2")", {}, 100}, Case{R"("")", {}, 0},
                          Case{"null", {}, 0}, Case{R"("12 men")", {}, 0}, Case{R"("nan")", {}, 0}, Case{"[1]", {}, 0},
                          Case{"2147483648", {}, 2147483647}}) {
        SCOPED_TRACE(c.json);
        const JsonObject members = JsonObject::parse(R"({"n":)"s + c.json + "}");
        EXPECT_EQ(members.lenient("n"), c.lenient);
        if (c.integer) {
            EXPECT_EQ(members.integer("n"), *c.integer);
        } else {
            EXPECT_THROW(members.integer("n"), BadReply);
        }
    }
}

TEST(SafeAddress, IsHttpsOrThisMachine)
{
    for (const char* safe : {"https://example.org", "http://127.0.0.1", "http://localhost:8080/x", "http://[::1]:1"})
        EXPECT_TRUE(isSafeAddress(safe)) << safe;
    // The whole host counts, not how the address begins: 127.0.0.1.example.org is another machine,
    // and what stands before an @ is a user name, so the host there is example.org.
    for (const char* unsafe : {"", "http://example.org", "http://127.0.0.1.example.org", "http://localhost@example.org",
                               "http://localhost:1@example.org/", "file:///etc/passwd"})
        EXPECT_FALSE(isSafeAddress(unsafe)) << unsafe;
}
