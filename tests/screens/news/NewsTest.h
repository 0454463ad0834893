#pragma once

#include "NewGame.h"
#include "platform/Machine.h"
#include "screens/ScreenKinds.h"

#include <gtest/gtest.h>

/// A new game of France, with the screens to look at it.
class NewsTest : public testing::Test {
protected:
    static constexpr int kAlgeria = 3, kFrance = 58, kGermany = 62, kItaly = 79;

    NewsTest()
    {
        machine() = Machine{};
        newGame();
    }

    /// As if its opener had shown it, with the frame in which it makes its rows.
    template <class Kind>
    Kind& open(ScreenName name)
    {
        switchScreen(ScreenName::popExitGame);
        switchScreen(name);
        scene.frame(0.01);
        return dynamic_cast<Kind&>(screens.get(name));
    }

    static std::vector<std::string> texts(const RowList& list)
    {
        std::vector<std::string> found;
        for (const Row& row : list.rows) found.push_back(row.text);
        return found;
    }

    CV_Handler& game = *CV_Handler::Instance;
    Scene scene;
    Screens screens;
};
