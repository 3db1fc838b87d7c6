#include <gtest/gtest.h>

#include <iostream>

#include "tests/Seed.h"

// Where a driver's thread-local memory lies by chance at a certain place in its page, the leak checker misreads it and breaks off at the
// end of the run ("Tracer caught signal 11"). It finds the same leaks without this memory.
extern "C" const char* __asan_default_options() { return "intercept_tls_get_addr=0"; }

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    if (!GTEST_FLAG_GET(list_tests)) std::cout << "SEED=" << Seed() << std::endl;  // also for who breaks off
    return RUN_ALL_TESTS();
}
