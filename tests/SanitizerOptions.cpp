// The address sanitizer refuses to start behind a library that /etc/ld.so.preload names, though it works there too.
extern "C" const char* __asan_default_options() { return "verify_asan_link_order=0"; }

// The sanitizers of g++ 12 guess the extent of a loaded library's thread-local block from its address. Now and then
// they guess wrong for GL's, and the leak check crashes at the exit. Leaks are found without that guess too.
extern "C" const char* __lsan_default_options() { return "intercept_tls_get_addr=0"; }

// What a GL driver keeps or forgets of its own, down to the end, is no leak of the game's.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libEGL_mesa\nleak:libGLX_mesa\nleak:libgallium\nleak:_dri.so\n";
}

// It must stay loaded until then, or its leaks bear no name.
extern "C" int dlclose(void*) { return 0; }
