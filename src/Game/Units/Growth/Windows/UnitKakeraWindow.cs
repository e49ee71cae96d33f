namespace VIDA;

/// <summary>Awakens a unit with shards of three kinds: its own, those of its element, and those that fit anybody.</summary>
[Pin(PIN_OUT_QUEST, "クエスト選択", PinTypes.Output)]
public class UnitKakeraWindow : Popup
{
    public const int PIN_OUT_QUEST = 100;

    private const string MarksKey = "UnitAwakePieceChecks";

    public UnitLevelUpListItem PieceTemplate;

    /// <summary>A job that the chosen shards would open.</summary>
    public GrowthRow JobUnlock;
    public DropQuestList QuestList;
    public Label AwakeLevel, AwakeResult, NextNeedPieceCount, QuestTitle;
    public VIDA_Button DecideButton, MaxButton, CancelButton;

    private UnitData mCurrentUnit;

    // As it would be with the chosen shards.
    private readonly UnitData mTempUnit = new();
    private ItemParam[] mPieces = [];
    private List<UnitLevelUpListItem> mRows = [];
    private readonly int[] mCounts = new int[(int)PieceKind.Max];

    /// <summary>In the order in which they are spent.</summary>
    public enum PieceKind
    {
        Unit = 0,
        Element = 1,
        Common = 2,
        Max = 3,
    }

    /// <summary>Gets the shards to spend: the unit's, the element's, the common ones. Without it the unit awakens here, by one level.</summary>
    public Action<int, int, int>? OnAwakeAccept { get; set; }

    private int Level => mCurrentUnit.AwakeLv;
    private int Cap => mCurrentUnit.GetAwakeLevelCap();
    private int Reach => CalcCanAwakeMaxLv(Level, Cap, mCounts[0], mCounts[1], mCounts[2]);

    // As many of the player's shards as pay for whole levels.
    private int GetPieceCountForAwake() => PiecesFor(Level, CalcCanAwakeMaxLv(Level, Cap, mPieces.Sum(Owned), 0, 0));

    public static int CalcCanAwakeMaxLv(int awakelv, int awakelvcap, int piece_amount, int element_piece_amount, int common_piece_amount)
    {
        int left = piece_amount + element_piece_amount + common_piece_amount;
        while (awakelv < awakelvcap && (left -= Hub.MasterParam.GetAwakeNeedPieces(awakelv)) >= 0)
        {
            awakelv++;
            if (left == 0) break;
        }
        return Math.Min(awakelv, awakelvcap);
    }

    /// <summary>What a unit would gain by awakening to a level, a line each.</summary>
    public static IEnumerable<string> Gains(UnitData unit, int level)
    {
        yield return LocalizedText.Get("sys.TEXT_UNITAWAKE_RESULT_LV", level - unit.AwakeLv);
        yield return LocalizedText.Get("sys.TEXT_UNITAWAKE_RESULT_COMB", level - unit.AwakeLv);
        int slots = Hub.MasterParam.FixParam.EquipArtifactSlotUnlock?.Count(IsPassed) ?? 0;
        if (slots > 0) yield return LocalizedText.Get("sys.TEXT_UNITAWAKE_RESULT_SLOT", $"+{slots}");

        bool IsPassed(int needed) => unit.AwakeLv < needed && needed <= level;
    }

    /// <summary>The jobs that wait for nothing but this level.</summary>
    public static IEnumerable<JobParam> UnlockJobParams(UnitData unit, int level) => Enumerable.Range(0, unit.NumJobsAvailable)
        .Where(job => CheckUnlockJob(unit, job, level))
        .Select(job => unit.Jobs![job].Param);

    private static bool CheckUnlockJob(UnitData unit, int jobno, int awake_lv) =>
        !unit.CheckJobUnlockable(jobno) && unit.GetJobSetParam(jobno)?.lock_awakelv is { } needed && unit.AwakeLv < needed && needed <= awake_lv;

    public void Refresh(UnitData unit)
    {
        mCurrentUnit = unit;
        mTempUnit.Setup(unit);
        DataSource.Bind(GameObject, mTempUnit);
        Array.Clear(mCounts);
        var kinds = unit.IsRental ? [PieceKind.Unit] : new[] { PieceKind.Unit, PieceKind.Element, PieceKind.Common };
        mPieces = [.. kinds.Select(kind => GetItemDataByPieceKind(unit, kind)).TakeWhile(static piece => piece != null)!];

        // The shards that fit anybody are the rarest: filling up leaves them alone until the player says otherwise.
        string[] marked = PlayerPrefsUtility.GetString(MarksKey, "0|1")!.Split('|');
        mRows = PieceTemplate.Repeat(mPieces.Index(), (row, kind) =>
        {
            row.Item.Show(kind.Item, Owned(kind.Item));
            row.Count.OnChange = count => OnAwakeLvSelect(kind.Index, count);
            row.CheckUseMax.IsOn = marked.Contains($"{kind.Index}");
            row.CheckUseMax.Changed.Add(_ => SaveSelectUseMax());
            row.Item.OnClick(() => ShowQuests(kind.Item));
        });
        ShowQuests(mPieces[0]);
        PointRefresh();
    }

    protected override void Awake()
    {
        base.Awake();
        Bind(DecideButton, OnDecideClick);
        Bind(MaxButton, OnMaxClick);
        Bind(CancelButton, OnCancelClick);
        QuestList.OnQuestChosen = () =>
        {
            Close();
            Fire(PIN_OUT_QUEST);
        };
    }

    private static ItemParam? GetItemDataByPieceKind(UnitData unit, PieceKind kind) => kind switch
    {
        PieceKind.Unit => Hub.MasterParam.GetItemParam(unit.UnitParam.piece),
        PieceKind.Element => unit.GetElementPieceParam(),
        _ => unit.GetCommonPieceParam(),
    };

    private static int Owned(ItemParam piece) => Player.GetItemAmount(piece.iname);

    private static int PiecesFor(int from, int to) => Enumerable.Range(from, to - from).Sum(Hub.MasterParam.GetAwakeNeedPieces);

    private IEnumerable<int> Marked() => Enumerable.Range(0, mRows.Count).Where(kind => mRows[kind].CheckUseMax.IsOn);

    private void ShowQuests(ItemParam piece)
    {
        QuestTitle.Text = LocalizedText.Get("sys.UE_WHERE_FOUND", piece.name);
        QuestList.RefreshGainedQuests(piece);
    }

    private void SaveSelectUseMax()
    {
        PlayerPrefsUtility.SetString(MarksKey, string.Join('|', Marked()), true);
        PointRefresh();
    }

    private void OnMaxClick()
    {
        Array.Clear(mCounts);
        foreach (int kind in Marked()) OnAwakeLvSelect(kind, mCurrentUnit.GetSparePieces(mPieces[kind])); // whoever chooses by hand may spend the rest, too
        if (Reach == Level)
        {
            bool lasts = Marked().Sum(kind => Owned(mPieces[kind])) >= PiecesFor(Level, Level + 1);
            Refuse(lasts ? "sys.SHARDS_SPARED" : "sys.TICK_TO_FILL");
            return;
        }
        GetClampUseItemCount().CopyTo(mCounts, 0);
        PointRefresh();
    }

    private void OnCancelClick()
    {
        Array.Clear(mCounts);
        PointRefresh();
    }

    private void OnAwakeLvSelect(int kind, int count)
    {
        mCounts[kind] = 0;
        mCounts[kind] = Math.Clamp(count, 0, Math.Min(Owned(mPieces[kind]), GetPieceCountForAwake() - mCounts.Sum()));
        PointRefresh();
    }

    private void PointRefresh()
    {
        var (reach, chosen, spendable) = (Reach, mCounts.Sum(), GetPieceCountForAwake());
        mTempUnit.SetVirtualAwakeLv(reach);
        GameParameter.UpdateAll(GameObject);
        foreach (var (row, piece, count) in mRows.Zip(mPieces, mCounts)) row.Count.Show(count, Math.Min(Owned(piece), spendable), chosen < spendable);
        AwakeLevel.Text = LocalizedText.Get("sys.UE_AWAKE_OF", reach, Cap);
        AwakeResult.Text = reach > Level ? string.Join('\n', Gains(mCurrentUnit, reach))
            : Level >= Cap ? LocalizedText.Get("sys.KAKUSEI_CAPPED", mCurrentUnit.UnitParam.name)
            : LocalizedText.Get(spendable > 0 ? "sys.CONFIRM_KAKUSEI2" : "sys.CONFIRM_KAKUSEI4");
        JobUnlock.Repeat(UnlockJobParams(mCurrentUnit, reach), static (row, job) => row.Show(job, LocalizedText.Get("sys.UE_JOB_OPENS")));
        NextNeedPieceCount.Text = reach < Cap ? LocalizedText.Get("sys.UNITAWAKE_NEXT_COUNT", PiecesFor(Level, reach + 1) - chosen) : LocalizedText.Get("sys.UNITAWAKE_NEXT_MAX");
        DecideButton.Interactable = reach > Level;
        CancelButton.Interactable = chosen > 0;
        MaxButton.Interactable = spendable > 0 && Marked().Any();
    }

    /// <summary>What does not pay for a whole level stays in the bag, the rarest kind first.</summary>
    private int[] GetClampUseItemCount()
    {
        int needed = PiecesFor(Level, Reach);
        return Array.ConvertAll(mCounts, count =>
        {
            int used = Math.Min(count, needed);
            needed -= used;
            return used;
        });
    }

    private void OnDecideClick()
    {
        int[] counts = GetClampUseItemCount();
        Open<UnitKakeraConfirm>(UnitKakeraConfirm.PATH, this)?.Show(mPieces.Zip(counts), () => OnKakusei(counts));
    }

    private void OnKakusei(int[] counts)
    {
        Close();
        if (OnAwakeAccept is { } accept) accept(counts[(int)PieceKind.Unit], counts[(int)PieceKind.Element], counts[(int)PieceKind.Common]);
        else Player.AwakingUnit(mCurrentUnit);
    }
}

/// <summary>The shards that an awakening takes, before the player agrees.</summary>
public class UnitKakeraConfirm : ItemStacksWindow
{
    public const string PATH = "UI/UnitKakeraConfirm";
}
