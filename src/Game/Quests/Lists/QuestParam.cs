using System.Collections;
using Jx;

namespace VIDA;

/// <summary>A quest, with the signed-in player's progress on it.</summary>
public partial class QuestParam
{
    public static readonly int MULTI_MAX_TOTAL_UNIT = 4;
    public static readonly int MULTI_MAX_PLAYER_UNIT = 2;

    public string localizedNameID;
    public string localizedExprID;
    public string localizedCondID;
    public string localizedTitleID;
    private readonly BitArray bit_array = new((int)BitType.MAX_BIT_ARRAY);
    public string iname;
    public string title;
    public string name;
    public string expr;
    private short cond_index = -1;
    private short world_index = -1;
    private short ChapterID_index = -1;
    public string mission;
    public string[]? cond_quests;
    public ShareStringList units = new(ShareString.Type.QuestParam_units);
    public QuestDifficulties difficulty;
    public string navigation;
    public short dailyCount;
    public short dailyReset;
    private int m_BestClearTime;
    public string storyTextID;
    public QuestStates state;

    /// <summary>The missions fulfilled, a bit each.</summary>
    public int clear_missions;
    public int[]? mission_values;
    public QuestBonusObjective[]? bonusObjective;
    public QuestPartyParam? questParty;
    public short point;
    public short aplv;
    public short challengeLimit;
    private int m_DayReset;
    public int pexp;
    public int uexp;
    public int gold;
    public int mcoin;
    public short clock_win;
    public short clock_lose;
    public short win;
    public short lose;
    public QuestTypes type;
    public SubQuestTypes subtype;
    public short lv;
    public short multi;
    public short multiDead;
    public short playerNum;
    public short unitNum;
    public List<MapParam> map = new(BattleCore.MAX_MAP);
    public string event_start;
    public string event_clear;
    private short ticket_index = -1;
    public long start;
    public long end;
    public long key_end;
    public int key_cnt;
    public int key_limit;
    public string VersusThumnail;
    public string MapBuff;
    public int VersusMoveCount;
    public int DamageUpprPl;
    public int DamageUpprEn;
    public int DamageRatePl;
    public int DamageRateEn;
    public string MapEffectId;
    public string WeatherSetId;
    public string[]? FirstClearItems;
    public int GenesisUIIndex;
    public string ResetItem;
    public int ResetMax;
    public string ResetCost;
    public string OpenUnit;
    public bool gps_enable;
    private int mCombatPowerValue;
    public string AllowedJobs;
    public Tags AllowedTags;
    public int PhysBonus;
    public int MagBonus;
    public string ItemLayout;
    public ChapterParam? Chapter;
    public int[]? AtkTypeMags;
    public QuestCondParam? EntryCondition;
    public QuestCondParam? EntryConditionCh;
    public bool IsExtra;

    /// <summary>Kinds of units that the quest admits; none admits all.</summary>
    [Flags]
    public enum Tags
    {
        MAL = 1,
        FEM = 2,
        HERO = 4,
    }

    private enum BitType
    {
        ShowReviewPopup = 0,
        notSearch = 1,
        IsBeginner = 2,
        hidden = 3,
        replayLimit = 4,
        AllowRetreat = 5,
        AllowAutoPlay = 6,
        Silent = 7,
        DisableAbilities = 8,
        DisableItems = 9,
        DisableContinue = 10,
        UseFixEditor = 11,
        IsNoStartVoice = 12,
        UseSupportUnit = 13,
        UnitChange = 14,
        IsMultiLeaderSkill = 15,
        FirstAutoPlayProbihit = 16,
        IsWeatherNoChange = 17,
        IsAutoRepeatQuest = 18,
        MAX_BIT_ARRAY = 19,
    }

    public string cond { get => Shared(ShareString.Type.QuestParam_cond, cond_index); set => cond_index = Share(ShareString.Type.QuestParam_cond, value); }
    public string world { get => Shared(ShareString.Type.QuestParam_world, world_index); set => world_index = Share(ShareString.Type.QuestParam_world, value); }
    public string ticket { get => Shared(ShareString.Type.QuestParam_ticket, ticket_index); set => ticket_index = Share(ShareString.Type.QuestParam_ticket, value); }

    public string ChapterID
    {
        get => Shared(ShareString.Type.QuestParam_area, ChapterID_index);
        set => ChapterID_index = Share(ShareString.Type.QuestParam_area, value);
    }

    public bool ShowReviewPopup { get => Is(BitType.ShowReviewPopup); set => Mark(BitType.ShowReviewPopup, value); }
    public bool notSearch { get => Is(BitType.notSearch); set => Mark(BitType.notSearch, value); }
    public bool IsBeginner { get => Is(BitType.IsBeginner); set => Mark(BitType.IsBeginner, value); }
    public bool hidden { get => Is(BitType.hidden); set => Mark(BitType.hidden, value); }
    public bool replayLimit { get => Is(BitType.replayLimit); set => Mark(BitType.replayLimit, value); }
    public bool AllowRetreat { get => Is(BitType.AllowRetreat); set => Mark(BitType.AllowRetreat, value); }
    public bool AllowAutoPlay { get => Is(BitType.AllowAutoPlay); set => Mark(BitType.AllowAutoPlay, value); }
    public bool Silent { get => Is(BitType.Silent); set => Mark(BitType.Silent, value); }
    public bool DisableAbilities { get => Is(BitType.DisableAbilities); set => Mark(BitType.DisableAbilities, value); }
    public bool DisableItems { get => Is(BitType.DisableItems); set => Mark(BitType.DisableItems, value); }
    public bool DisableContinue { get => Is(BitType.DisableContinue); set => Mark(BitType.DisableContinue, value); }
    public bool UseFixEditor { get => Is(BitType.UseFixEditor); set => Mark(BitType.UseFixEditor, value); }
    public bool IsNoStartVoice { get => Is(BitType.IsNoStartVoice); set => Mark(BitType.IsNoStartVoice, value); }
    public bool UseSupportUnit { get => Is(BitType.UseSupportUnit); set => Mark(BitType.UseSupportUnit, value); }
    public bool IsUnitChange { get => Is(BitType.UnitChange); set => Mark(BitType.UnitChange, value); }
    public bool IsMultiLeaderSkill { get => Is(BitType.IsMultiLeaderSkill); set => Mark(BitType.IsMultiLeaderSkill, value); }

    /// <summary>The machine may lead the party only once the quest is cleared.</summary>
    public bool FirstAutoPlayProhibit { get => Is(BitType.FirstAutoPlayProbihit); set => Mark(BitType.FirstAutoPlayProbihit, value); }
    public bool IsWeatherNoChange { get => Is(BitType.IsWeatherNoChange); set => Mark(BitType.IsWeatherNoChange, value); }
    public bool IsAutoRepeatQuestFlag { get => Is(BitType.IsAutoRepeatQuest); set => Mark(BitType.IsAutoRepeatQuest, value); }

    public int best_clear_time { get => m_BestClearTime; set => m_BestClearTime = value; }
    public int dayReset { get => m_DayReset; set => m_DayReset = value; }
    public int AdvanceUIIndex => GenesisUIIndex;
    public int CombatPowerValue { get => mCombatPowerValue; set => mCombatPowerValue = value; }
    public int GainPlayerExp => pexp;
    public int GainUnitExp => uexp;
    public int OverClockTimeWin => clock_win;
    public int OverClockTimeLose => clock_lose;

    private static string Shared(ShareString.Type type, short index) => Singleton<ShareVariable>.Instance.str.Get(type, index);
    private static short Share(ShareString.Type type, string? value) => Singleton<ShareVariable>.Instance.str.Set(type, value);

    private bool Is(BitType bit) => bit_array[(int)bit];
    private void Mark(BitType bit, bool on) => bit_array[(int)bit] = on;
}
