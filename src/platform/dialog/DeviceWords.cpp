/*
 * Holds the device's own texts in a fixed table and picks the row for the game's language. The
 * rows are filled by position, so a text added to or moved in DeviceWords has to change in each
 * row at the same place.
 */
#include "platform/dialog/DeviceWords.h"

#include "platform/CommonFunction.h"

namespace {

// clang-format off
constexpr DeviceWords allWords[] = {
    {"en", "Close", "OK", "Cancel", "Name",
     "Picture saved", "The picture could not be saved", "Your best score", "T", "Achievements",
     "Not available", "This copy of the game has no address for it.", "Cannot write ",
     "No permission to read and write ", "The settings must name the full path of this folder: "},
    {"ja", "とじる", "OK", "キャンセル", "なまえ",
     "画像を保存しました", "画像を保存できませんでした", "ベストスコア", "兆円", "実績",
     "利用できません", "このゲームには、宛先が設定されていません。", "書きこめません：", "読み書きする権限がありません：",
     "設定には、このフォルダのフルパスを書いてください："},
    {"zh", "關閉", "確定", "取消", "名字",
     "圖片已儲存", "無法儲存圖片", "你的最高紀錄", "兆", "成就",
     "無法使用", "這份遊戲還沒有設定對應的位址。", "無法寫入：", "沒有讀寫權限：",
     "請在設定中填寫此資料夾的完整路徑："},
    {"sh", "关闭", "确定", "取消", "名字",
     "图片已保存", "无法保存图片", "你的最高纪录", "兆", "成就",
     "无法使用", "这份游戏还没有设置对应的地址。", "无法写入：", "没有读写权限：",
     "请在设置中填写此文件夹的完整路径："},
};
// clang-format on

}  // namespace

const DeviceWords& deviceWords() {
    // Looked up anew at each call, so a change of the game's language counts from the next call
    // on.
    for (const DeviceWords& words : allWords) {
        if (words.language == CommonFunction::get().gameLanguage) return words;
    }
    // A language without a row gets the first one, so English has to stay at the top.
    return allWords[0];
}
