#pragma once

#include "core/Job.h"

namespace art {

// Below the artworks folder. The first serves Japanese and English, the second is a collection for Chinese.
inline constexpr const char* roundFontFile = "fonts/Boku2-Bold.otf";
inline constexpr const char* chineseFontFile = "fonts/SourceHanSansSC-Regular.otf";

void addFontJobs(Jobs& jobs);

}  // namespace art
