namespace VIDA;

/// <summary>Lists the values of a status, a row for each that is not 0. Rows are made once and used again by every later fill.</summary>
public class StatusList : Component
{
    private static readonly ParamTypes[] Tagged = [ParamTypes.Tokkou, ParamTypes.Tokubou];

    public StatusListItem? ListItem;
    public bool ShowSign;

    /// <summary>Gains are green and losses red.</summary>
    public bool IsChangeTextColor;

    /// <summary>Shows while there is no row.</summary>
    public GameObject? Nothing;

    private readonly List<StatusListItem> mItems = [];

    /// <summary>The kinds of value that are single numbers, in the order of the rows.</summary>
    public static IEnumerable<ParamTypes> Kinds => StatusListItem.Kinds.Except(Tagged);

    // The template is never filled, so it keeps the colours that its author gave it.
    private Color mDefaultValueColor => ListItem!.Value.OrNull()?.Color ?? Color.White;
    private Color mDefaultBonusColor => ListItem!.Bonus.OrNull()?.Color ?? mDefaultValueColor;

    public static string ReplaceTag(string? tag) => LocalizedText.Get(tag == "雪" ? "sys.TAG_SNOW" : "LocalizedUnitTag." + tag);

    /// <summary>What a status has against units of each tag, in attack or in defence.</summary>
    public static TokkouParam TagsOf(BaseStatus status, ParamTypes kind) => kind == ParamTypes.Tokkou ? status.tokkou : status.tokubou;

    public void SetValues(BaseStatus paramAdd, BaseStatus paramMul, bool isSecret = false) =>
        SetValues(paramAdd, paramMul, paramAdd, paramMul, isSecret: isSecret);

    /// <summary>What an artifact gives a unit in one of its jobs: the named one, else whoever wears it. With neither, what it gives everybody.</summary>
    public void SetValues(ArtifactData artifact, UnitData? unit = null, int job = 0)
    {
        if (unit is null && artifact.UniqueID != 0 && GameManager.Instance.Player.FindOwner(artifact, out unit, out var worn)) job = Array.IndexOf(unit!.Jobs!, worn);
        BaseStatus add = new(), scale = new(), addPvp = new(), scalePvp = new();
        artifact.GetBuffsFor(unit, job, add, scale, versus: false);
        artifact.GetBuffsFor(unit, job, addPvp, scalePvp, versus: true);
        SetValues(add, scale, add, scale, addPvp, scalePvp, addPvp, scalePvp);
    }

    /// <summary>The first values, with their distance to the modified ones.</summary>
    public void SetValues(BaseStatus paramAdd, BaseStatus paramMul, BaseStatus modAdd, BaseStatus modMul, BaseStatus? paramAddPvp = null,
        BaseStatus? paramMulPvp = null, BaseStatus? modAddPvp = null, BaseStatus? modMulPvp = null, bool isSecret = false)
    {
        var versus = paramAddPvp is null || paramMulPvp is null || modAddPvp is null || modMulPvp is null ? []
            : Numbers(paramAddPvp, paramMulPvp, modAddPvp, modMulPvp).Where(static pair => pair.First != 0);
        Pair[] pairs =
        [
            .. Numbers(paramAdd, paramMul, modAdd, modMul).Where(static pair => pair.First != 0),
            .. versus.Select(static pair => pair with { IsPvp = true }), .. Tags(paramAdd, modAdd),
        ];
        Fill(pairs, (row, pair) => AddValue(row, pair, pair.First, pair.Second - pair.First, isSecret));
    }

    /// <summary>The modified values, with their distance from the first ones.</summary>
    public void SetValuesAfterOnly(BaseStatus paramAdd, BaseStatus paramMul, BaseStatus modAdd, BaseStatus modMul, bool isSecret = false,
        bool use_bonus_color = false) =>
        Fill(Numbers(paramAdd, paramMul, modAdd, modMul).Where(static pair => pair.Second != 0).Concat(Tags(paramAdd, modAdd)),
            (row, pair) => AddValue(row, pair, pair.Second, pair.Second - pair.First, isSecret, use_bonus_color && pair.Tag is null));

    /// <summary>The modified values with their bonus counted in, and that bonus beside them.</summary>
    public void SetValues_TotalAndBonus(BaseStatus paramAdd, BaseStatus paramMul, BaseStatus modAdd, BaseStatus modMul,
        BaseStatus paramBonusAdd, BaseStatus paramBonusMul, BaseStatus modBonusAdd, BaseStatus modBonusMul)
    {
        var numbers = Numbers(paramAdd, paramMul, modAdd, modMul).Zip(Numbers(paramBonusAdd, paramBonusMul, modBonusAdd, modBonusMul))
            .Where(static both => both.First.Second != 0 || both.Second.Second != 0).OrderBy(static both => both.First.Multiply);
        var tags = from kind in Tagged
                   from tag in TagNames(kind, paramAdd, paramBonusAdd, modAdd, modBonusAdd)
                   select (Tag(kind, tag, paramAdd, modAdd), Tag(kind, tag, paramBonusAdd, modBonusAdd));
        Fill(numbers.Concat(tags), (row, both) => AddValue_TotalAndBonus(row, both.Item1, both.Item2));
    }

    /// <summary>The values of a bonus: either those that the base lacks, or those that it has.</summary>
    public void SetValues_Restrict(BaseStatus paramBaseAdd, BaseStatus paramBaseMul, BaseStatus paramBonusAdd, BaseStatus paramBonusMul,
        bool new_param_only) =>
        Fill(Numbers(paramBaseAdd, paramBaseMul, paramBonusAdd, paramBonusMul).Concat(Tags(paramBaseAdd, paramBonusAdd))
                .Where(pair => pair.Second != 0 && pair.First == 0 == new_param_only),
            (row, pair) => AddValue(row, pair, pair.Second, pair.Second));

    protected override void Awake() => GameUtility.SetGameObjectActive(ListItem, false);

    private static IEnumerable<Pair> Numbers(BaseStatus add, BaseStatus mul, BaseStatus otherAdd, BaseStatus otherMul) =>
        Kinds.SelectMany(kind => new Pair[] { new(kind, add[kind], otherAdd[kind]), new(kind, mul[kind], otherMul[kind], Multiply: true) });

    private static IEnumerable<Pair> Tags(BaseStatus first, BaseStatus second) =>
        Tagged.SelectMany(kind => TagNames(kind, first, second), (kind, tag) => Tag(kind, tag, first, second));

    private static IEnumerable<string> TagNames(ParamTypes kind, params BaseStatus[] statuses) =>
        statuses.SelectMany(status => TagsOf(status, kind).values).Select(static entry => entry.tag).Distinct();

    private static Pair Tag(ParamTypes kind, string tag, BaseStatus first, BaseStatus second) =>
        new(kind, TagsOf(first, kind).Find(tag)?.value ?? 0, TagsOf(second, kind).Find(tag)?.value ?? 0, Tag: tag);

    private static void Write(Label? label, string? text, Color color)
    {
        GameUtility.SetGameObjectActive(label, text is not null);
        GameUtility.SetText(label, text ?? "", true, color);
    }

    private static string NameOf(Pair pair)
    {
        string name = pair.Tag is null ? LocalizedText.Get("sys." + pair.Kind) : LocalizedText.Get("sys." + pair.Kind, ReplaceTag(pair.Tag));
        return pair.IsPvp ? Tints.NamedVersus(name) : name;
    }

    private void Fill<T>(IEnumerable<T> entries, Action<StatusListItem, T> write)
    {
        if (ListItem == null)
        {
            DebugUtility.LogWarning(GameUtility.GetGameObjectPath(GameObject) + ": ListItem not set");
            return;
        }
        int count = 0;
        foreach (var entry in entries)
        {
            if (count == mItems.Count) mItems.Add(Objects.Copy(ListItem, Transform));
            mItems[count].GameObject.SetActive(true);
            write(mItems[count++], entry);
        }
        foreach (var surplus in mItems.Skip(count)) surplus.GameObject.SetActive(false);
        GameUtility.SetGameObjectActive(Nothing, count == 0);
    }

    private void AddValue(StatusListItem row, Pair pair, int value, int bonus, bool isSecret = false, bool use_bonus_color = false)
    {
        GameUtility.SetText(row.Label, NameOf(pair));
        Write(row.Value, Decorated(value, pair, isSecret), Tint(value, bonus != 0 && use_bonus_color ? mDefaultBonusColor : mDefaultValueColor));
        Write(row.Bonus, bonus != 0 && !use_bonus_color ? Decorated(bonus, pair) : null, Tint(bonus, mDefaultBonusColor));
    }

    private void AddValue_TotalAndBonus(StatusListItem row, Pair main, Pair bonus)
    {
        int total = main.Second + bonus.Second;
        GameUtility.SetText(row.Label, NameOf(main));
        Write(row.Value, Decorated(total, main), total != main.First + bonus.First ? mDefaultBonusColor : mDefaultValueColor);
        Write(row.Bonus, bonus.Second == 0 ? null : LocalizedText.Get("sys.STATUS_FORMAT_PARAM_BONUS", Decorated(bonus.Second, main)), mDefaultBonusColor);
    }

    private Color Tint(int value, Color otherwise) => !IsChangeTextColor || value == 0 ? otherwise : value > 0 ? Tints.Gain : Tints.Lack;

    private string Decorated(int value, Pair pair, bool isSecret = false)
    {
        string text = (isSecret ? "???" : ShowSign ? Written.Signed(value) : Written.Number(value)) + (pair.Multiply || pair.Kind == ParamTypes.GutsRate ? Written.PercentSign : "");
        return pair.IsPvp ? Tints.Versus(text) : text;
    }

    /// <summary>One kind of value as two statuses have it.</summary>
    private readonly record struct Pair(ParamTypes Kind, int First, int Second, bool Multiply = false, string? Tag = null, bool IsPvp = false);
}
