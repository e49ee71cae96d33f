/*
 * Shows a row for each party that could leave, is out or is back, and starts or opens the menu for
 * the chosen one. The init pin makes Refresh note the player's own parties, let AdventureRecommend
 * propose others and build the rows. A row's button first calls SelectTeam and then Activated,
 * which picks the output pin from the button and the cost state. The player's own parties go back
 * into their areas on the next refresh and when the screen is destroyed.
 */
namespace VIDA;

/// <summary>All parties at a glance: those that could leave, those that are out, those that are back.</summary>
[Pin(PIN_INPUT_INIT, "初回表示処理", PinTypes.Input)]
[Pin(PIN_INPUT_ADVENTURE_START, "派遣開始設定処理", PinTypes.Input)]
[Pin(PIN_INPUT_ADVENTURE_MENU, "派遣メニュー設定処理", PinTypes.Input)]
[Pin(PIN_OUTPUT_ADVENTURE_START, "派遣開始通信へ", PinTypes.Output)]
[Pin(PIN_OUTPUT_ADVENTURE_AP_RECOVER, "派遣開始通信へ", PinTypes.Output)]
[Pin(PIN_OUTPUT_ADVENTURE_MENU, "派遣メニュー表示へ", PinTypes.Output)]
public class AdventureDispatchBundle : Screen
{
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_ADVENTURE_START = 11, PIN_INPUT_ADVENTURE_MENU = 12;
    public const int PIN_OUTPUT_ADVENTURE_START = 101, PIN_OUTPUT_ADVENTURE_AP_RECOVER = 102, PIN_OUTPUT_ADVENTURE_MENU = 103;

    public AdventureDispatchItem Template;
    public Label? NowAdventureCount, MaxAdventureCount;
    public GameObject? Nothing;

    private AdventureData? mSelectData;

    /// <summary>The parties that the player has put together. The rows propose others, which stand in the areas only as long as this is open.</summary>
    private readonly List<(AdventureData Area, List<UnitData> Party)> mOwn = [];

    /// <summary>Until a party has left, no other can be chosen.</summary>
    private bool isSending;

    /// <summary>
    /// Must come before Activated, which acts on whatever area was selected last.
    /// </summary>
    public void SelectTeam(AdventureData area) => mSelectData = area;

    public override void Activated(int pinID)
    {
        if (AdventureManager.Instance is not { } manager) return;
        // Init gets through even while a departure is being sent, and Refresh lifts that lock.
        if (pinID == PIN_INPUT_INIT) Refresh(manager);
        else if (isSending) return;
        // The menu should open on the player's own party, not on the proposed one. Where the
        // player had none, the proposal stays; an area not in mOwn finds a null party and is left
        // alone.
        if (pinID == PIN_INPUT_ADVENTURE_MENU && mOwn.Find(one => one.Area == mSelectData).Party is { Count: > 0 } own) mSelectData!.UnitList = own;
        if (!manager.SetCurrentAdvData(mSelectData)) return;
        // A quest without a cost counts as payable and starts. Too little AP leads to recovery,
        // and any other shortage gives 0, which fires nothing.
        int pin = pinID == PIN_INPUT_ADVENTURE_MENU ? PIN_OUTPUT_ADVENTURE_MENU : mSelectData!.NextQuest?.CostParam?.GetPlayerCostState(mSelectData.AreaIname) switch
        {
            null or AdventureCostParam.ePlayerCostState.Clear => PIN_OUTPUT_ADVENTURE_START,
            AdventureCostParam.ePlayerCostState.NotEnoughAP => PIN_OUTPUT_ADVENTURE_AP_RECOVER,
            _ => 0,
        };
        // Set before firing, so a second tap during the departure is turned away.
        isSending = pin == PIN_OUTPUT_ADVENTURE_START;
        if (pin != 0) Fire(pin);
    }

    protected override void OnDestroy() => PutBack();

    private void PutBack()
    {
        // An area whose party has left keeps the units it was sent with; only those still at home
        // get their old party back.
        foreach (var (area, party) in mOwn.Where(static one => !one.Area.IsAdv)) area.UnitList = party;
        mOwn.Clear();
    }

    private void Refresh(AdventureManager manager)
    {
        (mSelectData, isSending) = (null, false);
        // Has to run before the parties are noted below. If the player's party was 1, 2 and the
        // proposal 3, 4, a second refresh would otherwise note 3, 4 as the player's own.
        PutBack();
        var (open, recommend) = (AdventureManager.CreateAreaDataList(true), new AdventureRecommend());
        mOwn.AddRange(open.Where(static area => !area.IsAdv).Select(static area => (area, area.UnitList)));
        // When the manager is not ready for another expedition, the recommender gets an empty list
        // and has no area to fill.
        recommend.SetUp(manager.IsAdventureReady() ? open.FindAll(static area => !area.IsAdv) : []);
        recommend.Refresh();
        GameUtility.SetText(NowAdventureCount, manager.AdvCount);
        GameUtility.SetText(MaxAdventureCount, manager.AdvMaxCount);
        // Proposals come first, then the parties already sent, ordered by status.
        var rows = Template.Repeat(recommend.RecAdvDataList.Concat(open.Where(static area => area.IsAdv).OrderBy(static area => area.CalcAdventureStatus())),
            (row, area) => row.SetUp(area, this));
        GameUtility.SetGameObjectActive(Nothing, rows.Count == 0);
    }
}

public class AdventureDispatchItem : Component
{
    public Label? AdventureAreaNameText, AdventureAreaLevel, CombatPowerText, AdventureDuringTimeText;
    public UnitIcon UnitTemplate;
    public AdventureCost CostItemTempleateObj, CostApTempleateObj;
    public Button AdventureStartButton, MenuButton;
    public GameObject? AdventureStartObj, AdventureDuringObj, AdventureDoneObj;

    private AdventureData? mData;

    /// <summary>
    /// Fills the row once; only the status and the remaining time change afterwards, in Update. The
    /// start button works only if every cost row can be paid, and a quest with no cost rows passes.
    /// </summary>
    public void SetUp(AdventureData area, AdventureDispatchBundle window)
    {
        mData = area;
        GameUtility.SetText(AdventureAreaNameText, area.AreaParam!.AreaName);
        GameUtility.SetText(AdventureAreaLevel, area.GetDisplayAreaLevel());
        GameUtility.SetText(CombatPowerText, PartyUtility.CalcTotalCombatPower(area.UnitList));
        UnitTemplate.Repeat(area.UnitList, static (tile, unit) => DataSource.Bind(tile.GameObject, unit));
        AdventureStartButton.Interactable = AdventureCost.Rows(CostItemTempleateObj, CostApTempleateObj, area).TrueForAll(static cost => cost.IsEnoughCost());
        AdventureStartButton.Clicked.Add(() => Choose(AdventureDispatchBundle.PIN_INPUT_ADVENTURE_START));
        MenuButton.Clicked.Add(() => Choose(AdventureDispatchBundle.PIN_INPUT_ADVENTURE_MENU));
        // Shows the right state at once instead of waiting for the next frame.
        Update();

        void Choose(int pin)
        {
            window.SelectTeam(area);
            window.Activated(pin);
        }
    }

    /// <summary>
    /// Checked every frame, so a party that comes home while the screen is open changes from During
    /// to Done by itself. Before SetUp the status is null and all three objects are hidden.
    /// </summary>
    protected override void Update()
    {
        var status = mData?.CalcAdventureStatus();
        GameUtility.SetGameObjectActive(AdventureStartObj, status == eAdventureStatus.Not);
        GameUtility.SetGameObjectActive(AdventureDuringObj, status == eAdventureStatus.During);
        GameUtility.SetGameObjectActive(AdventureDoneObj, status == eAdventureStatus.Done);
        if (status == eAdventureStatus.During) AdventureManager.DisplayRemainTime(AdventureDuringTimeText, mData);
    }
}
