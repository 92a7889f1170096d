/*
 * Finds an emoji for a text by looking its words up in a fixed table of English names. emojiFor
 * splits the text, walks the words from left to right and asks emojiNamed first about a word with
 * its neighbour, then about the word alone, so the place in the text decides before the order of
 * the table does. The results are views of the table's own literals, so they outlive the text and
 * the word list they were found with.
 */
#include "kit/Subject.h"

#include "core/Strings.h"

namespace art {
namespace {

// clang-format off
constexpr std::pair<std::string_view, std::string_view> subjects[] = {
    {"apple", "🍎"}, {"banana", "🍌"}, {"cherry", "🍒"}, {"cherries", "🍒"}, {"grape", "🍇"}, {"lemon", "🍋"},
    {"melon", "🍈"}, {"watermelon", "🍉"}, {"peach", "🍑"}, {"pear", "🍐"}, {"pineapple", "🍍"},
    {"strawberry", "🍓"}, {"strawberries", "🍓"}, {"tangerine", "🍊"}, {"mandarin", "🍊"}, {"coconut", "🥥"},
    {"mango", "🥭"}, {"tomato", "🍅"}, {"carrot", "🥕"}, {"corn", "🌽"}, {"cabbage", "🥬"}, {"vegetable", "🥕"},
    {"cucumber", "🥒"}, {"eggplant", "🍆"}, {"sweet potato", "🍠"}, {"potato", "🥔"}, {"onion", "🧅"},
    {"mushroom", "🍄"}, {"chestnut", "🌰"}, {"acorn", "🌰"}, {"pumpkin", "🎃"}, {"bread", "🍞"}, {"loaf", "🍞"},
    {"croissant", "🥐"}, {"pancake", "🥞"}, {"waffle", "🧇"}, {"cheese", "🧀"}, {"meat", "🍖"}, {"steak", "🥩"},
    {"chicken", "🍗"}, {"hamburger", "🍔"}, {"burger", "🍔"}, {"fries", "🍟"}, {"pizza", "🍕"}, {"hot dog", "🌭"},
    {"sausage", "🌭"}, {"sandwich", "🥪"}, {"egg", "🥚"}, {"salad", "🥗"}, {"popcorn", "🍿"}, {"lunch", "🍱"},
    {"cracker", "🍘"}, {"rice ball", "🍙"}, {"rice", "🍚"}, {"curry", "🍛"}, {"noodle", "🍜"}, {"ramen", "🍜"},
    {"pasta", "🍝"}, {"skewer", "🍢"}, {"oden", "🍢"}, {"sushi", "🍣"}, {"shrimp", "🍤"}, {"dumpling", "🥟"},
    {"stew", "🍲"}, {"soup", "🍲"}, {"ice cream", "🍦"}, {"shaved ice", "🍧"}, {"parfait", "🍨"}, {"doughnut", "🍩"},
    {"donut", "🍩"}, {"biscuit", "🍪"}, {"cookie", "🍪"}, {"cake", "🍰"}, {"cupcake", "🧁"}, {"pie", "🥧"},
    {"chocolate", "🍫"}, {"candy", "🍬"}, {"lollipop", "🍭"}, {"pudding", "🍮"}, {"honey", "🍯"}, {"milk", "🥛"},
    {"coffee", "☕"}, {"teapot", "🫖"}, {"tea", "🍵"}, {"sake", "🍶"}, {"wine", "🍷"}, {"beer", "🍺"},
    {"juice", "🧃"}, {"soda", "🥤"}, {"cocktail", "🍹"}, {"bottle", "🍾"}, {"cat", "🐈"}, {"dog", "🐕"},
    {"rabbit", "🐇"}, {"mouse", "🐁"}, {"squirrel", "🐿"}, {"hedgehog", "🦔"}, {"fox", "🦊"}, {"raccoon", "🦝"},
    {"teddy", "🧸"}, {"bear", "🐻"}, {"panda", "🐼"}, {"koala", "🐨"}, {"tiger", "🐅"}, {"lion", "🦁"}, {"cow", "🐄"},
    {"ox", "🐂"}, {"pig", "🐖"}, {"boar", "🐗"}, {"sheep", "🐑"}, {"goat", "🐐"}, {"horse", "🐎"}, {"deer", "🦌"},
    {"reindeer", "🦌"}, {"camel", "🐪"}, {"giraffe", "🦒"}, {"elephant", "🐘"}, {"monkey", "🐒"}, {"otter", "🦦"},
    {"bat", "🦇"}, {"bird", "🐦"}, {"chick", "🐤"}, {"duck", "🦆"}, {"swan", "🦢"}, {"owl", "🦉"}, {"penguin", "🐧"},
    {"flamingo", "🦩"}, {"parrot", "🦜"}, {"frog", "🐸"}, {"crocodile", "🐊"}, {"turtle", "🐢"}, {"snake", "🐍"},
    {"dragon", "🐉"}, {"dinosaur", "🦕"}, {"whale", "🐳"}, {"dolphin", "🐬"}, {"seal", "🦭"}, {"fish", "🐟"},
    {"goldfish", "🐠"}, {"shark", "🦈"}, {"octopus", "🐙"}, {"squid", "🦑"}, {"crab", "🦀"}, {"shell", "🐚"},
    {"coral", "🪸"}, {"snail", "🐌"}, {"butterfly", "🦋"}, {"bee", "🐝"}, {"beetle", "🪲"}, {"spider", "🕷"},
    {"web", "🕸"}, {"paw", "🐾"}, {"blossom", "🌸"}, {"rose", "🌹"}, {"hibiscus", "🌺"}, {"sunflower", "🌻"},
    {"tulip", "🌷"}, {"lotus", "🪷"}, {"bouquet", "💐"}, {"flower", "🌼"}, {"palm", "🌴"}, {"cactus", "🌵"},
    {"clover", "🍀"}, {"maple", "🍁"}, {"bamboo", "🎋"}, {"sun", "☀"}, {"moon", "🌙"}, {"star", "⭐"},
    {"cloud", "☁"}, {"rainbow", "🌈"}, {"snowman", "⛄"}, {"snowflake", "❄"}, {"fire", "🔥"}, {"firework", "🎆"},
    {"balloon", "🎈"}, {"present", "🎁"}, {"gift", "🎁"}, {"ribbon", "🎀"}, {"ticket", "🎫"}, {"trophy", "🏆"},
    {"medal", "🏅"}, {"crown", "👑"}, {"ring", "💍"}, {"gem", "💎"}, {"coin", "🪙"}, {"heart", "❤"}, {"bell", "🔔"},
    {"lantern", "🏮"}, {"candle", "🕯"}, {"kite", "🪁"}, {"doll", "🎎"}, {"mask", "🎭"}, {"ghost", "👻"},
    {"skull", "💀"}, {"bone", "🦴"}, {"robot", "🤖"}, {"ball", "⚽"}, {"dice", "🎲"}, {"puzzle", "🧩"},
    {"guitar", "🎸"}, {"piano", "🎹"}, {"trumpet", "🎺"}, {"violin", "🎻"}, {"drum", "🥁"}, {"microphone", "🎤"},
    {"radio", "📻"}, {"television", "📺"}, {"telephone", "☎"}, {"camera", "📷"}, {"film", "🎬"}, {"book", "📚"},
    {"letter", "✉"}, {"pencil", "✏"}, {"brush", "🖌"}, {"scissors", "✂"}, {"hammer", "🔨"}, {"key", "🔑"},
    {"clock", "🕰"}, {"telescope", "🔭"}, {"umbrella", "☂"}, {"broom", "🧹"}, {"basket", "🧺"}, {"bucket", "🪣"},
    {"soap", "🧼"}, {"medicine", "💊"}, {"vase", "🏺"}, {"wool", "🧶"}, {"thread", "🧵"}, {"shirt", "👕"},
    {"dress", "👗"}, {"kimono", "👘"}, {"hat", "👒"}, {"shoe", "👟"}, {"glove", "🧤"}, {"sock", "🧦"},
    {"scarf", "🧣"}, {"rucksack", "🎒"}, {"bag", "👜"}, {"glasses", "👓"}, {"car", "🚗"}, {"bus", "🚌"},
    {"truck", "🚚"}, {"tractor", "🚜"}, {"bicycle", "🚲"}, {"scooter", "🛵"}, {"train", "🚂"}, {"tram", "🚋"},
    {"boat", "⛵"}, {"canoe", "🛶"}, {"ship", "🚢"}, {"anchor", "⚓"}, {"plane", "✈"}, {"rocket", "🚀"},
    {"sled", "🛷"}, {"tent", "⛺"}, {"castle", "🏯"}, {"map", "🗺"}, {"flag", "🚩"},
};
// clang-format on

std::string_view emojiNamed(const std::string& phrase) {
    // A phrase may run on past the name by two bytes at most, which lets plain plurals through:
    // "tomatoes" has 8 bytes against 6 + 2. A plural that changes the stem needs its own entry, as
    // "cherries" does not begin with "cherry". The first fit wins, so order matters where names
    // overlap: "chicken" has 7 bytes, within the 5 + 2 allowed to "chick", and therefore stands
    // ahead of it.
    for (const auto& [name, emoji] : subjects)
        if (phrase.starts_with(name) && mentions(phrase, name) && phrase.size() <= name.size() + 2) return emoji;
    return {};
}

}  // namespace

std::string_view emojiFor(std::string_view description) {
    // Names are compared byte for byte and the table is in lower case, so a word must leave
    // wordsOf in lower case to be found.
    const std::vector<std::string> words = wordsOf(description);
    for (size_t i = 0; i < words.size(); ++i) {
        // Without the pair, "rice ball" would end as "rice" at the same word. No name in the table
        // has more than two words, so one neighbour is enough; the last word has none and is tried
        // only alone.
        if (i + 1 < words.size())
            if (const auto emoji = emojiNamed(words[i] + " " + words[i + 1]); !emoji.empty()) return emoji;
        // A hit ends the search whatever follows: "strawberry cake" gives the strawberry, because
        // the pair has 15 bytes and the name allows only 10 + 2.
        if (const auto emoji = emojiNamed(words[i]); !emoji.empty()) return emoji;
    }
    // Also the result when the description holds no words, since the loop then never runs.
    return {};
}

}  // namespace art
