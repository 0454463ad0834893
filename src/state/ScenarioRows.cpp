/*
 * Carries the custom scenarios and the sandbox values between the fields of the central state and
 * their database rows. Storing builds a whole new row from the fields, and loading copies the
 * other way. The fields count from 1 but `sandData` from 0, so `custom[1]` is stored at place 0.
 */
#include "state/CV_Handler.h"
#include "state/Database.h"

#include <algorithm>

namespace {

TblCustomScenario customScenarioRow(const CV_Handler& state)
{
    TblCustomScenario row{state.uID, {}};
    for (int n = 1; n <= TblCustomScenario::kSlots; ++n) {
        row.slot[n] = {state.customScenarioSaveSet[n], state.customScenarioSaveName[n],
                       state.customScenarioSaveData[n]};
    }
    return row;
}

TblSandbox sandboxRow(const CV_Handler& state)
{
    // The parentheses matter: `IntArray{16}` would be a row with the single number 16. `std::copy`
    // does not check where the row ends, so `custom` may have at most 17 places.
    TblSandbox row{1, IntArray(16)};
    std::copy(state.custom + 1, std::end(state.custom), row.sandData.begin());
    return row;
}

}  // namespace

void CV_Handler::getCustomScenarioInformation()
{
    for (const RowOf<TblCustomScenario>& row : db->getCustomScenarioData()) {
        customScenariouID = row->User;
        for (int n = 1; n <= TblCustomScenario::kSlots; ++n) {
            customScenarioSaveSet[n] = row->slot[n].SaveSet;
            customScenarioSaveName[n] = row->slot[n].SaveName;
            customScenarioSaveData[n] = row->slot[n].SaveData;
        }
    }
}

void CV_Handler::addCustomScenarioRow()
{
    db->addCustomScenarioData(customScenarioRow(*this));
    customScenariouID = uID;
}

/// The row was stored under the user of that time. Who signs in later keeps it and takes it over.
void CV_Handler::updateCustomScenarioInformation()
{
    // Needs the old id, so the field changes only afterwards: with a row stored under 3 and user 7
    // signed in, the call gets 3 and a row that holds 7.
    db->updateCustomScenarioData(customScenariouID, customScenarioRow(*this));
    customScenariouID = uID;
}

void CV_Handler::emptyCustomScenarioData()
{
    customScenariouID = 0;
    std::fill(std::begin(customScenarioSaveSet), std::end(customScenarioSaveSet), 0);
    std::fill(std::begin(customScenarioSaveName), std::end(customScenarioSaveName), "");
    std::fill(std::begin(customScenarioSaveData), std::end(customScenarioSaveData), "");
}

void CV_Handler::getSandboxInformation()
{
    std::fill(std::begin(custom), std::end(custom), 0);
    const RowOf<TblSandbox> row = db->getSandboxData();
    if (!row) return;
    sandBoxID = row->sandID;
    sandBoxData = row->sandData;
    // A row that is too short is not used in part: `custom` then stays all 0.
    if (sandBoxData.size() >= Sandbox::kValues) std::copy_n(sandBoxData.begin(), Sandbox::kValues, custom + 1);
}

void CV_Handler::addSandBoxInformation() { db->addSandBoxData(sandboxRow(*this)); }
void CV_Handler::updateSandBoxInformation() { db->updateSandBoxData(sandboxRow(*this)); }
