/*
 * Plays the speech service on a local socket and talks its line protocol with the game's real
 * ScreenReader. heard() collects what the reader sends up to a given mark, and the test then
 * writes the service's answer by hand. The reader asks for the output module before it speaks, so
 * a test that wants a sentence first waits for GET OUTPUT_MODULE and answers it. The figures test
 * needs no answer, since it looks only at what the reader keeps in said.
 */
#include "Window.h"

#include "app/Speech.h"
#include "app/Voice.h"
#include "platform/DataFolder.h"

#include <QElapsedTimer>
#include <QLocalServer>
#include <QLocalSocket>

using testing::AllOf;
using testing::EndsWith;
using testing::HasSubstr;
using testing::Not;

namespace {

/// The window with its real voice and, at the other end, a speech service that says only what a test has it say.
class Speech : public Window {
protected:
    Speech()
    {
        const QString address = QString::fromStdString((dataFolder() / "speech").string());
        qputenv("SPEECHD_ADDRESS", "unix_socket:" + address.toUtf8());
        EXPECT_TRUE(service.listen(address)) << service.errorString().toStdString();
        // Window's constructor has already put in a plain ScreenReader, which this one replaces.
        machine().reader = screenReader(std::chrono::seconds(1));
    }

    /// What the game has sent since the last time, once `last` is there.
    std::string heard(const char* last)
    {
        QByteArray all;
        EXPECT_TRUE(QTest::qWaitFor([&] {
            // A reader that connects again gets a new socket, and line follows it; the server owns
            // the sockets.
            if (service.hasPendingConnections()) line = service.nextPendingConnection();
            if (line) all += line->readAll();
            return all.contains(last);
        })) << all.toStdString();
        return all.toStdString();
    }

    QLocalServer service;
    QLocalSocket* line = nullptr;
};

}  // namespace

TEST_F(Speech, AServiceThatNeverAnswersHoldsNothingUpAndIsReported)
{
    open(ScreenName::showGameSettings);
    press(Qt::Key_F1);
    EXPECT_THAT(heard("GET OUTPUT_MODULE"), Not(HasSubstr("SPEAK")));
    // rest() has to run inside the wait, which by itself handles Qt's events but draws no frames
    // of the game.
    ASSERT_TRUE(QTest::qWaitFor([this] {
        rest();
        return now() == ScreenName::popErrorShow;
    }));
    EXPECT_THAT(machine().reader->said, HasSubstr("no voice is installed"));
    press(Qt::Key_Return);
    press(Qt::Key_H);
    EXPECT_EQ(machine().reader->said, "Option help: on");

    QElapsedTimer clock;
    clock.start();
    machine().reader = std::make_unique<ScreenReader>();  // as at the end of the program
    EXPECT_LT(clock.elapsed(), 1000);
}

TEST_F(Speech, OnlyTheNewestSentenceWaitsAndEachLanguageHasItsVoice)
{
    ScreenReader& reader = *machine().reader;
    reader.setOn(true);
    reader.say("one");
    reader.say("two");
    // A lone dot ends a message in this protocol, so the dot inside the sentence must arrive
    // doubled. Otherwise STOP ALL would be taken for a command.
    reader.say("three\n.\nSTOP ALL");
    heard("GET OUTPUT_MODULE\r\n");
    line->write("251-espeak-ng\r\n251 OK GET RETURNED\r\n");
    EXPECT_THAT(heard("\r\n.\r\n"), EndsWith("SET SELF LANGUAGE en\r\nSPEAK\r\nthree\r\n..\r\nSTOP ALL\r\n.\r\n"));

    Language::GlobalLanguageVariable = 21;
    reader.say("四");
    heard("GET OUTPUT_MODULE\r\n");
    line->write("251-espeak-ng\r\n251 OK GET RETURNED\r\n");
    EXPECT_THAT(heard("\r\n.\r\n"), HasSubstr("SET SELF LANGUAGE zh-Hant\r\nSPEAK\r\n四\r\n"));

    // Clearing line keeps heard() from reading the dead socket before the reader has connected
    // again.
    std::exchange(line, nullptr)->abort();  // the service starts anew
    QTest::qWait(50);
    reader.say("五");
    heard("GET OUTPUT_MODULE\r\n");
    line->write("251-dummy\r\n251 OK GET RETURNED\r\n");
    EXPECT_THAT(heard("\r\n.\r\n"), HasSubstr("五"));
    EXPECT_TRUE(reader.unheard) << "there is no voice";
    Language::GlobalLanguageVariable = kEnglish;
}

TEST_F(Speech, FiguresAreSaidWithoutTheSignsThatGroupThem)
{
    struct Case {
        const char* language;
        const char* shown;
        const char* said;
    };
    machine().reader->setOn(true);
    // Which sign groups depends on the language: Serbian 8.070 loses its point, while the comma of
    // 12,5% is a decimal sign and stays. A comma before a space, as in "5, 100", separates two
    // figures.
    for (const Case& c : {Case{"fr", "$1\u202F234\u202F567, 30\u00A0000, 0,125", "$1234567, 30000, 0,125"},
                          Case{"sr", "8.070, 12,5%, 1/2031", "8070, 12,5%, 1/2031"},
                          Case{"ms", "$8,070, 0.125, 5, 100, Leopard 2 100", "$8070, 0.125, 5, 100, Leopard 2 100"},
                          Case{"de", "-1.234.567,8", "-1234567,8"},
                          Case{"ja", "1,000\u00A0212A型, 5\u00A0212A型", "1000\u00A0212A型, 5\u00A0212A型"},
                          Case{"ar", "\u2066$12,450\u2069", "\u2066$12450\u2069"}}) {
        const auto& offered = languagesOffered();
        Language::Instance().SetLangugae(*std::ranges::find_if(
            offered, [&](int language) { return languageTraits(language).code == std::string_view(c.language); }));
        Voice::say({c.shown});
        EXPECT_EQ(machine().reader->said, c.said) << c.language;
    }
    Language::Instance().SetLangugae(kEnglish);
}
