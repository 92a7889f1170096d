#include "Groups.h"

namespace art {

Jobs planJobs(const std::string& data) {
    Jobs jobs;
    return jobs;
}

}  // namespace art
