/*
 * Builds the shared tab window for facilities and lists its rows from the stored river choice.
 */
#pragma once

#include "catalogue/TabWindow.h"

// The public facilities: one list, without filters.
class FacilityWindow : public TabWindow {
public:
    bool init(CatalogueMemory& memory, bool riverOnly) {
        // Set before anything is listed, because showRows reads it.
        riverOnly_ = riverOnly;
        build("public_facility.png", memory, BuildType::facility, riverOnly);
        showRememberedPlace();
        return true;
    }

private:
    void showRows(std::optional<float> offset) override { list(facilityRows(riverOnly_), facilityLayout, offset); }

    bool riverOnly_ = false;
};
