/*
 * Checks how language files are read, refused and replaced, first with the shipped files and then
 * with generated ones. LanguageData takes its texts by position, so order and number of elements
 * matter as much as their content. The fixture LanguageService hands Language a reader that
 * generates files and records their paths, which shows what was read and where a text came from.
 * The current language is global and the settings are shared, so the tests set or reset what they
 * depend on.
 */
#include "localisation/Language.h"

#include "platform/Assets.h"
#include "platform/DataFolder.h"
#include "state/SaveManager.h"

#include <gmock/gmock.h>

#include <gtest/gtest.h>

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size);  // LanguageFuzz.cpp

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

/// A language file whose texts are all `text`.
std::string languageFile(const std::string& text, std::size_t elements = kNodes)
{
    // `text` goes in unescaped, so entities and broken bytes reach the parser as they are. With
    // one element fewer than kNodes the file is well formed but incomplete.
    std::string file = "<resources>\n";
    for (std::size_t i = 0; i < elements; ++i) file += "  <t>" + text + "</t>\n";
    return file + "</resources>";
}

TEST(LanguageFiles, NameTheirTextsAsTheCodeDoes)
{
    for (const int langID : languagesOffered()) {
        const std::string path = "languages/" + std::string(languageTraits(langID).code) + ".xml";
        SCOPED_TRACE(path);
        const std::string file = readAsset(path);
        std::size_t at = file.find("<resources>");
        for (std::size_t i = 1; i <= kNodes; ++i) {
            // Texts are recognised by their indent of four spaces. The pattern is six characters
            // long, so `at` lands on the first letter of the element's name.
            at = file.find("\n    <", at) + 6;
            const std::string element = file.substr(at, file.find_first_of(" />", at) - at);
            // The comparison with '_' gives 1 or 0, which drops a leading underscore before
            // comparing. The test stops at the first difference, because one element too many or
            // too few shifts all names after it.
            ASSERT_EQ(element.substr(element.front() == '_'), nodeName(static_cast<Node>(i)));
        }
        // LanguageData accepts surplus elements silently, so a text too many has to be found here.
        EXPECT_EQ(file.find("\n    <", at), std::string::npos) << "more texts than the code knows";
        EXPECT_NO_THROW(LanguageData{file});
    }
}

TEST(LanguageFiles, HoldTheNamesOfCountriesCapitalsAndLanguagesInTheirLanguage)
{
    Language& languages = Language::Instance();
    EXPECT_EQ(languages.languageData(11)[Node::COUNTYID62], "Deutschland");
    EXPECT_EQ(languages.languageData(42)[Node::COUNTYIDONLINE62], "ドイツ");
    EXPECT_EQ(languages.languageData(7)[Node::CAPITAL133], "Москва");
    EXPECT_EQ(languages.languageData(10)[Node::TEXT_LANG_11], "allemand");
    // A damaged file would go unnoticed in this loop, since English takes its place and is not
    // empty. The test above catches that by parsing each file directly.
    for (const int langID : languagesOffered())
        for (int country = 1; country <= 180; ++country)
            for (const Family family : {Family::COUNTYID, Family::COUNTYIDONLINE, Family::CAPITAL})
                EXPECT_FALSE(languages.languageData(langID)[numbered(family, country)].empty())
                    << langID << ' ' << country;
}

TEST(LanguageData, TakesTheTextsByPosition)
{
    std::string file = "<resources a='b'><!-- for translators --><x>one &amp; <b>two</b><![CDATA[ <3]]></x><y/>";
    // <x> and <y> are texts 1 and 2, so counting starts at 2 and each <z> holds its own position.
    // The numbers expected below are therefore the positions of the nodes: GAMEDETX196 is text
    // 125.
    for (std::size_t i = 2; i < kNodes; ++i) file += "<z>" + std::to_string(i + 1) + "</z>";
    const LanguageData texts(file + "<more>than needed</more></resources>");
    EXPECT_EQ(texts[Node::BACK], "one & two <3");
    EXPECT_EQ(texts[Node::CHOOSECOUNTY1], "");
    EXPECT_EQ(texts[Node::GAMEDETX196], "125");
    EXPECT_EQ(texts[Node::MULTIPL105], "1130");
    EXPECT_EQ(texts[Node::COUNTYIDONLINE180], "2862");
    EXPECT_EQ(texts[Node::noText], "");
}

TEST(LanguageData, TellsWhatIsWrongWithADamagedFile)
{
    struct Case {
        std::string file;
        std::string message;
    };
    // A message only has to contain the given words, mainly the line or the text where reading
    // stopped. In the last two cases \xC3 begins a UTF-8 letter of two bytes that "(" cannot
    // complete, and &#xD800; is half of a surrogate pair, which is no character by itself.
    for (const Case& c : {
             Case{"", "line 1: No document element found"},
             Case{"<html></html>", "there is no element <resources>"},
             Case{"<resources>\n  <t>text</t>\n  <t>te", "line 3: "},
             Case{languageFile("text", kNodes - 1), "it ends before text " + std::to_string(kNodes) + " ("},
             Case{"<resources><a/>lost words<b/></resources>",
                  "words stand outside an element, before text 2 (CHOOSECOUNTY1)"},
             Case{languageFile("\xC3("), "damaged letters in text 1 (BACK)"},
             Case{languageFile("&#xD800;"), "damaged letters in text 1 (BACK)"},
         }) {
        // Some of these files hold thousands of texts, so a failure shows only their beginning.
        SCOPED_TRACE(c.file.substr(0, 60));
        try {
            LanguageData{c.file};
            ADD_FAILURE() << "was taken";
        } catch (const std::runtime_error& error) {
            EXPECT_THAT(error.what(), HasSubstr(c.message));
        }
    }
}

TEST(LanguageData, StandsWhatTheFuzzerFound)
{
    for (const auto& entry : std::filesystem::directory_iterator(assetsFolder() / "../tests/localisation/cases")) {
        SCOPED_TRACE(entry.path());
        const std::string input = readWholeFile(entry.path()).value();
        // There is no expectation because the function checks for itself: a text that changes when
        // tidied a second time makes it abort, which ends the whole test program. A file refused
        // with a runtime_error passes.
        LLVMFuzzerTestOneInput(reinterpret_cast<const std::uint8_t*>(input.data()), input.size());
    }
}

class LanguageService : public testing::Test {
protected:
    void SetUp() override
    {
        // The file goes before Load(), so that no language saved by an earlier test is read back
        // in.
        std::filesystem::remove(SaveManager::pathProd());
        SaveManager::Load();
    }

    // Each text is the name of its file; the German one is cut off.
    std::vector<std::string> read;
    // The lambda writes to `read`, which must stay declared above: members are built in order of
    // declaration. 500 characters end long before the last text, so the German file cannot be
    // parsed, while npos leaves the others whole.
    Language language{[this](const std::string& path) {
        read.push_back(path);
        return languageFile(path).substr(0, path == "languages/de.xml" ? 500 : std::string::npos);
    }};
};

TEST_F(LanguageService, ReadsALanguageOnceWhenItIsNeeded)
{
    EXPECT_EQ(language.languageData(10)[Node::BACK], "languages/fr.xml");
    EXPECT_EQ(language.languageData(10)[Node::close], "languages/fr.xml");
    // Two questions lead to one entry: the file is kept after the first, and English is not read
    // as long as nothing has to be replaced.
    EXPECT_THAT(read, ElementsAre("languages/fr.xml"));
}

TEST_F(LanguageService, HasEnglishWhereALanguageIsMissing)
{
    for (const int langID : {-1, 0, 1, 34, 38, 39, 43, 999})
        EXPECT_EQ(language.languageData(langID)[Node::BACK], "languages/en.xml") << langID;

    testing::internal::CaptureStderr();
    EXPECT_EQ(language.languageData(11)[Node::BACK], "languages/en.xml");
    EXPECT_EQ(language.languageData(11)[Node::close], "languages/en.xml");
    const std::string message = testing::internal::GetCapturedStderr();
    EXPECT_THAT(message, testing::MatchesRegex("Warning: languages/de.xml: line [0-9]+: .*English takes its place.\n"));
}

TEST_F(LanguageService, SwitchesEveryScreenAlsoThoseCreatedOnTheWay)
{
    struct Screen : ILanguageChangeBase {
        void ChangeLanguage(const LanguageData& languageData) override
        {
            text = languageData[Node::BACK];
            if (opens) opens();
        }
        std::string text;
        std::function<void()> opens;
    };
    std::vector<int> followed;
    language.onLanguageChanged.push_back([&](int langID) { followed.push_back(langID); });
    Screen first, late;
    first.opens = [&] {
        // This runs while SetLangugae is going through the list, and push_back may move the list's
        // storage, so that walk cannot rely on iterators or references into it. The check of the
        // size adds `late` once, although `opens` runs again at the second switch.
        if (language.languageChangeBases.size() == 1) language.languageChangeBases.push_back(&late);
    };
    language.languageChangeBases.push_back(&first);

    language.SetLangugae(10);
    EXPECT_EQ(first.text, "languages/fr.xml");
    EXPECT_EQ(late.text, "languages/fr.xml");
    EXPECT_THAT(followed, ElementsAre(10));

    language.SetLangugae(999);
    EXPECT_EQ(first.text, "languages/en.xml");
    // Listeners hear the language that is really used: 999 does not exist, so they get 1.
    EXPECT_THAT(followed, ElementsAre(10, 1));
}

TEST_F(LanguageService, StartsWithTheLanguageChosenLast)
{
    language.SetLangugae(7);
    // With the variable cleared and the settings loaded again, the 7 expected below has to come
    // from what SetLangugae saved.
    Language::GlobalLanguageVariable = 0;
    SaveManager::Load();
    language.applySavedLanguage();
    EXPECT_EQ(Language::GlobalLanguageVariable, 7);

    SaveManager::PlayerSettings().langID = 39;  // no language at all
    language.applySavedLanguage();
    EXPECT_EQ(Language::GlobalLanguageVariable, 1);
    // The unusable number is replaced in the settings too, not just for the running game.
    EXPECT_EQ(SaveManager::PlayerSettings().langID, 1);
}

TEST(LanguageNames, AreInTheCurrentLanguage)
{
    Language::GlobalLanguageVariable = 11;
    EXPECT_EQ(Language::getLanguageText(10), "Französisch");
    // Numbers without a language get the name of English, itself written in the current language.
    for (const int unnamed : {-1, 0, 38, 39, 43}) EXPECT_EQ(Language::getLanguageText(unnamed), "Englisch") << unnamed;
}

}  // namespace
