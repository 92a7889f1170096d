#pragma once

#include <string>
#include <string_view>

// For a value in a query or a form: all but letters, digits and "-._~" becomes %XX.
std::string percentEncoded(std::string_view value);

// The same address, spelt so that a shell script can do nothing with it but pass it on.
std::string withoutShellMarks(std::string_view address);

std::string httpsAddress(std::string_view host, std::string_view path);
// The path on the host that this setting names. With an empty setting the address has no host and reaches nothing.
std::string addressOn(std::string_view hostSetting, std::string_view path);

// http or https with a host, and nothing that an address cannot hold.
bool isWebAddress(std::string_view address);
// A web address whose host is that domain, or lies below it.
bool isOnDomain(std::string_view address, std::string_view domain);
bool isStoreAddress(std::string_view address);  // "market://"
// Empty, without a host, or on one that ends in ".example": nobody has filled it in. For the web and for mail.
bool isPlaceholderAddress(std::string_view address);
bool isMailAddress(std::string_view address);  // "mailto:"
