#pragma once

#include <functional>
#include <string>
#include <vector>

void report(const std::string& name, double value, const char* unit = "");

double millisecondsOf(const std::function<void()>& work);
double medianOf(std::vector<double> values);
double medianMilliseconds(int runs, const std::function<void()>& work);

long allocationsSoFar();  // on this thread
