/*
 * Steps coroutines by hand through a Scene and notes in a list how far they have come. Each call
 * of frame passes time, and a routine goes on when its frame, its seconds or its reply has come.
 * The routines outer and inner serve two tests, one watching the order of the steps, the other the
 * rest the scene reports.
 */
#include "platform/Scene.h"
#include "platform/Machine.h"

#include <gtest/gtest.h>

namespace {

class Worker : public Component {
public:
    using Component::start;
};

Routine inner(std::vector<std::string>& done)
{
    done.push_back("inner");
    co_await seconds(0.5);
    done.push_back("inner later");
}

Routine outer(std::vector<std::string>& done, Reply<WebReply> reply)
{
    done.push_back("begun");
    co_await nextFrame();
    done.push_back("next frame");
    co_await inner(done);
    const WebReply answer = co_await reply;
    done.push_back(answer.body);
}

using Steps = std::vector<std::string>;

}  // namespace

TEST(Scene, ARoutineGoesOnOverFramesTimeAndReplies)
{
    Scene scene;
    Steps done;
    const Reply<WebReply> reply;
    scene.start(outer(done, reply));
    EXPECT_EQ(done, (Steps{"begun"})) << "it runs to its first wait at once";
    scene.frame(0.3);
    EXPECT_EQ(done, (Steps{"begun", "next frame", "inner"}));
    // Of the 0.5 seconds 0.3 have passed; the next frame makes it 0.6 and wakes inner.
    scene.frame(0.3);
    EXPECT_EQ(done.size(), 3U);
    scene.frame(0.3);
    EXPECT_EQ(done.back(), "inner later");
    scene.frame(0.3);
    // The routine holds a copy of this reply, and both share one answer.
    reply.give({.arrived = true, .body = "hello"});
    scene.frame(0.3);
    EXPECT_EQ(done.back(), "hello");
}

TEST(Scene, ARoutineEndsWithItsComponentEvenWhenItHidesItItself)
{
    // With 1 the component hides while start is still running the routine, with 2 during a frame.
    for (const int last : {1, 2}) {
        Scene scene;
        Worker worker;
        worker.setActive(true);
        int steps = 0;
        // Parameters instead of captures: they are copied into the coroutine, which outlives this
        // temporary lambda.
        worker.start([](Worker& self, int& count, int hidesAt) -> Routine {
            for (;;) {
                if (++count == hidesAt) self.setActive(false);
                co_await nextFrame();
            }
        }(worker, steps, last));
        for (int i = 0; i < 5; ++i) scene.frame(0.01);
        EXPECT_EQ(steps, last);
    }
}

TEST(Scene, AFailureInARoutineReachesWhoeverRunsTheFrame)
{
    Scene scene;
    scene.start([]() -> Routine {
        co_await nextFrame();
        throw std::runtime_error("broken");
    }());
    EXPECT_THROW(scene.frame(0.01), std::runtime_error);
    EXPECT_NO_THROW(scene.frame(0.01)) << "it has ended";
}

TEST(Scene, RestsForAsLongAsItsRoutinesWait)
{
    Scene scene;
    Steps done;
    const Reply<WebReply> reply;
    scene.start(outer(done, reply));
    EXPECT_EQ(scene.secondsOfRest(), 0);
    scene.frame(0);
    // 0.125 and 0.375 are exact in binary, so the remaining time can be compared for equality.
    scene.frame(0.125);
    EXPECT_EQ(scene.secondsOfRest(), 0.375);
    scene.frame(0.375);
    EXPECT_EQ(scene.secondsOfRest(), kForEver);
    reply.give({});
    EXPECT_EQ(scene.secondsOfRest(), 0);
}
