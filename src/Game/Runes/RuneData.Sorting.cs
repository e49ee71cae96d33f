namespace VIDA;

// Order of lists.
public partial class RuneData
{
    private const int KindsOfStatus = 9;

    /// <summary>The value that a rune is sorted by, from those of its parts that are asked for.</summary>
    public long GetSortData(eRuneSortType sort_type, bool is_base, bool is_evo, bool is_set)
    {
        if (!is_base && !is_evo && !is_set) return 0;
        var total = new BaseStatus();
        if (is_base) AddBase(total);
        if (is_evo)
        {
            foreach (var evolution in state.evo_state)
            {
                BaseStatus? add = null, scale = null;
                evolution.CreateBaseStatus(EElement.None, ref add, ref scale, false);
                AddBoth(total, add, scale);
            }
        }
        if (is_set && RuneParam?.RuneSetEff is { } effect) effect.AddRuneSetEffectBaseStatus(EElement.None, total, total, false);
        return sort_type switch
        {
            eRuneSortType.Default => UniqueID,
            eRuneSortType.Rarity => Rarity,
            eRuneSortType.Enhance => enforce,
            eRuneSortType.Evolution => evo,
            _ => ValueOf(total, sort_type) ?? 0,
        };
    }

    /// <summary>Keys to compare one after the other. By a value, runes that have it come first, then those of like kind.</summary>
    public List<long> GetSortData(eRuneSortType sort_type, bool is_ascending)
    {
        switch (sort_type)
        {
            case eRuneSortType.Default:
                return [UniqueID];
            case eRuneSortType.Rarity:
                return [Rarity, Slot, UniqueID];
            case eRuneSortType.Enhance:
                return [enforce, evo, UniqueID];
            case eRuneSortType.Evolution:
                return [evo, enforce, UniqueID];
            case eRuneSortType.Mp or eRuneSortType.MpIni or eRuneSortType.Rec or eRuneSortType.Mov or eRuneSortType.Jmp:
                return [];
        }
        var total = new BaseStatus();
        AddBase(total);
        return ValueOf(total, sort_type) is not { } value ? [] :
        [
            CheckHasStatus(value, is_ascending), CheckStatusParamCoefficient(total, is_ascending), GetStatusParamNum(total), Rarity, UniqueID,
        ];
    }

    /// <summary>What a list shows under the rune: the value that it is sorted by.</summary>
    public string DisplayRuneBaseParam()
    {
        var type = SortUtility.RuneSortCondition?.sort_type ?? eRuneSortType.Default;
        if (type is eRuneSortType.Enhance or eRuneSortType.Evolution) return $"{(type == eRuneSortType.Enhance ? enforce : evo)}";
        var total = new BaseStatus();
        AddBase(total);
        return ValueOf(total, type) is >= 1 and var value ? LocalizedText.Get("sys.RUNE_STATUS_PARAM", value) : LocalizedText.Get("sys.RUNE_STATUS_NONE");
    }

    private static int CheckHasStatus(int value, bool is_ascending) => value < 1 == is_ascending ? 1 : 0;

    private static int CheckStatusParamCoefficient(BaseStatus status, bool is_ascending)
    {
        var kind = Array.FindIndex(Kinds(status), value => value > 0) + 1;
        return is_ascending ? kind : KindsOfStatus + 1 - kind;
    }

    private static int GetStatusParamNum(BaseStatus status) => Array.Find(Kinds(status), value => value > 0);

    private static int[] Kinds(BaseStatus status) =>
    [
        status.param.hp, status.param.atk, status.param.def, status.param.mag, status.param.mnd, status.param.dex, status.param.spd,
        status.param.cri, status.param.luk,
    ];

    private static int? ValueOf(BaseStatus status, eRuneSortType type) => type switch
    {
        eRuneSortType.Hp => status.param.hp,
        eRuneSortType.Mp => status.param.mp,
        eRuneSortType.MpIni => status.param.imp,
        eRuneSortType.Atk => status.param.atk,
        eRuneSortType.Def => status.param.def,
        eRuneSortType.Mag => status.param.mag,
        eRuneSortType.Mnd => status.param.mnd,
        eRuneSortType.Rec => status.param.rec,
        eRuneSortType.Dex => status.param.dex,
        eRuneSortType.Spd => status.param.spd,
        eRuneSortType.Cri => status.param.cri,
        eRuneSortType.Luk => status.param.luk,
        eRuneSortType.Mov => status.param.mov,
        eRuneSortType.Jmp => status.param.jmp,
        _ => null,
    };

    private void AddBase(BaseStatus total)
    {
        BaseStatus? add = null, scale = null;
        CreateBaseStatusFromBaseParam(ref add, ref scale, false);
        AddBoth(total, add, scale);
    }

    private static void AddBoth(BaseStatus total, BaseStatus? add, BaseStatus? scale)
    {
        if (add != null) total.Add(add);
        if (scale != null) total.Add(scale);
    }
}
