/*
 * Lists the places to which the challenge panel can send the player, each with the pin that leads
 * there. An attribute row ties a pin number and a label to one or more MissionPlace values, and
 * the constants below give the numbers. OnClickTry hands the panel to MissionShortcuts together
 * with the trophy, and falls back to PIN_CANCEL when no trophy is bound.
 */
using static VIDA.MissionPlace;

namespace VIDA;

// Match pin and place by row, not by name, since the two often differ: PIN_GOTO_SOUBI goes with
// Equipment and PIN_GOTO_BEGINNERTOP with Tips. Two rows serve two places each: Event and
// CombatPowerQuest share pin 1007, ArtifactEvolve and ArtifactLevel share 1024.
[Shortcut(PIN_GOTO_GACHA, "ガチャへ移動", Gacha)]
[Shortcut(PIN_GOTO_QUEST, "クエスト選択へ移動", Quest)]
[Shortcut(PIN_GOTO_ABILITY, "アビリティ強化画面へ移動", Ability)]
[Shortcut(PIN_GOTO_SOUBI, "装備強化画面へ移動", Equipment)]
[Shortcut(PIN_GOTO_BUYGOLD, "ゴールド購入画面へ移動", BuyGold)]
[Shortcut(PIN_GOTO_MULTI, "マルチプレイへ移動", Multi)]
[Shortcut(PIN_GOTO_ELITE, "エリートクエスト選択へ移動", Elite)]
[Shortcut(PIN_GOTO_EVENT, "イベントクエスト選択へ移動", Event, CombatPowerQuest)]
[Shortcut(PIN_GOTO_ARENA, "アリーナへ移動", Arena)]
[Shortcut(PIN_GOTO_UNIT_STR, "ユニット強化画面へ移動", UnitLevel)]
[Shortcut(PIN_GOTO_ABILITYSET, "ユニットアビリティセット画面へ移動", AbilitySet)]
[Shortcut(PIN_GOTO_UNIT_JOB, "ユニットジョブ画面へ移動", UnitJob)]
[Shortcut(PIN_GOTO_UNIT, "ユニット選択へ移動", Units)]
[Shortcut(PIN_GOTO_SHOP_NORMAL, "アンナの店へ移動", Shop)]
[Shortcut(PIN_GOTO_SHOP_TABI, "マリアの店へ移動", ShopTabi)]
[Shortcut(PIN_GOTO_SHOP_KIMAGRE, "ルイザの店へ移動", ShopKimagure)]
[Shortcut(PIN_GOTO_SHOP_MONOZUKI, "ソウルショップへ移動", ShopMonozuki)]
[Shortcut(PIN_GOTO_SHOP_TOUR, "ツアーの店へ移動", ShopTour)]
[Shortcut(PIN_GOTO_SHOP_ARENA, "闘技場交換所へ移動", ShopArena)]
[Shortcut(PIN_GOTO_SHOP_MULTI, "マルチ交換所へ移動", ShopMulti)]
[Shortcut(PIN_GOTO_SHOP_KAKERA, "魂の交換所へ移動", ShopPieces)]
[Shortcut(PIN_GOTO_SHOP_ARTIFACT, "武具の店へ移動", ShopArtifact)]
[Shortcut(PIN_GOTO_ATF_TRANS, "武具錬成画面へ移動", ArtifactTransmute)]
[Shortcut(PIN_GOTO_ATF_STRTH, "武具強化画面へ移動", ArtifactStrength)]
[Shortcut(PIN_GOTO_ATF_EVOLT, "武具進化画面へ移動", ArtifactEvolve, ArtifactLevel)]
[Shortcut(PIN_GOTO_TOWER, "塔へ移動", Tower)]
[Shortcut(PIN_GOTO_VERSUS, "対戦へ移動", Versus)]
[Shortcut(PIN_GOTO_EVENT_BEGINEER, "初心者イベントクエスト選択へ移動", BeginnerQuest)]
[Shortcut(PIN_GOTO_BEGINNERTOP, "初心者の館へ移動", Tips)]
[Shortcut(PIN_GOTO_CONCEPTCARD, "真理想札へ移動", Cards)]
[Shortcut(PIN_GOTO_ORDEAL, "カルマへ移動", Ordeal)]
[Shortcut(PIN_GOTO_NEWS, "お知らせへ移動", News)]
[Shortcut(PIN_GOTO_FRIEND, "フレンド画面へ移動", Friends)]
[Shortcut(PIN_GOTO_HOME, "ホームへ移動", Home)]
[Shortcut(PIN_GOTO_GENESIS, "創世編へ移動", Genesis)]
[Shortcut(PIN_GOTO_ADVANCE, "新イベントへ移動", Advance)]
[Shortcut(PIN_GOTO_GUILD, "テサラインポートへ移動", Guild)]
[Shortcut(PIN_GOTO_RAIDBOSS, "レイドへ移動", Raid)]
[Shortcut(PIN_GOTO_GUILDRAIDBOSS, "ポートレイドへ移動", GuildRaid)]
[Shortcut(PIN_GOTO_SHOP_LIMITED, "限定ショップへ移動", ShopLimited)]
[Shortcut(PIN_GOTO_SHOP_PORT, "ポートショップへ移動", ShopPort)]
[Shortcut(PIN_GOTO_DUEL, "新闘技場へ移動", Duel)]
[Shortcut(PIN_GOTO_ADVENTURE, "派遣クエストへ移動", Adventure)]
[Shortcut(PIN_GOTO_POINTQUEST, "ポイントクエストへ移動", PointQuest)]
[Shortcut(PIN_GOTO_POINTQUEST_TOP, "ポイントクエストTOPへ移動", PointQuestTop)]
public partial class ChallengeMissionProgress
{
    // These have to be constants, because attribute arguments accept nothing computed at run time.
    // They start at 1000, clear of the panel's own pins, which end at 100.
    public const int PIN_GOTO_GACHA = 1000, PIN_GOTO_QUEST = 1001, PIN_GOTO_ABILITY = 1002, PIN_GOTO_SOUBI = 1003;
    public const int PIN_GOTO_BUYGOLD = 1004, PIN_GOTO_MULTI = 1005, PIN_GOTO_ELITE = 1006, PIN_GOTO_EVENT = 1007;
    public const int PIN_GOTO_ARENA = 1008, PIN_GOTO_UNIT_STR = 1009, PIN_GOTO_ABILITYSET = 1010, PIN_GOTO_UNIT_JOB = 1011;
    public const int PIN_GOTO_UNIT = 1012, PIN_GOTO_SHOP_NORMAL = 1013, PIN_GOTO_SHOP_TABI = 1014, PIN_GOTO_SHOP_KIMAGRE = 1015;
    public const int PIN_GOTO_SHOP_MONOZUKI = 1016, PIN_GOTO_SHOP_TOUR = 1017, PIN_GOTO_SHOP_ARENA = 1018, PIN_GOTO_SHOP_MULTI = 1019;
    public const int PIN_GOTO_SHOP_KAKERA = 1020, PIN_GOTO_SHOP_ARTIFACT = 1021, PIN_GOTO_ATF_TRANS = 1022, PIN_GOTO_ATF_STRTH = 1023;
    // PIN_GOTO_EVENT_BEGINEER is the pin for BeginnerQuest; the similar PIN_GOTO_BEGINNERTOP is a
    // different destination.
    public const int PIN_GOTO_ATF_EVOLT = 1024, PIN_GOTO_TOWER = 1025, PIN_GOTO_VERSUS = 1026, PIN_GOTO_EVENT_BEGINEER = 1027;
    public const int PIN_GOTO_BEGINNERTOP = 1028, PIN_GOTO_CONCEPTCARD = 1029, PIN_GOTO_ORDEAL = 1030, PIN_GOTO_NEWS = 1031;
    // The sequence skips 1034, so a number can't be worked out from a constant's position in the
    // list.
    public const int PIN_GOTO_FRIEND = 1032, PIN_GOTO_HOME = 1033, PIN_GOTO_GENESIS = 1035, PIN_GOTO_ADVANCE = 1036;
    public const int PIN_GOTO_GUILD = 1037, PIN_GOTO_RAIDBOSS = 1038, PIN_GOTO_GUILDRAIDBOSS = 1039, PIN_GOTO_SHOP_LIMITED = 1040;
    public const int PIN_GOTO_SHOP_PORT = 1041, PIN_GOTO_DUEL = 1042, PIN_GOTO_ADVENTURE = 1043, PIN_GOTO_POINTQUEST = 1044;
    // The highest number in use. A new destination needs a free number here and a row above that
    // names its place; a constant alone is tied to no place.
    public const int PIN_GOTO_POINTQUEST_TOP = 1045;
}
