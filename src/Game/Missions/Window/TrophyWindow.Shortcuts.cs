using static VIDA.MissionPlace;

namespace VIDA;

[Shortcut(PIN_GOTO_GACHA, "ガチャへ移動", Gacha)]
[Shortcut(PIN_GOTO_QUEST, "クエスト選択へ移動", Quest)]
[Shortcut(PIN_GOTO_BUYGOLD, "ゴールド購入画面へ移動", BuyGold)]
[Shortcut(PIN_GOTO_SOUBI, "装備強化画面へ移動", Equipment)]
[Shortcut(PIN_GOTO_MULTI, "マルチプレイへ移動", Multi, ShopMulti)]
[Shortcut(PIN_GOTO_EVENT, "イベントクエスト選択へ移動", Event, CombatPowerQuest)]
[Shortcut(PIN_GOTO_ARENA, "アリーナへ移動", Arena, ShopArena)]
[Shortcut(PIN_GOTO_DRAVOID, "DravoID画面へ移動", Account)]
[Shortcut(PIN_GOTO_SHOP_NORMAL, "アンナの店へ移動", Shop, ShopTabi, ShopKimagure)]
[Shortcut(PIN_GOTO_SHOP_KAKERA, "魂の交換所へ移動", ShopPieces)]
[Shortcut(PIN_GOTO_SHOP_ARTIFACT, "武具の店へ移動", ArtifactTransmute, ArtifactStrength, ArtifactEvolve, ArtifactLevel, ShopArtifact)]
[Shortcut(PIN_GOTO_UNIT, "ユニット選択へ移動", Units, UnitLevel, UnitJob, Ability, AbilitySet)]
[Shortcut(PIN_GOTO_TOWER, "塔クエスト選択へ移動", Tower)]
[Shortcut(PIN_GOTO_SHOP_LIMITE, "限定ショップへ移動", ShopLimited)]
[Shortcut(PIN_GOTO_SHOP_EVENT, "イベントショップへ移動", ShopEvent)]
[Shortcut(PIN_GOTO_REVIEW, "レビューへ移動", Review)]
[Shortcut(PIN_GOTO_VERSUS, "対戦へ移動", Versus)]
[Shortcut(PIN_GOTO_MULTITOWER, "マルチ塔へ移動", MultiTower)]
[Shortcut(PIN_GOTO_CHARAQUEST, "キャラクエストへ移動", CharacterQuest)]
[Shortcut(PIN_GOTO_EVENT_BEGINEER, "初心者クエストへ移動", BeginnerQuest)]
[Shortcut(PIN_GOTO_BEGINNER_TOP, "初心者の館へ移動", Tips)]
[Shortcut(PIN_GOTO_CONCEPT_CARD, "真理想札へ移動", Cards)]
[Shortcut(PIN_GOTO_QUEST_ORDEAL, "深層域カルマへ移動", Ordeal)]
[Shortcut(PIN_GOTO_HOME, "ホーム画面へ移動", Home)]
[Shortcut(PIN_VIEW_NEWS, "お知らせを開く", News)]
[Shortcut(PIN_GOTO_FRIEND, "フレンド画面を開く", Friends)]
[Shortcut(PIN_GOTO_GENESIS, "創世編へ移動", Genesis)]
[Shortcut(PIN_GOTO_ADVANCE, "新イベントへ移動", Advance)]
[Shortcut(PIN_GOTO_GUILD, "テサラインポートへ移動", Guild)]
[Shortcut(PIN_GOTO_RAIDBOSS, "レイドへ移動", Raid)]
[Shortcut(PIN_GOTO_GUILDRAIDBOSS, "ポートレイドへ移動", GuildRaid)]
[Shortcut(PIN_GOTO_SHOP_PORT, "ポートショップへ移動", ShopPort)]
[Shortcut(PIN_GOTO_DUEL, "新闘技場へ移動", Duel)]
[Shortcut(PIN_GOTO_ADVENTURE, "派遣クエストへ移動", Adventure)]
[Shortcut(PIN_GOTO_EXTERNAL_LINK, "外部リンクへ移動", Link)]
[Shortcut(PIN_GOTO_POINTQUEST, "ポイントクエストへ移動", PointQuest)]
[Shortcut(PIN_GOTO_POINTQUEST_TOP, "ポイントクエストTOPへ移動", PointQuestTop)]
[Shortcut(PIN_GOTO_FBLOGIN, "Ulmy: FBLogin", SignIn)]
public partial class TrophyWindow
{
    public const int PIN_GOTO_GACHA = 2001, PIN_GOTO_QUEST = 2002, PIN_GOTO_BUYGOLD = 2003, PIN_GOTO_SOUBI = 2004;
    public const int PIN_GOTO_MULTI = 2005, PIN_GOTO_EVENT = 2006, PIN_GOTO_ARENA = 2007, PIN_GOTO_DRAVOID = 2008;
    public const int PIN_GOTO_SHOP_NORMAL = 2013, PIN_GOTO_SHOP_KAKERA = 2020, PIN_GOTO_SHOP_ARTIFACT = 2021, PIN_GOTO_UNIT = 2025;
    public const int PIN_GOTO_TOWER = 2026, PIN_GOTO_SHOP_LIMITE = 2027, PIN_GOTO_SHOP_EVENT = 2028, PIN_GOTO_REVIEW = 2029;
    public const int PIN_GOTO_VERSUS = 2030, PIN_GOTO_MULTITOWER = 2031, PIN_GOTO_CHARAQUEST = 2032, PIN_GOTO_EVENT_BEGINEER = 2033;
    public const int PIN_GOTO_BEGINNER_TOP = 2034, PIN_GOTO_CONCEPT_CARD = 2035, PIN_GOTO_QUEST_ORDEAL = 2036, PIN_GOTO_HOME = 2037;
    public const int PIN_VIEW_NEWS = 2038, PIN_GOTO_FRIEND = 2039, PIN_GOTO_GENESIS = 2040, PIN_GOTO_ADVANCE = 2041;
    public const int PIN_GOTO_GUILD = 2042, PIN_GOTO_RAIDBOSS = 2043, PIN_GOTO_GUILDRAIDBOSS = 2044, PIN_GOTO_SHOP_PORT = 2045;
    public const int PIN_GOTO_DUEL = 2046, PIN_GOTO_ADVENTURE = 2047, PIN_GOTO_EXTERNAL_LINK = 2048, PIN_GOTO_POINTQUEST = 2049;
    public const int PIN_GOTO_POINTQUEST_TOP = 2050, PIN_GOTO_FBLOGIN = 9040;
}
