/*
 * Keeps the sandbox choices in a single row under key 1. The handler counts them from 1 and the
 * row from 0, so custom[1] is stored as sandData[0].
 */
#include "state/CV_Handler.h"
#include "state/Database.h"

#include <algorithm>

namespace {

TblSandbox sandboxRow(const CV_Handler& game)
{
    TblSandbox row{1, IntArray(16)};
    std::copy(game.custom + 1, std::end(game.custom), row.sandData.begin());
    return row;
}

}  // namespace

void CV_Handler::getSandboxInformation()
{
    std::fill(std::begin(custom), std::end(custom), 0);
    const RowOf<TblSandbox> row = db->getSandboxData();
    // A missing or short row leaves all choices at 0.
    if (row && row->sandData.size() >= Sandbox::kValues)
        std::copy_n(row->sandData.begin(), Sandbox::kValues, custom + 1);
}

void CV_Handler::addSandBoxInformation() { db->addSandBoxData(sandboxRow(*this)); }
void CV_Handler::updateSandBoxInformation() { db->updateSandBoxData(sandboxRow(*this)); }
