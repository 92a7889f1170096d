#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/node/Node.h"

namespace engine {
class TextField;
}

class DialogButton;

// What a phone would show as a dialog of its system. It lies over the running scene and takes all touches.
class DeviceDialog : public engine::Node {
public:
    struct Content {
        std::string key;  // one dialog at a time for each
        std::string title, message;
        bool asksText = false;  // shows a text field, with the message below it
        std::string text;       // what stands in the field already
        std::string yes, no;    // captions; without `no` there is one button
        std::function<void(const std::string& typed)> onYes;
        std::function<void()> onNo;
    };

    static void show(Content content);
    static void dismiss(std::string_view key);                            // without an answer
    static bool isShown(std::string_view key = "") { return find(key); }  // without a key, any

    bool init(Content content);

    // A control as large as the screen, so that the wheel does not reach what lies below either.
    engine::Size size() const override;
    bool touchable() const override { return true; }

private:
    static DeviceDialog* find(std::string_view key);

    float addButtons(Node& panel, float bottom);  // these answer the height that they have reached
    float addMessage(Node& panel, float bottom);
    float addField(Node& panel, float bottom);
    void addFrame(Node& panel, float height);

    std::string typed() const;
    void agree();
    void decline();

    Content content_;
    DialogButton* yes_ = nullptr;
    engine::TextField* field_ = nullptr;
};
