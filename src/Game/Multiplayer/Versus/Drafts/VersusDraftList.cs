using static VIDA.PinTypes;

namespace VIDA;

/// <summary>
/// Two players take turns to pick from sixteen prepared units, until each has six. Each game keeps the other up to date: it tells where
/// its cursors are, what it takes, and when its turn is over. Whoever has left is played by chance.
/// </summary>
[Pin(INPUT_PIN_INITIALIZE, "Initialize", Input), Pin(INPUT_PIN_DECIDE_UNIT, "Decide Unit", Input), Pin(INPUT_PIN_DECIDE_UNIT_RANDOM, "Random Decide Unit", Input)]
[Pin(INPUT_PIN_START_DRAFTING, "Start Drafting", Input), Pin(OUTPUT_PIN_INITIALIZE, "Initialize Complete", Output), Pin(OUTPUT_PIN_UNIT_SELECTING, "Unit Selecting", Output)]
[Pin(OUTPUT_PIN_TURN_PLAYER, "Turn Player", Output), Pin(OUTPUT_PIN_TURN_ENEMY, "Turn Enemy", Output), Pin(OUTPUT_PIN_FINISH_DRAFT, "Finish Draft", Output)]
[Pin(OUTPUT_PIN_UNIT_SELECT_SE, "Unit Select SE", Output), Pin(OUTPUT_PIN_MATCH_BEGINS, "Watched match begins", Output), Pin(OUTPUT_PIN_MATCH_OVER, "Watched match is over", Output)]
public partial class VersusDraftList : Screen
{
    public const int INPUT_PIN_INITIALIZE = 1, INPUT_PIN_DECIDE_UNIT = 2, INPUT_PIN_DECIDE_UNIT_RANDOM = 3, INPUT_PIN_START_DRAFTING = 4;
    public const int OUTPUT_PIN_INITIALIZE = 101, OUTPUT_PIN_UNIT_SELECTING = 102, OUTPUT_PIN_TURN_PLAYER = 110, OUTPUT_PIN_TURN_ENEMY = 111;
    public const int OUTPUT_PIN_FINISH_DRAFT = 120, OUTPUT_PIN_UNIT_SELECT_SE = 130;

    public const int SELECTING_UNIT_COUNT = 6;

    /// <summary>Above 0 while the clock runs, in the turns of both. The screen's graph sets it.</summary>
    public const string ClockRuns = "START_PLAYER_TURN";

    private static readonly int[] SELECTABLE_UNIT_COUNT_OF_TURN = [1, 2, 2, 2, 2, 2, 1];

    // Up to which place of the pool each row reaches, and where those lie that are face down.
    private static readonly int[] DRAFT_UNIT_LIST_COLS = [6, 12, 14, 16], SECRET_INDEX_LIST = [14, 13, 15, 12, 11, 6];

    public Transform[] Rows = [];
    public VersusDraftUnit? UnitTemplate;
    public VersusDraftSelectedUnit? PickTemplate;
    public Label? TurnText;
    public GameObject? OwnTurn, OtherTurn, TimerRoot;
    public Label? TimerText;

    /// <summary>Over the picks that are shown.</summary>
    public Label? SideName;

    private readonly List<VersusDraftUnit> mVersusDraftUnitList = [];
    private List<VersusDraftSelectedUnit> mVersusDraftSelectedUnit = [];
    private int mTurn = -1, mSelectingUnitIndex, mEnemyUnitIndex;

    /// <summary>Whether this player picks first; while they pick, whether it is their turn.</summary>
    public static bool VersusDraftTurnOwn { get; set; }
    public static List<VersusDraftUnitParam> VersusDraftUnitList { get; set; } = [];
    public static List<UnitData> VersusDraftUnitDataListPlayer { get; private set; } = [];
    public static List<UnitData> VersusDraftUnitDataListEnemy { get; private set; } = [];

    /// <summary>The three that fight, and where.</summary>
    public static List<UnitData> VersusDraftPartyUnits { get; set; } = [];
    public static List<int> VersusDraftPartyPlaces { get; set; } = [];

    /// <summary>What the server calls the player's picks.</summary>
    public static int DraftID { get; set; }

    /// <summary>How many are to be picked in this turn.</summary>
    public int SelectableUnitCount => IsPicking ? SELECTABLE_UNIT_COUNT_OF_TURN[mTurn] : 0;

    private bool IsPicking => mTurn >= 0 && mTurn < SELECTABLE_UNIT_COUNT_OF_TURN.Length;
    private IEnumerable<VersusDraftUnit> Free => mVersusDraftUnitList.Where(static unit => unit is { IsSelected: false, HasCursor: false });

    /// <summary>The places of the pool, each with the number of its unit in the order in which they were dealt. The first six that are hidden lie apart.</summary>
    public static int[] Layout(IReadOnlyList<bool> hidden)
    {
        int[] order = [.. Enumerable.Repeat(-1, hidden.Count)];
        var places = new Queue<int>(SECRET_INDEX_LIST);
        foreach (var (i, isHidden) in hidden.Index())
            if (isHidden && places.TryDequeue(out int place)) order[place] = i;
        foreach (int i in Enumerable.Range(0, hidden.Count).Except(order).ToArray()) order[Array.IndexOf(order, -1)] = i;
        return order;
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case INPUT_PIN_INITIALIZE: Initialize(); break;
            case INPUT_PIN_DECIDE_UNIT: DecideUnit(); break;
            case INPUT_PIN_DECIDE_UNIT_RANDOM: StartTask(RandomSelecting()); break;
            case INPUT_PIN_START_DRAFTING: StartDrafting(); break;
        }
    }

    /// <summary>The player taps a unit. With all cursors set, the next one takes the place of the first.</summary>
    public void Tap(VersusDraftUnit unit)
    {
        if (Hub.AudienceMode || !VersusDraftTurnOwn || !IsPicking || mRandomSelecting || unit.IsSelected || unit.HasCursor) return;
        PutCursor(unit);
        SelectUnit();
    }

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(UnitTemplate, false);
        GameUtility.SetGameObjectActive(PickTemplate, false);
    }

    protected override void Update()
    {
        if (Hub.AudienceMode)
        {
            AudienceUpdate();
            return;
        }
        if (!IsPicking) return;
        UpdateTimer();
        if (IsPicking) UpdatePhotonMessage();
        if (IsPicking) UpdateSingleMode();
    }

    private void Initialize()
    {
        mVersusDraftUnitList.Clear();
        (VersusDraftUnitDataListPlayer, VersusDraftUnitDataListEnemy) = ([], []);
        foreach (var (place, index) in Layout([.. VersusDraftUnitList.Select(static unit => unit.IsHidden)]).Index())
        {
            if (VersusDraftUnitList[index] is not { } param || param.GetJson_Unit() is not { } json) continue;
            var unit = new UnitData();
            unit.Deserialize(json);
            mVersusDraftUnitList.Add(UnitTemplate!.AddCopy(tile => tile.SetUp(this, unit, param.IsHidden), Rows[Array.FindIndex(DRAFT_UNIT_LIST_COLS, end => place < end)]));
        }
        mVersusDraftSelectedUnit = PickTemplate.Repeat(Enumerable.Range(0, SELECTING_UNIT_COUNT), static (slot, _) => slot.Initialize());
        if (Hub.AudienceMode) NameSides();
        Fire(OUTPUT_PIN_INITIALIZE);
    }

    private void StartDrafting()
    {
        (mSelectingUnitIndex, mEnemyUnitIndex, mTurn) = (0, 0, -1);
        if (!Hub.AudienceMode && Room.IsHost()) Room.StartBattle(); // from now on it can be watched
        ChangeTurn(VersusDraftTurnOwn);
    }

    private void ChangeTurn(bool isPlayer)
    {
        ResetSelectUnit();
        mTurn++;
        if (!IsPicking)
        {
            StartTask(Finish());
            return;
        }
        (VersusDraftTurnOwn, mPlayerTimer, mEnemyTimer) = (isPlayer, 0, 0);
        foreach (var (part, shown) in new[] { (TimerRoot, true), (OwnTurn, isPlayer), (OtherTurn, !isPlayer) }) GameUtility.SetGameObjectActive(part, shown);
        int first = isPlayer ? mSelectingUnitIndex : mEnemyUnitIndex;
        string numbers = SelectableUnitCount > 1 ? LocalizedText.Get("sys.DRAFT_TWO", first + 1, first + 2) : $"{first + 1}";
        GameUtility.SetText(TurnText, Hub.AudienceMode ? LocalizedText.Get("sys.DRAFT_SIDE_SELECTS", NameOf(isPlayer), numbers)
            : LocalizedText.Get(isPlayer ? "sys.DRAFT_UNIT_SELECT_MESSAGE" : "sys.DRAFT_OTHER_SELECTS", numbers, SelectableUnitCount));
        if (isPlayer)
            foreach (var slot in mVersusDraftSelectedUnit.Skip(first).Take(SelectableUnitCount)) slot.Selecting();
        Fire(isPlayer ? OUTPUT_PIN_TURN_PLAYER : OUTPUT_PIN_TURN_ENEMY);
    }

    /// <summary>Loads the pictures of all who were picked, which the next screens show.</summary>
    private System.Collections.IEnumerator Finish()
    {
        foreach (var unit in VersusDraftUnitDataListPlayer.Concat(VersusDraftUnitDataListEnemy))
            AssetManager.PrepareAssets(AssetPath.UnitSkinImage(unit.UnitParam, unit.GetSelectedSkin(), unit.CurrentJobId));
        if (!AssetDownloader.isDone) AssetDownloader.StartDownload(false);
        while (!AssetDownloader.isDone) yield return null;
        Fire(OUTPUT_PIN_FINISH_DRAFT);
    }
}
