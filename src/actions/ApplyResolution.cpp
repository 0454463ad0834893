#include "actions/ApplyResolution.h"

#include "actions/SetRelation.h"
#include "rules/UnitedNations.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"

using namespace RelationsValue;
using namespace UnitedNations;

namespace {

CV_Handler& game = *CV_Handler::Instance;

}  // namespace

void unRelationsUpdate(int targetCountryID, int resolutionType)
{
    const auto change = [resolutionType](int of, int toward) {
        if (relationOf(of, of) != kIndependent) return;
        int& level = game.db->getRelationsDataID(of)->RelationsCountryData[toward];
        level = relationAfter(resolutionType, level);
    };
    for (int country = 1; country <= kCountries; ++country) {
        change(country, targetCountryID);
        change(targetCountryID, country);
    }
}
