#include "localisation/Language.h"
#include "platform/Random.h"
#include "state/CV_Handler.h"
#include "state/SaveManager.h"

#include <gtest/gtest.h>

namespace {

/// Each test begins as the first start of the program does, whatever the tests before it have left.
class FreshStart : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override
    {
        CV_Handler::Instance->reset();
        SaveManager::dropDraft();
        SaveManager::SaveData() = {};
        SaveManager::takeFailure();
        SaveManager::takeDamagedFile();
        Language::GlobalLanguageVariable = 1;
        Random::source().seed(1);
    }
};

const bool kListens = [] {
    testing::UnitTest::GetInstance()->listeners().Append(new FreshStart);
    return true;
}();

}  // namespace
