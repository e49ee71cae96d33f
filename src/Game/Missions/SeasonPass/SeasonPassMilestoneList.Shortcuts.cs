using static VIDA.MissionPlace;

namespace VIDA;

[Shortcut(PIN_GOTO_GACHA, "ガチャへ移動", Gacha)]
[Shortcut(PIN_GOTO_QUEST, "クエスト選択へ移動", Quest)]
[Shortcut(PIN_GOTO_SOUBI, "装備強化画面へ移動", Equipment)]
[Shortcut(PIN_GOTO_BUYGOLD, "ゴールド購入画面へ移動", BuyGold)]
[Shortcut(PIN_GOTO_MULTI, "マルチプレイへ移動", Multi, ShopMulti)]
[Shortcut(PIN_GOTO_EVENT, "イベントクエスト選択へ移動", Event)]
[Shortcut(PIN_GOTO_ARENA, "アリーナへ移動", Arena, ShopArena)]
[Shortcut(PIN_GOTO_DRAVOID, "DravoID画面へ移動", Account)]
[Shortcut(PIN_GOTO_SHOP_NORMAL, "アンナの店へ移動", Shop, ShopTabi, ShopKimagure)]
[Shortcut(PIN_GOTO_SHOP_KAKERA, "魂の交換所へ移動", ShopPieces)]
[Shortcut(PIN_GOTO_SHOP_ARTIFACT, "武具の店へ移動", ArtifactTransmute, ArtifactStrength, ArtifactEvolve, ArtifactLevel, ShopArtifact)]
[Shortcut(PIN_GOTO_UNIT, "ユニット選択へ移動", Units, UnitLevel, UnitJob, Ability, AbilitySet)]
[Shortcut(PIN_GOTO_TOWER, "塔へ移動", Tower)]
[Shortcut(PIN_GOTO_SHOP_LIMITE, "限定ショップへ移動", ShopLimited)]
[Shortcut(PIN_GOTO_SHOP_EVENT, "イベントショップへ移動", ShopEvent)]
[Shortcut(PIN_GOTO_REVIEW, "レビューへ移動", Review)]
[Shortcut(PIN_GOTO_VERSUS, "対戦へ移動", Versus)]
[Shortcut(PIN_GOTO_MULTITOWER, "マルチ塔へ移動", MultiTower)]
[Shortcut(PIN_GOTO_CHARAQUEST, "キャラクエストへ移動", CharacterQuest)]
[Shortcut(PIN_GOTO_EVENT_BEGINEER, "初心者イベントクエスト選択へ移動", BeginnerQuest)]
[Shortcut(PIN_GOTO_BEGINNER_TOP, "初心者の館へ移動", Tips)]
[Shortcut(PIN_GOTO_CONCEPT_CARD, "真理想札へ移動", Cards)]
[Shortcut(PIN_GOTO_QUEST_ORDEAL, "深層域カルマへ移動", Ordeal)]
[Shortcut(PIN_GOTO_HOME, "ホームへ移動", Home)]
[Shortcut(PIN_VIEW_NEWS, "お知らせを開く", News)]
[Shortcut(PIN_GOTO_FRIEND, "フレンド画面へ移動", Friends)]
[Shortcut(PIN_GOTO_GENESIS, "創世編へ移動", Genesis)]
[Shortcut(PIN_GOTO_ADVANCE, "新イベントへ移動", Advance)]
[Shortcut(PIN_GOTO_DUEL, "新闘技場へ移動", Duel)]
[Shortcut(PIN_GOTO_FBLOGIN, "Ulmy: FBLogin", SignIn)]
public partial class SeasonPassMilestoneList
{
    public const int PIN_GOTO_GACHA = 1000, PIN_GOTO_QUEST = 1001, PIN_GOTO_SOUBI = 1003, PIN_GOTO_BUYGOLD = 1004;
    public const int PIN_GOTO_MULTI = 1005, PIN_GOTO_EVENT = 1007, PIN_GOTO_ARENA = 1008, PIN_GOTO_DRAVOID = 1009;
    public const int PIN_GOTO_SHOP_NORMAL = 1013, PIN_GOTO_SHOP_KAKERA = 1020, PIN_GOTO_SHOP_ARTIFACT = 1021, PIN_GOTO_UNIT = 1025;
    public const int PIN_GOTO_TOWER = 1026, PIN_GOTO_SHOP_LIMITE = 1027, PIN_GOTO_SHOP_EVENT = 1028, PIN_GOTO_REVIEW = 1029;
    public const int PIN_GOTO_VERSUS = 1030, PIN_GOTO_MULTITOWER = 1031, PIN_GOTO_CHARAQUEST = 1032, PIN_GOTO_EVENT_BEGINEER = 1033;
    public const int PIN_GOTO_BEGINNER_TOP = 1034, PIN_GOTO_CONCEPT_CARD = 1035, PIN_GOTO_QUEST_ORDEAL = 1036, PIN_GOTO_HOME = 1037;
    public const int PIN_VIEW_NEWS = 1038, PIN_GOTO_FRIEND = 1039, PIN_GOTO_GENESIS = 1040, PIN_GOTO_ADVANCE = 1041;
    public const int PIN_GOTO_DUEL = 1042, PIN_GOTO_FBLOGIN = 5040;
}
