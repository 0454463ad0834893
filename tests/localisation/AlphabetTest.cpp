/*
 * Checks the order of the country list in several languages. A table gives a language and a few
 * names; the test makes that language current, turns the numbers from countriesByName() into names
 * and looks for the given run among them. The order follows the global language, so it has to be
 * set before the list is asked for.
 */
#include "localisation/Alphabet.h"

#include "localisation/Text.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace {

TEST(Alphabet, PutsCountriesWhereTheirLanguageLooksForThem)
{
    struct Case {
        const char* what;
        int language;
        std::vector<std::string> neighbours;
    };
    for (const Case& c : {
             Case{"accents make no difference", 10, {"Danemark", "Djibouti", "Égypte", "Émirats arabes unis"}},
             Case{"Đ is a letter after D", 6, {"Djibouti", "Đài Loan", "Đan Mạch", "Đức", "Ecuador"}},
             Case{"Ł is a letter after L", 20, {"Luksemburg", "Łotwa", "Macedonia Północna"}},
             Case{"Ə is a letter after E", 30, {"Esvatini", "Əfqanıstan", "Əlcəzair", "Fələstin"}},
             Case{"Š is a letter after S", 25, {"Sveta Lucija", "Španija", "Šri Lanka"}},
             Case{"Ch is a letter after H", 28, {"Honduras", "Chile", "Chorvatsko", "Indie"}},
             Case{"Є is a letter after Е", 41, {"Ефіопія", "Єгипет", "Ємен", "Замбія"}},
             Case{"І is a letter before Й", 41, {"Іспанія", "Італія", "Йорданія"}},
             Case{"چ is a letter before د", 18, {"چاد", "چک", "چین", "دانمارک"}},
             Case{"a vowel written first is read second", 35, {"ไทย", "นอร์เวย์", "นามิเบีย"}},
             Case{"by sound: jiā, jiǎn, jié", 15, {"加蓬", "柬埔寨", "捷克"}},
             Case{"by strokes: 3, 4", 21, {"土庫曼", "不丹", "中非共和國", "中國"}},
             Case{"kana, then characters", 42, {"レバノン", "ロシア", "韓国"}},
         }) {
        SCOPED_TRACE(c.what);
        Language::GlobalLanguageVariable = c.language;
        std::vector<std::string> names;
        for (const int country : countriesByName()) names.push_back(text(Family::COUNTYID, country));
        // The names must stand directly next to each other in this order. search() returns an
        // empty range otherwise, so another country sorted in between fails the case as well.
        EXPECT_FALSE(std::ranges::search(names, c.neighbours).empty());
    }
}

}  // namespace
