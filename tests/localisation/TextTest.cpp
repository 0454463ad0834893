/*
 * Checks how texts are tidied for the screen, how typed names are protected from that, and how
 * pieces are joined. checkLanguageDirection() works by the global language, so a table case calls
 * speak() before it. The result is then tidied again and must stay the same, which rules out rules
 * that add a mark each time they run.
 */
#include "localisation/Text.h"

#include <gtest/gtest.h>

namespace {

class Texts : public testing::Test {
protected:
    static void speak(int langID) { Language::GlobalLanguageVariable = langID; }
};

struct Finished {
    int language;
    const char* text;
    const char* shown;
};

TEST_F(Texts, AreTidiedLineByLine)
{
    // The raw strings hold a backslash and an n, not a line break; tidying makes the break, also
    // after two backslashes, and drops the backslash of \tab. A capital is set at the start of
    // each line, past a dash or bracket but not past a figure: "(levels)" becomes "(Levels)" while
    // "5% economy" stays.
    for (const Finished& c : {
             Finished{1, "economy", "Economy"},
             Finished{1, "  tanks  :  5 ,units ( old ) ", "Tanks: 5,units (old)"},
             Finished{1, ", no comma at the ends, ", "No comma at the ends"},
             Finished{1, "choose:: one", "Choose: one"},
             Finished{1, "choose: : one", "Choose: one"},
             Finished{1, R"(first\nsecond\n\n- third)", "First\nSecond\n\n- Third"},
             Finished{1, R"(two \\n lines and a \tab)", "Two\nLines and a tab"},
             Finished{1, "5% economy", "5% economy"},
             Finished{1, "+5% tanks", "+5% tanks"},
             Finished{1, "(levels)", "(Levels)"},
             Finished{1, "", ""},
         }) {
        SCOPED_TRACE(c.text);
        speak(c.language);
        EXPECT_EQ(Language::checkLanguageDirection(c.text), c.shown);
        EXPECT_EQ(Language::checkLanguageDirection(c.shown), c.shown) << "a second time changes nothing";
    }
}

TEST_F(Texts, FollowTheirLanguage)
{
    // Marks between digits belong to the number: in language 5, "12,5%" becomes "%12,5", but the
    // comma with a space in "3, 4%" separates two numbers and the sign moves only before the 4.
    // For the same reason 12:30 gets no space in language 10 and 1,000 keeps its comma in language
    // 15. There, wide marks appear only in texts with Chinese characters, so an untranslated one
    // keeps its own. In language 4 the opening mark goes to the start of the question, after "Sí.
    // ", not of the whole text.
    for (const Finished& c : {
             Finished{5, "industry", "İndustry"},
             Finished{5, "ılık", "Ilık"},
             Finished{12, "ijzer", "IJzer"},
             Finished{23, "ეკონომიკა", "ეკონომიკა"},
             Finished{19, "πόλεμος?", "Πόλεμος;"},
             Finished{4, "atacar a Francia?", "¿Atacar a Francia?"},
             Finished{4, "Sí. de qué lado está?", "Sí. ¿de qué lado está?"},
             Finished{10, "prix: 5, d'accord?", "Prix\u00A0: 5, d'accord\u202F?"},
             Finished{10, "à 12:30", "À 12:30"},
             Finished{10, "+5% chars, 3\u00A0%", "+5\u00A0% chars, 3\u00A0%"},
             Finished{15, "坦克: 5 辆, 战机 (旧).", "坦克：5辆，战机（旧）。"},
             Finished{15, "资金: 1,000 - PzH 2000", "资金：1,000 - PzH 2000"},
             Finished{15, "waiting: for a translation.", "Waiting: for a translation."},
             Finished{42, "戦車, 空母", "戦車、空母"},
             Finished{42, "購入: 158\u00A0パンデュールII", "購入：158\u00A0パンデュールII"},
             Finished{37, "युद्ध.", "युद्ध।"},
             Finished{35, "สงคราม ปตอ. .", "สงคราม ปตอ."},
             Finished{5, "+10% zırh, %20 ila 90", "+%10 zırh, %20 ila 90"},
             Finished{5, "12,5%, 1.000% (3, 4%)", "%12,5, %1.000 (3, %4)"},
         }) {
        SCOPED_TRACE(c.text);
        speak(c.language);
        EXPECT_EQ(Language::checkLanguageDirection(c.text), c.shown);
        EXPECT_EQ(Language::checkLanguageDirection(c.shown), c.shown) << "a second time changes nothing";
    }
}

TEST_F(Texts, FromTheRightStayInReadingOrderAndSaySoOnEachLine)
{
    // U+200F is the right-to-left mark. A line takes its direction from its first strong letter,
    // so one that begins with "F-16" would run from the left without it, and each line needs its
    // own.
    for (const int langID : {2, 3, 18, 22}) {
        speak(langID);
        EXPECT_EQ(Language::checkLanguageDirection(R"(F-16 طائرة\nيران)"), "\u200FF-16 طائرة\n\u200Fيران");
    }
    speak(2);
    EXPECT_EQ(Language::checkLanguageDirection("حرب, سلام?"), "\u200Fحرب، سلام؟");
    // U+2066 and U+2069 enclose a figure that has a sign or unit and keep it running from the
    // left, so that $ or the minus stays on its side. Figures already enclosed must not be
    // enclosed again.
    const std::string money = Language::checkLanguageDirection("المال: $12,450 مليون, 80 km² (-5%)");
    EXPECT_EQ(money, "\u200Fالمال: \u2066$12,450\u2069 مليون، \u206680 km²\u2069 (\u2066-5%\u2069)");
    EXPECT_EQ(Language::checkLanguageDirection(money), money);
    EXPECT_EQ(Language::checkLanguageDirection("$12٬450٬000"), "\u200F\u2066$12٬450٬000\u2069");
    EXPECT_EQ(Language::checkLanguageDirection("10% و5%"), "\u200F\u206610%\u2069 و\u20665%\u2069");
    // These figures get no enclosure: by itself, the 2 would be laid out to the left of "Leopard".
    for (const char* name : {"Leopard 2", "Merkava Mk 4", "Type 212A", "رعد-2"})
        EXPECT_EQ(Language::checkLanguageDirection(name), "\u200F" + std::string(name)) << "its figure stays with it";
}

TEST_F(Texts, KeepWhatPeopleTyped)
{
    // typed() encloses a name in U+2068 and U+2069, and shown() leaves what is between them alone:
    // double spaces, the space before the colon and the small first letter stay, and \n in a path
    // is no line break.
    EXPECT_EQ(shown(typed("bob  : the, 2nd"), "joined"), "\u2068bob  : the, 2nd\u2069 joined");
    EXPECT_EQ(shown(typed(R"(C:\new)")), "\u2068C:\\new\u2069");
    // A U+2069 inside the name would end the enclosure early, so such marks are taken out. Line
    // breaks, U+2028 included, become spaces, and a long name is cut to 64 letters and an
    // ellipsis.
    EXPECT_EQ(typed("ab\u202Ecd\u2069"), "\u2068abcd\u2069") << "a name cannot turn the text around it";
    EXPECT_EQ(typed("a\nb\u2028c"), "\u2068a b c\u2069");
    EXPECT_EQ(typed(std::string(250, 'W')), "\u2068" + std::string(64, 'W') + "…\u2069");
    EXPECT_TRUE(isBlank("") && isBlank(" \u00A0\u3000\u200B"));
    EXPECT_FALSE(isBlank(" . ") || isBlank("西") || isBlank("🦀"));
}

TEST_F(Texts, AreJoinedFromPieces)
{
    EXPECT_EQ(shown(Node::troops), "Troops");
    EXPECT_EQ(shown(labelled(Node::troops, 5)), "Troops: 5");
    // A label that brings its own colon does not get a second one, and an empty label gets none.
    EXPECT_EQ(shown(labelled("choose:", "one")), "Choose: one");
    EXPECT_EQ(shown(labelled("", "one")), "One");
    EXPECT_EQ(shown(standingAlone("– sells nothing – yet")), "Sells nothing – yet");
    EXPECT_EQ(turns(1), "1 turn");
    EXPECT_EQ(turns(12), "12 turns");
    EXPECT_EQ(levels(1), "1 level");
    EXPECT_EQ(levels(2), "2 levels");
    EXPECT_EQ(listed({"France", "", "Iran"}), "France, Iran");
    EXPECT_EQ(text(Family::COUNTYID, 62), "Germany");
    // Countries end at 180; a number beyond them gives an empty text, not one of the next family.
    EXPECT_EQ(text(Family::COUNTYID, 181), "");
}

}  // namespace
