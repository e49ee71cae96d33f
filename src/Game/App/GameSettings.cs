namespace VIDA;

/// <summary>What designers set for the whole game: times, colours, templates.</summary>
public partial class GameSettings : DataAsset
{
    public const float ListRefreshFadeTime = 0.3f;

    private static GameSettings? mInstance;

    /// <summary>Bytes that one step of a download in the background may fetch.</summary>
    public int Network_BGDLChunkSize = 131072;

    public List<string> Tutorial_Steps = [];

    /// <summary>Names of the bits that are set as the player learns.</summary>
    public List<string> Tutorial_Flags = [];

    public GameObject? Dialog_BuyCoin;
    public string? Dialog_AbilityDetail;
    public float Message_AutoForwardSec = 3;
    public string? CharacterQuest_Unlock;
    public string CharacterQuestSection = "WD_CHARA";

    /// <summary>Letters that names may have.</summary>
    public List<char> ValidInputChars = [];

    public float QuestLoad_WaitSecond;
    public string QuestLoad_OkyakusamaCode = "";
    public int HoldMargin;
    public List<HoldCountSettings> HoldCount = [];
    public string UnitGet_EffectTemplate = "";
    public FlowNode_WebView.URL_Mode WebHelp_URLMode;
    public string? WebHelp_PrefabPath;
    public string? BattleResultBg_ResourcePath;
    public bool BattleResultBg_UseBattleBG;
    public float BattleResultBg_WaitTime;

    /// <summary>Seconds that a match waits before its battle for somebody who has yet to hear of a download.</summary>
    public float ForApple_DownloadPopupTimeoutSec = 15;

    /// <summary>How the names of shops begin, by type of shop.</summary>
    public List<string> Shop_ShopIdToShopTypeConvTbl =
    [
        "Normal", "Tabi", "Kimagure", "Monozuki", "Tour", "Arena", "Multi", "AwakePiece", "Artifact", "Event", "Limited", "Guerrilla",
        "PortShop", "Duel", "Bazaar", "Kakera",
    ];

    /// <summary>Seconds that the other players of a match wait for somebody who has yet to agree to a download.</summary>
    public float UlmyRankMatch_DownloadTimeout = 15;

    public static GameSettings Instance =>
        mInstance = mInstance.OrNull() ?? AssetManager.Load<GameSettings>("GameSettings").OrNull() ?? new GameSettings();

    /// <summary>The next reader loads the file again.</summary>
    public static void Reset() => mInstance = null;

    /// <summary>The bit of a named flag; 0 if there is none of that name.</summary>
    public long CreateTutorialFlagMask(string flagName) => Tutorial_Flags.IndexOf(flagName) is >= 0 and int i ? 1L << i : 0;

    /// <summary>While a button is held, its work repeats, faster with each count.</summary>
    [Serializable]
    public sealed class HoldCountSettings
    {
        public int Count;
        public float UseSpan;
    }
}
