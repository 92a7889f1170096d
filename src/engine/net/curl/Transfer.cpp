/*
 * Sets up a libcurl easy handle for one request, gathers the body and makes the answer. The
 * constructor leaves the handle null when the address names no host; otherwise receive collects
 * the pieces while the transfer runs, and answer is called with its result. libcurl keeps raw
 * pointers to this object and its request body, so neither may move meanwhile.
 */
#include "engine/net/curl/Transfer.h"

namespace engine {
namespace {

constexpr long mostRedirects = 8;
constexpr size_t largestBody = 64 << 20;

// libcurl would guess a scheme, and take the path of "https:///path" for its host.
bool namesHost(std::string_view url) {
    const size_t scheme = url.find("://");
    if (scheme == url.npos) return false;
    url.remove_prefix(scheme + 3);
    return !url.empty() && !url.starts_with('/');
}

}  // namespace

Transfer::Transfer(int id, HttpRequest request, double timeoutSeconds) : id(id), request_(std::move(request)) {
    if (namesHost(request_.url)) handle_ = curl_easy_init();
    if (!handle_) return;
    // Keeps libcurl from using signals for its timeouts, which do not suit a program with several
    // threads.
    curl_easy_setopt(handle_, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(handle_, CURLOPT_TIMEOUT_MS, long(timeoutSeconds * 1000));
    curl_easy_setopt(handle_, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(handle_, CURLOPT_MAXREDIRS, mostRedirects);
    curl_easy_setopt(handle_, CURLOPT_ACCEPT_ENCODING, "");
    curl_easy_setopt(handle_, CURLOPT_WRITEFUNCTION, receive);
    curl_easy_setopt(handle_, CURLOPT_WRITEDATA, this);
#if CURL_AT_LEAST_VERSION(7, 87, 0)
    curl_easy_setopt(handle_, CURLOPT_QUICK_EXIT, 1L);  // do not wait for a name server that hangs
#endif
    restrictProtocols();
    describeRequest();
}

Transfer::~Transfer() {
    // The handle goes first, as it still refers to the header list. Both calls accept null.
    curl_easy_cleanup(handle_);
    curl_slist_free_all(headers_);
}

// Holds after redirects too. What is meant to travel enciphered never goes on in the clear.
void Transfer::restrictProtocols() {
    // Compared without regard to case, so "HTTPS:" counts too. A plain http address may still be
    // redirected to https.
    const bool secure = curl_strnequal(request_.url.c_str(), "https:", 6);
#if CURL_AT_LEAST_VERSION(7, 85, 0)
    curl_easy_setopt(handle_, CURLOPT_PROTOCOLS_STR, secure ? "https" : "http,https");
#else
    curl_easy_setopt(handle_, CURLOPT_PROTOCOLS, long(secure ? CURLPROTO_HTTPS : CURLPROTO_HTTP | CURLPROTO_HTTPS));
#endif
    curl_easy_setopt(handle_, CURLOPT_SSL_VERIFYPEER, 1L);
    curl_easy_setopt(handle_, CURLOPT_SSL_VERIFYHOST, 2L);
}

void Transfer::describeRequest() {
    curl_easy_setopt(handle_, CURLOPT_URL, request_.url.c_str());
    for (const std::string& line : request_.headers) headers_ = curl_slist_append(headers_, line.c_str());
    curl_easy_setopt(handle_, CURLOPT_HTTPHEADER, headers_);
    if (request_.method != HttpRequest::Method::post) return;
    // The size is given because a body may hold zero bytes, where libcurl would otherwise stop
    // counting. The body is not copied but read from request_ while sending.
    curl_easy_setopt(handle_, CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(request_.body.size()));
    curl_easy_setopt(handle_, CURLOPT_POSTFIELDS, request_.body.data());
}

size_t Transfer::receive(char* bytes, size_t, size_t count, void* transfer) {
    std::string& body = static_cast<Transfer*>(transfer)->body_;
    // Taking fewer bytes than offered makes libcurl end the transfer with an error, so a body over
    // the limit becomes a failed answer, not a shortened one. Exactly 67108864 bytes still pass.
    if (body.size() + count > largestBody) return 0;
    body.append(bytes, count);
    return count;
}

// Moves the body out, so it is good for one call. A 404 is a success here, with its status and
// body; a failed transfer keeps the default status of -1.
HttpAnswer Transfer::answer(CURLcode result) {
    if (result != CURLE_OK) return {.url = request_.url, .tag = request_.tag};
    long status = 0;
    curl_easy_getinfo(handle_, CURLINFO_RESPONSE_CODE, &status);
    return {true, int(status), std::move(body_), request_.url, request_.tag};
}

}  // namespace engine
