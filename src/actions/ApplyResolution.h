#pragma once

/// Every country that is independent changes its relation to the target of a passed resolution, and an independent
/// target its relation to them. Demands other than relations change nothing here.
void unRelationsUpdate(int targetCountryID, int resolutionType);
