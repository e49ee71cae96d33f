/*
 * Lets the player fill the party's places from the drafted units, and hands the result to
 * VersusDraftList for the request that reports it. Initialize must come first, since it builds the
 * places and the tiles and thereby starts the clock. A tap on a place chooses it, and a tap on a
 * unit puts it there and moves the choice on. Each change runs through UpdateParty, which
 * refreshes the screen and fires whether the party is full. Both the finish pin and the clock end
 * in ToMap, which works only once.
 */
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>From six picks the player chooses the three that fight, against the clock.</summary>
[Pin(INPUT_PIN_INITIALIZE, "Initialize", Input), Pin(INPUT_PIN_RESET, "Reset", Input), Pin(INPUT_PIN_FINISH, "Finish", Input)]
[Pin(OUTPUT_PIN_INITIALIZE, "Initialize Complete", Output), Pin(OUTPUT_PIN_NOT_CHARGE, "Not Charged Party", Output), Pin(OUTPUT_PIN_CHARGED, "Charged Party", Output)]
[Pin(OUTPUT_PIN_TO_MAP, "To Map", Output)]
public class VersusDraftPartyEdit : Screen
{
    public const int INPUT_PIN_INITIALIZE = 1, INPUT_PIN_RESET = 10, INPUT_PIN_FINISH = 20;
    public const int OUTPUT_PIN_INITIALIZE = 101, OUTPUT_PIN_NOT_CHARGE = 110, OUTPUT_PIN_CHARGED = 111, OUTPUT_PIN_TO_MAP = 120;
    /// <summary>
    /// Five places are shown, but only the first three can be filled; the others are locked.
    /// </summary>
    public const int PARTY_SLOT_COUNT = 5, PARTY_ENABLE_COUNT = 3;

    public VersusDraftPartySlot? mUnitSlotItem;
    public VersusDraftPartyUnit? mUnitItem;
    public Label? mTotalAtk, mTimerText;
    public GameObject? mGOLeaderSkill;

    private List<VersusDraftPartySlot> mVersusDraftPartySlotList = [];
    private List<VersusDraftPartyUnit> mVersusDraftPartyUnitList = [];
    /// <summary>
    /// The place that the next tapped unit goes to. It stays chosen when the party is reset.
    /// </summary>
    private VersusDraftPartySlot? selected;
    private float mTimer;
    private bool mIsFinish;

    private IEnumerable<VersusDraftPartySlot> Open => mVersusDraftPartySlotList.Take(PARTY_ENABLE_COUNT);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case INPUT_PIN_INITIALIZE: Initialize(); break;
            case INPUT_PIN_RESET: AllReset(); break;
            case INPUT_PIN_FINISH: ToMap(); break;
        }
    }

    public void Select(VersusDraftPartySlot slot)
    {
        selected.OrNull()?.Mark(false);
        selected = slot;
        slot.Mark(true);
    }

    /// <summary>A tapped unit goes to the chosen place. If it had another, whoever was here goes there.</summary>
    public void Tap(VersusDraftPartyUnit unit)
    {
        if (mIsFinish || selected.OrNull() is not { } slot) return;
        // Both are read before anything moves, or the swap would lose a unit. With A in place 1, B
        // in place 2 and place 2 chosen, a tap on A puts B in 1 and A in 2. If place 2 was empty,
        // place 1 becomes empty. A unit tapped for the place it already has stays there.
        var (before, other) = (mVersusDraftPartySlotList.Find(one => one.PartyUnit == unit), slot.PartyUnit);
        if (before is not null) before.SetUnit(other);
        slot.SetUnit(unit);
        SelectNextSlot();
        UpdateParty();
    }

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(mUnitSlotItem, false);
        GameUtility.SetGameObjectActive(mUnitItem, false);
    }

    protected override void Update()
    {
        // Without places the clock does not run, so the time before Initialize costs the player
        // nothing.
        if (mIsFinish || mVersusDraftPartySlotList.Count == 0) return;
        float limit = Master.FixParam.DraftOrganizeSeconds;
        mTimer += Clock.UnscaledDelta;
        GameUtility.SetText(mTimerText, (int)Math.Max(limit - mTimer, 0));
        if (mTimer >= limit) Timeout();
    }

    private void Initialize()
    {
        mVersusDraftPartySlotList = mUnitSlotItem.Repeat(Enumerable.Range(0, PARTY_SLOT_COUNT), (slot, i) => slot.SetUp(this, isLeader: i == 0, isLock: i >= PARTY_ENABLE_COUNT));
        mVersusDraftPartyUnitList = mUnitItem.Repeat(VersusDraftList.VersusDraftUnitDataListPlayer, (tile, unit) => tile.SetUp(this, unit));
        Select(mVersusDraftPartySlotList[0]);
        UpdateParty();
        Fire(OUTPUT_PIN_INITIALIZE);
    }

    private void AllReset()
    {
        foreach (var slot in Open) slot.SetUnit(null);
        UpdateParty();
    }

    private void SelectNextSlot()
    {
        int at = mVersusDraftPartySlotList.IndexOf(selected!);
        // Looks behind the chosen place first, then from the start. After place 2 is filled, 3
        // comes before 1 if both are empty. In a full party the choice stays where it is.
        if (Open.Skip(at + 1).Concat(Open).FirstOrDefault(static slot => slot.IsEmpty) is { } next) Select(next);
    }

    private void UpdateParty()
    {
        // Empty places are left out, so the length tells how many are filled.
        UnitData[] party = [.. Open.Select(static slot => slot.UnitData).OfType<UnitData>()];
        foreach (var unit in mVersusDraftPartyUnitList) unit.Mark(Open.Any(slot => slot.PartyUnit == unit));
        GameUtility.SetText(mTotalAtk, PartyUtility.CalcTotalCombatPower(party));
        if (mGOLeaderSkill)
        {
            // The leader is whoever stands in the first place; the skill is bound before the text
            // is refreshed from it.
            DataSource.Bind(mGOLeaderSkill!, mVersusDraftPartySlotList[0].UnitData?.CurrentLeaderSkill?.SkillParam);
            mGOLeaderSkill!.InChildren<SkillText>(inactive: true)?.UpdateValue();
        }
        Fire(party.Length >= PARTY_ENABLE_COUNT ? OUTPUT_PIN_CHARGED : OUTPUT_PIN_NOT_CHARGE);
    }

    private void Timeout()
    {
        // Each empty place takes the first pick that has no place yet. The search looks at the
        // places anew each time, so no unit is taken twice: if only pick 3 is placed, the gaps get
        // picks 1 and 2.
        foreach (var slot in Open.Where(static slot => slot.IsEmpty))
            slot.SetUnit(mVersusDraftPartyUnitList.Find(unit => Open.All(one => one.PartyUnit != unit)));
        ToMap();
    }

    private void ToMap()
    {
        // The player may finish just as the time runs out; the second call must not fire the pin
        // again.
        if (mIsFinish) return;
        mIsFinish = true;
        // Keeps the order of the places, which the request to the server passes on.
        VersusDraftList.VersusDraftPartyUnits = [.. Open.Select(static slot => slot.UnitData).OfType<UnitData>()];
        Fire(OUTPUT_PIN_TO_MAP);
    }
}

/// <summary>A place in the party that comes out of a draft.</summary>
public class VersusDraftPartySlot : Component
{
    public GameObject? mLeaderIcon, mLocked, mSelect, Face;
    public VIDA_Button? mSelectable;

    public VersusDraftPartyUnit? PartyUnit { get; private set; }
    /// <summary>
    /// Tests the component itself, and so does UnitData below, which gives null for an empty place.
    /// </summary>
    public bool IsEmpty => !PartyUnit;
    public UnitData? UnitData => PartyUnit.OrNull()?.UnitData;

    /// <summary>
    /// A locked place gets a button that cannot be pressed, so it can never become the chosen one
    /// by a tap.
    /// </summary>
    public void SetUp(VersusDraftPartyEdit party, bool isLeader, bool isLock)
    {
        foreach (var (part, shown) in new[] { (mLeaderIcon, isLeader), (mLocked, isLock), (mSelect, false), (Face, false) }) GameUtility.SetGameObjectActive(part, shown);
        if (mSelectable.OrNull() is not { } button) return;
        button.Interactable = !isLock;
        Popup.Bind(button, () => party.Select(this));
    }

    public void Mark(bool isSelected) => GameUtility.SetGameObjectActive(mSelect, isSelected);

    /// <summary>
    /// Null empties the place and hides the face. The data is bound before UpdateAll, so that the
    /// refresh shows the new unit.
    /// </summary>
    public void SetUnit(VersusDraftPartyUnit? unit)
    {
        PartyUnit = unit;
        DataSource.Bind(GameObject, unit?.UnitData);
        GameUtility.SetGameObjectActive(Face, unit is not null);
        GameParameter.UpdateAll(GameObject);
    }
}

/// <summary>One of the player's six picks.</summary>
public class VersusDraftPartyUnit : Component
{
    public GameObject? mSelected;
    public VIDA_Button? Button;

    public UnitData? UnitData { get; private set; }

    /// <summary>
    /// Run once for each tile, as each call adds another listener to the button.
    /// </summary>
    public void SetUp(VersusDraftPartyEdit party, UnitData unit)
    {
        UnitData = unit;
        Mark(false);
        Button.OrNull()?.AddListener(_ => party.Tap(this));
    }

    /// <summary>Shows that it has a place.</summary>
    public void Mark(bool isPlaced) => GameUtility.SetGameObjectActive(mSelected, isPlaced);
}
