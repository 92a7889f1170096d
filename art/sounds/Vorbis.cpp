/*
 * Encodes a finished stereo mix as an Ogg Vorbis stream in memory. The Encoder writes its headers
 * on construction, takes the samples piece by piece and gathers finished pages in bytes; a last
 * write of 0 samples closes the stream and must come before bytes is taken.
 */
#include "sounds/Vorbis.h"

#include <vorbis/vorbisenc.h>

#include <algorithm>
#include <stdexcept>

namespace art::sounds {
namespace {

constexpr float quality = 0.4f;
constexpr int streamNumber = 1;  // commonly drawn by chance, which would change the bytes
constexpr size_t samplesAtOnce = 4096;

class Encoder {
public:
    Encoder() {
        vorbis_info_init(&info_);
        if (vorbis_encode_init_vbr(&info_, 2, sampleRate, quality) != 0) throw std::runtime_error("no Vorbis encoder");
        vorbis_analysis_init(&state_, &info_);
        vorbis_block_init(&state_, &block_);
        ogg_stream_init(&stream_, streamNumber);
        writeHeaders();
    }
    ~Encoder() {
        ogg_stream_clear(&stream_);
        vorbis_block_clear(&block_);
        vorbis_dsp_clear(&state_);
        vorbis_info_clear(&info_);
    }
    // The libvorbis structs point to each other and own memory, so a copy would free it twice.
    Encoder(const Encoder&) = delete;
    Encoder& operator=(const Encoder&) = delete;

    // A count of 0 ends the stream.
    void write(const Mix& mix, size_t start, size_t count) {
        // libvorbis lends the buffers; the samples count only once vorbis_analysis_wrote reports
        // them.
        float** buffers = vorbis_analysis_buffer(&state_, int(count));
        for (const size_t side : {0, 1}) std::copy_n(mix.sides()[side].data() + start, count, buffers[side]);
        vorbis_analysis_wrote(&state_, int(count));
        while (vorbis_analysis_blockout(&state_, &block_) == 1) {
            ogg_packet packet;
            vorbis_analysis(&block_, &packet);
            ogg_stream_packetin(&stream_, &packet);
        }
        // Until the end, pages are taken as they fill; the flush then brings out the rest.
        takePages(count == 0 ? ogg_stream_flush : ogg_stream_pageout);
    }

    std::string bytes;

private:
    void writeHeaders() {
        vorbis_comment comment;
        vorbis_comment_init(&comment);
        ogg_packet headers[3];
        vorbis_analysis_headerout(&state_, &comment, &headers[0], &headers[1], &headers[2]);
        for (ogg_packet& header : headers) ogg_stream_packetin(&stream_, &header);
        vorbis_comment_clear(&comment);
        // Vorbis wants the audio to begin on a fresh page, so the headers are flushed out now.
        takePages(ogg_stream_flush);
    }

    void takePages(int (*nextPage)(ogg_stream_state*, ogg_page*)) {
        // A page points into the stream's own memory and holds only until the next call, so it is
        // copied at once.
        for (ogg_page page; nextPage(&stream_, &page) != 0;) {
            bytes.append(reinterpret_cast<const char*>(page.header), size_t(page.header_len));
            bytes.append(reinterpret_cast<const char*>(page.body), size_t(page.body_len));
        }
    }

    vorbis_info info_;
    vorbis_dsp_state state_;
    vorbis_block block_;
    ogg_stream_state stream_;
};

}  // namespace

std::string encodeVorbis(const Mix& mix) {
    Encoder encoder;
    // 10000 samples go in as 4096, 4096 and 1808.
    for (size_t start = 0; start < mix.length(); start += samplesAtOnce) {
        encoder.write(mix, start, std::min(samplesAtOnce, mix.length() - start));
    }
    encoder.write(mix, 0, 0);
    return std::move(encoder.bytes);
}

}  // namespace art::sounds
