/*
 * Turns the tables of sounds into jobs: one for each sound, rendered as a tune or an effect, and
 * one for the JSON list of keys and files. The tables are read and matched at once, but synthesis
 * and encoding wait until a job's function is called. By then the tables may be gone, so each job
 * carries copies of the rows it needs.
 */
#include "sounds/Sounds.h"

#include <algorithm>
#include <set>
#include <stdexcept>

#include "core/Braces.h"
#include "core/Files.h"
#include "core/Strings.h"
#include "sounds/Effect.h"
#include "sounds/Tune.h"
#include "sounds/Vorbis.h"

namespace art {
namespace {

using namespace sounds;

constexpr const char* configFile = "config/config_sound.json";
constexpr double tuneCost = 2500, costPerEffectSecond = 40;

struct Sound {
    std::string key, file;
    bool loop;
    double seconds;
    Row row;
};

std::vector<Sound> readSounds(const std::string& data) {
    std::vector<Sound> sounds;
    std::set<std::string> keys;
    forEachRow(readTable(data + "sounds.tsv"), [&](const Row& row) {
        // Key and file are expanded as one string, so each result carries a key with the file that
        // belongs to it.
        for (const std::string& filled : expand(row["key"] + '\t' + row["file"])) {
            const auto cells = split(filled, "\t");
            if (!keys.insert(cells[0]).second) row.fail(cells[0] + " stands twice");
            sounds.push_back({cells[0], cells[1], row["kind"] == "loop", row.decimal("seconds"), row});
        }
    });
    return sounds;
}

// Gives the first match or null; the pointer is good only as long as the table is.
const Row* rowWithKey(const Table& table, const std::string& key) {
    const auto found = std::ranges::find_if(table, [&](const Row& row) { return row["key"] == key; });
    return found == table.end() ? nullptr : &*found;
}

Job soundJob(const Sound& sound, const Row& recipe, double cost, const std::function<Mix()>& perform) {
    const auto make = [=](const std::string& artworks) {
        const Mix mix = blaming(recipe, perform);
        // Longer is fine: 2 seconds ask for at least 88200 samples.
        if (mix.length() < samplesIn(sound.seconds)) recipe.fail("it is shorter than sounds.tsv asks");
        writeFile(artworks + sound.file, encodeVorbis(mix));
    };
    return {{"sounds"}, {sound.file}, sound.row.text() + recipe.text(), cost, make};
}

Job tuneJob(const Sound& sound, const Row& tune, const Table& styles) {
    const Row* style = rowWithKey(styles, tune["style"]);
    if (!style) tune.fail("no style is called " + tune["style"]);
    // The effects are in C and sound at any time: only its neighbours bear them.
    if (std::abs(tune.number("transpose")) != 5 && tune.number("transpose") != 0)
        tune.fail("the effects clash with that key; transpose by 0, 5 or -5");
    // The style is copied, since the pointer leads into a table that addSoundJobs drops when it
    // returns.
    Job job = soundJob(sound, tune, tuneCost, [tune, style = *style] { return playTune(tune, style); });
    // The style shapes the result as the tune's own row does, so its text belongs to the inputs
    // too.
    job.inputs += style->text();
    return job;
}

Job effectJob(const Sound& sound, const Row& effect) {
    // An effect of 3 seconds costs 120, against 2500 for a tune.
    return soundJob(sound, effect, costPerEffectSecond * sound.seconds,
                    [=] { return playEffect(effect, sound.seconds, sound.loop); });
}

std::string configList(const std::vector<Sound>& sounds, bool music) {
    std::string list;
    for (const Sound& sound : sounds) {
        // Keys that contain _BGM go to the one list, the others to the other.
        if (contains(sound.key, "_BGM") != music) continue;
        list += list.empty() ? "\n" : ",\n";
        list += R"(    {"name": ")" + sound.key + R"(", "file": ")" + sound.file + "\"}";
    }
    return '[' + list + "\n  ]";
}

Job configJob(const std::vector<Sound>& sounds) {
    const std::string json =
        "{\n  \"BGM\": " + configList(sounds, true) + ",\n  \"SFX\": " + configList(sounds, false) + "\n}\n";
    // The finished text serves as both the input and the content.
    return {{"sounds"}, {configFile}, json, 1, [=](const std::string& to) { writeFile(to + configFile, json); }};
}

}  // namespace

void addSoundJobs(Jobs& jobs, const std::string& data) {
    const Table tunes = readTable(data + "sounds/tunes.tsv"), styles = readTable(data + "sounds/styles.tsv");
    const Table effects = readTable(data + "sounds/effects.tsv");
    const std::vector<Sound> sounds = readSounds(data);
    for (const Sound& sound : sounds) {
        const Row *tune = rowWithKey(tunes, sound.key), *effect = rowWithKey(effects, sound.key);
        if (!tune && !effect) sound.row.fail(sound.key + " is neither in tunes.tsv nor in effects.tsv");
        // A key in both tables is played as a tune.
        jobs.push_back(tune ? tuneJob(sound, *tune, styles) : effectJob(sound, *effect));
    }
    jobs.push_back(configJob(sounds));
}

}  // namespace art
