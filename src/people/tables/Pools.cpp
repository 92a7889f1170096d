#include "people/tables/Pools.h"

#include "town/GameManager.h"

namespace {

// What the rows ask about.
struct Setting : ItemCounts {
    GameManager& game = GameManager::get();
    const int area;
    const bool halloween = game.isInHalloween(), christmas = game.isInXmas(), newYear = game.isInNewYear();

    explicit Setting(int area) : ItemCounts(GameManager::get().counts), area(area) {}

    bool has(int facility) const { return game.amenities[area].facilityPresent[facility]; }
    bool isOpen(int hiddenMission) const { return game.getHideMission(hiddenMission, false) != -1; }
    bool hasMascot() const {
        constexpr int shop = 5;
        return game.getShopNum(shop) > 0 && game.isShopUnlockedExtra(shop) && game.getShopExtraNum(shop) == 0;
    }
};

// Takes the kinds of the rows whose condition holds, but for the characters that are out already.
class Pool {
public:
    explicit Pool(bool animals) : animals_(animals) {}

    void add(bool when, std::initializer_list<int> kinds) {
        if (!when) return;
        for (int kind : kinds) {
            const int slot = limitSlotOf({animals_, kind});
            if (slot < 0 || !GameManager::get().isOverLimit(slot)) list.push_back(kind);
        }
    }

    std::vector<int> list;

private:
    bool animals_;
};

// clang-format off
void addLocals(Pool& pool, const Setting& s) {
    pool.add(s.area <= 3,  {2, 4, 6, 8, 10, 12});
    pool.add(s.area > 3,   {1, 3, 5, 7, 9, 11});
    pool.add(true,         {13, 14, 15, 16});
    pool.add(s.area <= 9,  {3 * s.area + 20, 3 * s.area + 21, 3 * s.area + 22});
    pool.add(s.area == 11, {57, 58, 59});
    pool.add(s.area == 12, {65, 66, 67});
    pool.add(s.area == 13, {129, 130, 131});
    pool.add(s.area == 6 && s.isOpen(2), {50});
}

void addVisitors(Pool& pool, const Setting& s) {
    pool.add(s.has(0),                  {93, 94});
    pool.add(s.has(7),                  {69, 70});
    pool.add(s.has(8) && !s.set21Count, {78, 79});
    pool.add(s.set6Count >= 5,          {95});
    pool.add(s.object101Count,          {PersonKind::rabbit});
    pool.add(s.nature31Count,           {68});
    pool.add(s.nature2035Count,         {71});
    pool.add(s.property2090Count,       {72, 73});
    pool.add(s.property2105Count,       {74});
    pool.add(s.property1033Count,       {96, 97, 98, 99, 100});
    pool.add(s.property2135Count,       {101});
    pool.add(s.property2133Count,       {102, 103});
    pool.add(s.property2175Count,       {104, 105});
    pool.add(s.nature2065Count,         {106});
    pool.add(s.set14Count,              {107, 108, 109, 110});
    pool.add(s.set21Count,              {132, 133, 134, 135, 136, 137, 138, 139, 140, 141, 142, 143});
    pool.add(s.specialTileCount && s.area <= 3, {177, 179, 181, 183, 185, 187});
    pool.add(s.specialTileCount && s.area > 3,  {176, 178, 180, 182, 184, 186});
    pool.add(s.specialTileCount,        {187, 188, 189, 190, 191, 192, 193, 194, 195});
    pool.add(s.hasMascot(),             {PersonKind::shopMascot});
}

void addSeasonalPeople(Pool& pool, const Setting& s) {
    pool.add(s.halloween && s.halloweenCount,    {51, 52, 53, 54, 55, 56});
    pool.add(s.halloween && s.property2113Count, {80});
    pool.add(s.property2186Count,                {111, 112, 113, 117, 118});
    pool.add(s.property2192Count,                {114});
    pool.add(s.property2198Count,                {115});
    pool.add(s.object2086Count,                  {116});
    pool.add(s.set16Count,                       {119, 120});
    pool.add(s.halloween2021Count,               {145, 146, 147, 148, 150, 151, 152, 153, 154});
    pool.add(s.halloween2021Count && s.riverCount >= 6,   {PersonKind::kappa});
    pool.add(s.halloween2021Count && s.property2241Count, {149});

    pool.add(s.christmas && s.christmasCount,    {60, 61, 81, 82, 83, 84, 85, 86, 87, 88, 89});
    pool.add(s.christmas && s.object2104Count,   {121});
    pool.add(s.christmas && s.object2099Count,   {122});
    pool.add(s.christmas && s.property2218Count, {123, 124, 125});
    pool.add(s.christmas && s.set23Count,        {170, 171});

    pool.add(s.newYear && s.set3Count,           {62, 63, 90, 81, 82, 83, 84, 85, 86, 87, 88, 89, 172, 173, 174, 175});
    pool.add(s.newYear && s.set3Count && s.object2022Count, {64});
    pool.add(s.newYear && s.property2134Count,   {126, 127, 128});
}

void addCats(Pool& pool, const Setting& s) {
    pool.add(true,                 {18});
    pool.add(s.nature1009Count,    {31, 32});
    pool.add(s.nature1011Count,    {33});
    pool.add(s.ground1010Count,    {34});
    pool.add(s.object1006Count,    {35});
    pool.add(s.object1007Count,    {36});
    pool.add(s.shop1023Count,      {37});
    pool.add(s.shop1024Count,      {38});
    pool.add(s.shop1022Count,      {39});
    pool.add(s.set14Count,         {77});
    pool.add(s.nature2070Count,    {78, 79, 80});
    pool.add(s.property2188Count,  {81, 82});
    pool.add(s.property2189Count,  {83, 84});
    pool.add(s.property2187Count,  {85, 86});
    pool.add(s.object2088Count,    {87, 88});
    pool.add(s.set21Count,         {92});
    pool.add(s.halloween2021Count, {93});
}

void addOtherAnimals(Pool& pool, const Setting& s) {
    pool.add(true,                                {17, 19, 20, 21, 22});
    pool.add(s.area == 2 && s.isOpen(0),          {23});
    pool.add(s.area == 6 && s.isOpen(1),          {24});
    pool.add(s.object101Count,                    {29, 30});
    pool.add(s.property1045Count && s.riverCount, {40});
    pool.add(s.riverCount >= 3,                   {55, 57, 58, 61});
    pool.add(s.natureGroupCount,                  {60});
    pool.add(s.set7Count >= 5,                    {62, 62});
    pool.add(s.nature2054Count >= 10,             {63, 64, 65, 66, 67, 68, 69, 70});
    pool.add(s.has(8) && !s.set21Count,           {AnimalKind::ticketCat});

    pool.add(s.halloween && s.halloweenCount,     {26});
    pool.add(s.halloween && s.nature2006Count,    {25});
    pool.add(s.halloween && s.nature2006Total,    {50});
    pool.add(s.halloween && s.object2001Count,    {51});

    pool.add(s.christmas && s.christmasCount,     {27});
    pool.add(s.christmas && s.object2015Count,    {28});
    pool.add(s.christmas && s.object2063Count,    {54});
    pool.add(s.christmas && s.nature2084Count,    {89, 90, 91});
    pool.add(s.christmas && s.set23Count,         {94, 95, 97, 98, 102, 103, 104, 105, 106, 107, 108, 109, 110, 111, 112, 113, 114});
    pool.add(s.christmas && s.set23Count && s.property2245Count, {99, 100});
    pool.add(s.christmas && s.set23Count && s.riverCount >= 3,   {101});

    pool.add(s.newYear && s.set3Count,            {115});
}

// By area - 1.
const std::initializer_list<int> OBAKE_AREA_DATA[] = {
    {157}, {158, 159}, {162}, {160, 161}, {163}, {167}, {164, 165, 166}, {164, 165, 166}, {169}, {}, {}, {160, 161}, {162},
};
// clang-format on

}  // namespace

std::vector<int> personPool(int area) {
    const Setting setting(area);
    Pool pool(false);
    addLocals(pool, setting);
    addVisitors(pool, setting);
    addSeasonalPeople(pool, setting);
    pool.add(setting.halloween2021Count, OBAKE_AREA_DATA[area - 1]);
    return pool.list;
}

std::vector<int> animalPool(int area) {
    const Setting setting(area);
    Pool pool(true);
    addCats(pool, setting);
    addOtherAnimals(pool, setting);
    return pool.list;
}

std::vector<int> catPool(int area) {
    Pool pool(true);
    addCats(pool, Setting(area));
    return pool.list;
}

std::vector<int> areaGhosts(int area) { return OBAKE_AREA_DATA[area - 1]; }

int limitSlotOf(Figure who) {
    if (who.isPerson({78, 109, 119, 142, 153, 170, 172, 192})) return 0;  // father
    if (who.isPerson({79, 110, 120, 143, 154, 171, 173, 193})) return 1;  // mother
    if (who.isBeast({44, 77, 87, 92, 93, 102, 115})) return 2;            // their cat
    return who.isPerson({93}) ? 3 : who.isPerson({94}) ? 4 : -1;
}
