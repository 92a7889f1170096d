#pragma once

#include <functional>
#include <string>
#include <vector>

void report(const std::string& name, double value, const char* unit = "");
inline void reportMilliseconds(const std::string& name, double value) { report(name, value, "ms"); }

double millisecondsOf(const std::function<void()>& work);
double processorMilliseconds();  // that this process has used so far, in all its threads
double medianOf(std::vector<double> values);
double medianMilliseconds(int runs, const std::function<void()>& work);

long allocationsSoFar();  // on this thread
