/*
 * Connects the sound output to a local server that stays silent, and checks that stopping, playing
 * again and destroying it take less than five seconds together.
 */
#include "app/Sound.h"
#include "platform/DataFolder.h"

#include <QElapsedTimer>
#include <QLocalServer>
#include <gtest/gtest.h>

TEST(Sound, AServerThatNeverAnswersHoldsNothingUp)
{
    QLocalServer server;
    const QString address = QString::fromStdString((dataFolder() / "sound").string());
    ASSERT_TRUE(server.listen(address)) << server.errorString().toStdString();
    qputenv("PULSE_SERVER", "unix:" + address.toUtf8());

    auto sound = soundOutput();
    sound->play("gameenter", true, 0.5);
    ASSERT_TRUE(server.waitForNewConnection(10'000));
    QElapsedTimer clock;
    clock.start();
    sound->stop();
    sound->play("nonews", true, 0.5);
    // Destroys the output while its server still owes an answer.
    sound.reset();
    EXPECT_LT(clock.elapsed(), 5000);
}
