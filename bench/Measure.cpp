/*
 * Clocks, medians and the output of figures, shared by the benchmarks.
 */
#include "Measure.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <ctime>

void report(const std::string& name, double value, const char* unit) {
    // Whole values lose their decimals: 12 prints as 12, but 12.5 as 12.50.
    std::printf("%s: %.*f%s%s\n", name.c_str(), value == int(value) ? 0 : 2, value, *unit ? " " : "", unit);
    // Main forks after reporting, and a child would print text left in the buffer again.
    std::fflush(stdout);
}

double millisecondsOf(const std::function<void()>& work) {
    const auto start = std::chrono::steady_clock::now();
    work();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

double processorMilliseconds() { return double(std::clock()) * 1000 / CLOCKS_PER_SEC; }

double medianOf(std::vector<double> values) {
    std::ranges::sort(values);
    // An even count takes the upper middle, the 49th of 96; values must not be empty.
    return values[values.size() / 2];
}

double medianMilliseconds(int runs, const std::function<void()>& work) {
    std::vector<double> times;
    for (int run = 0; run < runs; ++run) times.push_back(millisecondsOf(work));
    return medianOf(times);
}
