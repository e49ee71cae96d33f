using System.Globalization;

namespace VIDA;

/// <summary>The order of the unit list: one key and one direction, which are kept between sessions.</summary>
public class UnitListSortWindow : FlowWindowBase
{
    public const string SAVEKEY = "UNITLIST_SORT", SAVEKEY_GUILDTRAINING = "UNITLIST_SORT_GUILD_TRAINING";

    private const CompareOptions AsSpoken = CompareOptions.IgnoreNonSpace | CompareOptions.IgnoreSymbols | CompareOptions.IgnoreKanaType | CompareOptions.IgnoreWidth;
    private const SelectType MASK_SECTION = (SelectType)0xFFFFFF, MASK_ALIGNMENT = (SelectType)0xF000000;

    private UnitListWindow? m_Root;
    private SelectType m_SelectType;

    // Each is named after the value that it stands for.
    private readonly Dictionary<SelectType, Toggle> m_Toggles = [];

    public override string name => "UnitListSortWindow";

    // Training brings shards, so there the list has an order of its own and can be sorted by them.
    private bool IsForTraining => m_Root.OrNull()?.rootWindow?.GetEditType() == UnitListWindow.EditType.GUILD_TRAINING;
    private string SaveKey => IsForTraining ? SAVEKEY_GUILDTRAINING : SAVEKEY;

    public static string GetText(SelectType section) => LocalizedText.Get("sys.SORT_" + section);

    public static Sprite? GetIcon(SelectType section) => GameSettings.Instance.GetUnitSortModeIcon(ConvertSelectType(section));

    /// <summary>The key by which other lists know the same order. Both kinds have the same names; shards can't be chosen elsewhere.</summary>
    public static SelectType ConvertSortMode(GameUtility.UnitSortModes mode) =>
        Enum.IsDefined(mode) && mode != GameUtility.UnitSortModes.Piece && Enum.TryParse(mode.ToString(), ignoreCase: true, out SelectType section) ? section : SelectType.NONE;

    public static GameUtility.UnitSortModes ConvertSelectType(SelectType section) =>
        Enum.IsDefined(section) && Enum.TryParse(section.ToString(), ignoreCase: true, out GameUtility.UnitSortModes mode) ? mode : GameUtility.UnitSortModes.Time;

    public static SelectType ConvertReverse(bool isReverse) => isReverse ? SelectType.SYOJYUN : SelectType.KOUJYUN;

    /// <summary>A value and what tells equal ones apart, in a single number. Of the value 16 bits count, of the others 8.</summary>
    public static long GetSortPriority(long main, long pri1, long pri2, long pri3, long pri4, long pri5) =>
        (main & 0xFFFF) << 40 | (pri1 & 0xFF) << 32 | (pri2 & 0xFF) << 24 | (pri3 & 0xFF) << 16 | (pri4 & 0xFF) << 8 | (pri5 & 0xFF);

    public static long GetSortPriority(UnitListWindow.Data entry, SelectType section)
    {
        bool hasValue = Enum.IsDefined(section) && section is not (SelectType.NONE or SelectType.TIME or SelectType.NAME or >= SelectType.SYOJYUN);
        if (!hasValue || entry is not { param: { } param, unit: { } unit }) return 0;
        return GetSortPriority(GetSortStatus(entry, section), Unless(SelectType.LEVEL, unit.Lv), Unless(SelectType.RARITY, unit.Rarity),
            Unless(SelectType.JOBRANK, unit.CurrentJob?.Rank ?? 0), param.raremax, param.rare);

        int Unless(SelectType said, int value) => section == said ? 0 : value;
    }

    public static int GetSortStatus(UnitListWindow.Data entry, SelectType section) => entry.unit is not { } unit ? 0 : section switch
    {
        SelectType.RARITY => unit.Rarity,
        SelectType.LEVEL => unit.Lv,
        SelectType.TOTAL => unit.CalcTotalParameter(),
        SelectType.ATK => unit.Status.param.atk,
        SelectType.DEF => unit.Status.param.def,
        SelectType.MAG => unit.Status.param.mag,
        SelectType.MND => unit.Status.param.mnd,
        SelectType.HP => unit.Status.param.hp,
        SelectType.SPD => unit.Status.param.spd,
        SelectType.DEX => unit.Status.param.dex,
        SelectType.CRI => unit.Status.param.cri,
        SelectType.LUK => unit.Status.param.luk,
        SelectType.COMBINATION => unit.GetCombination(),
        SelectType.JOBRANK => unit.CurrentJob?.Rank ?? 0,
        SelectType.AWAKE => unit.AwakeLv,
        SelectType.PIECE => entry.pieceAmount,
        _ => 0,
    };

    /// <summary>Units that are equal by the key are told apart by level, rarity, job rank and their kind.</summary>
    public static void Sort(List<UnitListWindow.Data> entries, SelectType selection)
    {
        var section = selection & MASK_SECTION;
        if (section == SelectType.NAME) SortUtility.StableSort(entries, static (a, b) => string.Compare(a.param?.name, b.param?.name, CultureInfo.CurrentCulture, AsSpoken));
        else if (section != SelectType.TIME) SortUtility.StableSort(entries, (a, b) => KeyOf(a).CompareTo(KeyOf(b)));
        if ((selection & MASK_ALIGNMENT) == SelectType.KOUJYUN) entries.Reverse();

        (int, int?, int?, int?, byte?, byte?, string?) KeyOf(UnitListWindow.Data entry) =>
            (GetSortStatus(entry, section), entry.unit?.Lv, entry.unit?.Rarity, entry.unit?.CurrentJob?.Rank, entry.param?.raremax, entry.param?.rare, entry.param?.iname);
    }

    public override void Initialize(SerializeParamBase param)
    {
        base.Initialize(param);
        foreach (var toggle in m_Window!.AllInChildren<Toggle>(inactive: true))
        {
            if (Enum.TryParse(toggle.GameObject.Name, out SelectType value)) m_Toggles[value] = toggle;
            else DebugUtility.LogError("UnitSortWindow トグル名からSelectTypeを取得できない！ > " + toggle.GameObject.Name);
        }
        LoadSelectType();
        Close(true);
    }

    public void SetRoot(UnitListWindow root) => m_Root = root;

    /// <summary>Takes the order that the player chose last for what the list is open for.</summary>
    public void LoadSelectType()
    {
        _ = int.TryParse(PlayerPrefsUtility.GetString(SaveKey), CultureInfo.InvariantCulture, out int stored);
        m_SelectType = (SelectType)stored;
        if (!Enum.IsDefined(GetSection()) || GetSection() == SelectType.NONE) m_SelectType = (m_SelectType & MASK_ALIGNMENT) | SelectType.TIME;
        if ((m_SelectType & MASK_ALIGNMENT) == 0) m_SelectType |= SelectType.SYOJYUN;
    }

    private void SaveSelectType() => PlayerPrefsUtility.SetString(SaveKey, ((int)m_SelectType).ToString(CultureInfo.InvariantCulture), true);

    public SelectType GetSection() => m_SelectType & MASK_SECTION;

    public void CalcUnit(List<UnitListWindow.Data> entries) => Sort(entries, m_SelectType);

    public override int OnActivate(int pinId)
    {
        switch (pinId)
        {
            case UnitListWindow.INPUT_SORTWINDOW_OPEN:
                Open();
                foreach (var (value, toggle) in m_Toggles) GameUtility.SetToggle(toggle, (m_SelectType & value) != 0);
                m_Toggles.GetValueOrDefault(SelectType.PIECE)?.GameObject.SetActive(IsForTraining);
                return -1;
            case UnitListWindow.INPUT_SORTWINDOW_CLOSE:
                Close();
                return UnitListWindow.OUTPUT_SORTWINDOW_CANCELED;
            case UnitListWindow.INPUT_SORTWINDOW_OK:
                m_SelectType = m_Toggles.Where(static toggle => toggle.Value.IsOn).Aggregate(SelectType.NONE, static (all, toggle) => all | toggle.Key);
                SaveSelectType();
                Close();
                return UnitListWindow.OUTPUT_SORTWINDOW_CONFIRMED;
            default:
                return -1;
        }
    }

    public override int OnClosed()
    {
        SetActiveChild(false);
        return -1;
    }

    [Flags]
    public enum SelectType
    {
        NONE = 0,
        TIME = 1,
        RARITY = 1 << 1,
        LEVEL = 1 << 2,
        TOTAL = 1 << 3,
        ATK = 1 << 4,
        DEF = 1 << 5,
        MAG = 1 << 6,
        MND = 1 << 7,
        HP = 1 << 8,
        SPD = 1 << 9,
        COMBINATION = 1 << 10,
        JOBRANK = 1 << 11,
        AWAKE = 1 << 12,
        NAME = 1 << 13,
        DEX = 1 << 14,
        CRI = 1 << 15,
        LUK = 1 << 16,
        PIECE = 1 << 17,

        /// <summary>Ascending.</summary>
        SYOJYUN = 1 << 24,

        /// <summary>Descending.</summary>
        KOUJYUN = 1 << 25,
    }

    [Serializable]
    public class SerializeParam : SerializeParamBase
    {
        public override Type type => typeof(UnitListSortWindow);
    }
}
