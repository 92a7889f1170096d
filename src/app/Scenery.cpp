#include "app/Scenery.h"

#include "engine/text/Label.h"
#include "foundation/LocaleManager.h"
#include "services/Game.h"
#include "town/GameLanguage.h"

using namespace engine;

// Phones go by the width and tablets by the height. A desktop can have any shape: the larger of the two holds.
void fillScreen(Node& picture) {
    const Size screen = Game::SCREEN_SIZE, size = picture.size();
    picture.position = Game::SCREEN_CENTER;
    if (size.w > 0 && size.h > 0) picture.setScale(std::max(screen.w / size.w, screen.h / size.h));
}

Ref<Sprite> makeScenery(std::string_view file) {
    Ref<Sprite> picture = Sprite::file(file);
    fillScreen(*picture);
    return picture;
}

Ref<Node> makeTitlePicture() {
    Ref<Node> picture = make<Node>();
    picture->add(makeScenery("UI/bg_01.png"));
    const std::string_view font = infoOf(LocaleManager::get().getLanguage()).font;
    Label* name = picture->add(Label::make(LocalizedString("TEXT_APP_NAME"), font, 92));
    name->position = Game::SCREEN_CENTER + Vec2(0, 90);
    name->ink = {hex("fff8e6")};
    name->fitInto({960, 160});
    name->setOutline({{getLabelColor()}, 8});
    return picture;
}
