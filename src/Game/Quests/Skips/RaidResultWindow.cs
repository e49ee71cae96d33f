using System.Collections;

namespace VIDA;

/// <summary>Shows <see cref="GlobalVars.RaidResult"/>: first what was found, run by run, then what the player and the crew have learnt.</summary>
[Pin(PIN_INPUT_SHOW_FINDS, "Show the finds", PinTypes.Input, 1)]
[Pin(PIN_INPUT_COUNT_PLAYER, "Count for the player", PinTypes.Input, 2)]
[Pin(PIN_INPUT_COUNT_CREW, "Count for the crew", PinTypes.Input, 3)]
[Pin(PIN_INPUT_HURRY, "Hurry", PinTypes.Input, 20)]
[Pin(PIN_FINDS_SHOWN, "Finds shown", PinTypes.Output, 100)]
[Pin(PIN_PLAYER_COUNTED, "Player counted", PinTypes.Output, 200)]
[Pin(PIN_CREW_COUNTED, "Crew counted", PinTypes.Output, 300)]
[Pin(PIN_INPUT_RETURN_QUEST, "To the quests", PinTypes.Input, 2000)]
[Pin(PIN_INPUT_AUTO_REPEAT_INIT, "Repeat once more", PinTypes.Input, 3000)]
[Pin(PIN_INPUT_AUTO_REPEAT_REVERT, "Repeat no more", PinTypes.Input, 3100)]
[Pin(PIN_GOTO_QUEST, "Story", PinTypes.Output, 2100)]
[Pin(PIN_GOTO_EVENT, "Events", PinTypes.Output, 2101)]
[Pin(PIN_GOTO_GENESIS, "Genesis", PinTypes.Output, 2103)]
[Pin(PIN_GOTO_ADVANCE, "Advance", PinTypes.Output, 2104)]
[Pin(PIN_GOTO_DRAGONGOD, "Dragon god", PinTypes.Output, 2105)]
[Pin(PIN_GOTO_POINTEVENT, "Points", PinTypes.Output, 2106)]
[Pin(PIN_GOTO_UNKNOWN, "Home", PinTypes.Output, 2200)]
public partial class RaidResultWindow : Screen
{
    public const string Path = "UI/RaidResult";
    public const int PIN_INPUT_SHOW_FINDS = 1, PIN_INPUT_COUNT_PLAYER = 2, PIN_INPUT_COUNT_CREW = 3, PIN_INPUT_HURRY = 20;
    public const int PIN_FINDS_SHOWN = 100, PIN_PLAYER_COUNTED = 200, PIN_CREW_COUNTED = 300;
    public const int PIN_INPUT_RETURN_QUEST = 2000, PIN_INPUT_AUTO_REPEAT_INIT = 3000, PIN_INPUT_AUTO_REPEAT_REVERT = 3100, PIN_GOTO_QUEST = 2100, PIN_GOTO_EVENT = 2101,
        PIN_GOTO_GENESIS = 2103, PIN_GOTO_ADVANCE = 2104, PIN_GOTO_DRAGONGOD = 2105, PIN_GOTO_POINTEVENT = 2106, PIN_GOTO_UNKNOWN = 2200;

    public GameObject? TreasureListItem, UnitListItem, NothingFound, NewItemBadge;

    /// <summary>A row for each run, which the player may look at instead of all finds together.</summary>
    public RaidResultElement? ResultTemplate;
    public GameObject? DropItemWindow, ResultLayout, ByRun;

    /// <summary>Sets the row of a unit in motion that rises a level.</summary>
    public string LevelUpTrigger = "levelup";
    public Slider? PlayerGauge;
    public Label? TxtRuns, TxtPlayerLvVal, TxtPlayerExpVal, TxtGainGoldVal, TxtUnitExpVal;
    public float ExpGainRate = 100, ExpGainTimeMax = 2, ResultScrollInterval = 1, ExpSkipSpeedMul = 10;

    private RaidResult mRaidResult = new(default);
    private int[] AcquiredUnitExp = [];
    private bool mExpSkipElement;

    private static bool IsPlayerAtTop => PlayerData.CalcLevelFromExp(GlobalVars.PlayerExpOld) >= Hub.MasterParam.GetPlayerLevelCap();

    /// <summary>Opens the window and waits until the player has closed it.</summary>
    /// <param name="ways">Where it leads besides back.</param>
    public static IEnumerator Show(ResultButtonType ways = ResultButtonType.OkOnly)
    {
        var request = AssetManager.LoadAsync<GameObject>(Path);
        while (request is { isDone: false }) yield return null;
        if (request is null || UIUtility.Instantiate(request) is not { } window)
        {
            DebugUtility.LogError("mRaidResultWindow == null");
            yield break;
        }
        window.Get<RaidResultWindow>()?.SetupResutButtonType(ways);
        foreach (string changed in new[] { "REFRESH_GOLD_STATUS", "REFRESH_COIN_STATUS", "REFRESH_PLAYER_STATUS" }) GlobalEvent.Invoke(changed);
        while (window) yield return null;
    }

    /// <summary>Each kind of thing once, in the order of finding. Runes that are known one by one come last, the rarest first.</summary>
    public static List<GiftRecieveItemData> MergeDropItems(IEnumerable<QuestResult.DropItemData?> drops, List<RuneData>? runes = null)
    {
        var kinds = drops.OfType<QuestResult.DropItemData>().ToLookup(drop => runes is { Count: > 0 } && drop.itemParam?.type == EItemType.Rune);
        return
        [
            .. kinds[false].GroupBy(static drop => (drop.IsItem, Iname: drop.conceptCardParam?.iname ?? drop.ItemID!)).Select(static kind =>
                new GiftRecieveItemData(kind.Key.Iname, kind.Key.IsItem ? GiftTypes.Item : GiftTypes.ConceptCard, 0, kind.Sum(static drop => drop.Num))
                {
                    isNew = kind.First().itemParam is { } item && QuestResult.IsNew(item),
                }),
            .. (runes ?? []).Take(kinds[true].Sum(static drop => drop.Num)).OrderByDescending(static rune => rune.Rarity)
                .Select(static rune => new GiftRecieveItemData(rune.Item?.iname ?? "", GiftTypes.Item, rune.Rarity, 1) { rune = rune }),
        ];
    }

    /// <summary>Changes between all finds and those of each run.</summary>
    public void SwitchLists()
    {
        bool isByRun = DropItemWindow!.Active;
        DropItemWindow.SetActive(!isByRun);
        ResultLayout!.SetActive(isByRun);
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_SHOW_FINDS: StartTask(QuestResultAnimation()); break;
            case PIN_INPUT_COUNT_PLAYER: StartTask(GainPlayerExpAnimation()); break;
            case PIN_INPUT_COUNT_CREW: StartTask(GainUnitExpAnimation()); break;
            case PIN_INPUT_HURRY: mExpSkipElement = true; break;
            case PIN_INPUT_RETURN_QUEST: AutoRepeatQuestReturnQuestList(); break;
            case PIN_INPUT_AUTO_REPEAT_INIT: AutoRepeatQuestRetrySetting(); break;
            case PIN_INPUT_AUTO_REPEAT_REVERT: AutoRepeatQuestRvertSetting(); break;
        }
    }

    protected override void Awake()
    {
        mRaidResult = GlobalVars.RaidResult ?? mRaidResult;
        (GlobalVars.RaidResult, GlobalVars.RaidNum) = (null, 0);
        AcquiredUnitExp = mRaidResult.LessonsOfMembers();
    }

    protected override void Start()
    {
        UnitListItem.Repeat(mRaidResult.members);
        ResultTemplate.Repeat(mRaidResult.results, static (row, run) => row.Show(run));
        GameUtility.SetText(TxtGainGoldVal, Written.Signed(mRaidResult.gold));
        GameUtility.SetText(TxtPlayerExpVal, Written.Signed(IsPlayerAtTop ? 0 : mRaidResult.pexp));
        GameUtility.SetText(TxtUnitExpVal, Written.Signed(mRaidResult.members.Exists(static unit => unit.CheckGainExp()) ? mRaidResult.uexp : 0));
        ShowPlayer(GlobalVars.PlayerExpOld);
        ShowWays();
    }

    private IEnumerator QuestResultAnimation()
    {
        var runs = mRaidResult.results;
        for (int shown = 1; shown <= runs.Count; shown++)
        {
            if (mExpSkipElement) shown = runs.Count;
            GameUtility.SetText(TxtRuns, runs.Count > 1 ? LocalizedText.Get("sys.SKIP_RUN_OF", shown, runs.Count) : "");
            TreasureListItem.Repeat(MergeDropItems(runs.Take(shown).SelectMany(static run => run.drops), mRaidResult.runes_detail), MarkNew);
            for (float waited = 0; shown < runs.Count && waited < ResultScrollInterval && !mExpSkipElement; waited += Clock.Delta) yield return null;
        }
        GameUtility.SetGameObjectActive(NothingFound, !runs.Exists(static run => Array.Exists(run.drops, static drop => drop is not null)));
        GameUtility.SetGameObjectActive(ByRun, runs.Count > 1);
        Fire(PIN_FINDS_SHOWN);
    }

    private void MarkNew(GameObject cell, GiftRecieveItemData thing)
    {
        if (!thing.isNew || !NewItemBadge) return;
        Objects.Copy(NewItemBadge!, cell.Transform).SetActive(true);
    }

    private IEnumerator GainPlayerExpAnimation()
    {
        if (!IsPlayerAtTop) yield return Count(mRaidResult.pexp, (_, counted) => ShowPlayer(GlobalVars.PlayerExpOld + counted));
        Fire(PIN_PLAYER_COUNTED);
    }

    private IEnumerator GainUnitExpAnimation()
    {
        var members = mRaidResult.members;
        var levels = members.ConvertAll(static unit => unit.Lv);
        yield return Count(AcquiredUnitExp.DefaultIfEmpty().Max(), (before, counted) =>
        {
            bool rose = false;
            foreach (var (i, (unit, row)) in members.Zip(UnitListItem.Copies()).Index())
            {
                int level = unit.Lv;
                unit.GainExp(Math.Min(counted, AcquiredUnitExp[i]) - Math.Min(before, AcquiredUnitExp[i]));
                GameParameter.UpdateAll(row);
                if (unit.Lv == level) continue;
                GameUtility.SetAnimatorTrigger(row, LevelUpTrigger);
                rose = true;
            }
            if (rose) MySound.Instance.PlaySEOneShot("SE_0012");
        });
        Hub.Player.UpdateUnitTrophyStates(false);
        var told = members.Where((unit, i) => unit.IsOpenCharacterQuest() && mRaidResult.chquest[i] is { } episode && unit.OpenCharacterQuestOnQuestResult(episode, levels[i])).ToList();
        told.ForEach(Hub.AddCharacterQuestPopup);
        if (told.Count > 0) Hub.ShowCharacterQuestPopup(GameSettings.Instance.CharacterQuest_Unlock);
        Fire(PIN_CREW_COUNTED);
    }

    /// <param name="step">Is told what was counted before, and by now.</param>
    private IEnumerator Count(int amount, Action<int, int> step)
    {
        if (amount > 0) MySound.Instance.PlaySEOneShot("SE_0507");
        float rate = Math.Max(ExpGainRate, amount / ExpGainTimeMax), exact = 0;
        for (int counted = 0; counted < amount;)
        {
            yield return null;
            exact += rate * Clock.Delta * (mExpSkipElement ? ExpSkipSpeedMul : 1);
            step(counted, counted = Math.Min((int)exact, amount));
        }
    }

    private void ShowPlayer(int exp)
    {
        var master = Hub.MasterParam;
        int level = PlayerData.CalcLevelFromExp(exp);
        bool isTop = level >= master.GetPlayerLevelCap();
        GameUtility.SetText(TxtPlayerLvVal, level);
        if (PlayerGauge) (PlayerGauge!.Max, PlayerGauge.Value) = isTop ? (1, 1) : (master.GetPlayerNextExp(level + 1), exp - master.GetPlayerLevelExp(level));
    }
}
