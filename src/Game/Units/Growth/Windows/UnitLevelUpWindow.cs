namespace VIDA;

/// <summary>Chooses many experience items for a unit at once.</summary>
public class UnitLevelUpWindow : ExpItemsWindow
{
    public const string CONFIRM_PATH = "UI/UnitLevelUpConfirmWindow";

    /// <summary>Shows while others of the party stand below the quest at hand, or the story's next one, too: "Fill up" would leave them nothing.</summary>
    public Label ForOthers;

    private UnitData mOriginUnit;

    protected override string ConfirmPath => CONFIRM_PATH;
    protected override string MarksKey => PlayerPrefsUtility.UNIT_LEVELUP_EXPITEM_CHECKS;
    protected override int Room => mOriginUnit.GetGainExpCap() - mOriginUnit.Exp;

    /// <summary>How many to take of each item to gain some experience, wasting as little as is easily seen.</summary>
    /// <param name="items">The largest first.</param>
    public static int[] CalcCanUnitLevelUpMax(int wanted, IReadOnlyList<(int Value, int Stock)> items)
    {
        int[] counts = new int[items.Count];
        foreach (var (i, (value, stock)) in items.Index())
        {
            if (wanted < value) continue;
            int taken = Math.Min(stock, wanted / value), left = wanted - taken * value;
            if (i > 0 && left > Math.Abs(wanted - items[i - 1].Value) && counts[i - 1] < items[i - 1].Stock)
            {
                counts[i - 1]++;
                return counts;
            }
            (counts[i], wanted) = (taken, left);
        }
        if (wanted > 0 && items.Count > 0 && counts[^1] < items[^1].Stock) counts[^1]++;
        return counts;
    }

    public void Init(UnitData unit, List<ItemData> items, Action<Dictionary<string, int>> onDecide)
    {
        mOriginUnit = unit;
        var party = PartyWindow2.Instance is { Quest: not null } preparing ? preparing.CurrentParty!.Units.OfType<UnitData>() : GameManager.Instance.Player.StoryParty;
        int? wanted = UnitToolTipWindow.WantedLevel;
        ForOthers.GameObject.SetActive(party.Any(other => other.UniqueID != unit.UniqueID && other.CalcLevel() < wanted && UnitToolTipWindow.CanRead(other)));
        ForOthers.Text = LocalizedText.Get("sys.LETTERS_FOR_OTHERS", wanted);
        Init(unit.Lv, unit.GetLevelCap(), items, onDecide);
    }

    protected override int[] FillUp(IReadOnlyList<(int Value, int Stock)> items) => CalcCanUnitLevelUpMax(Room, items);

    protected override LevelProgress After(int gained) => LevelProgress.Of(mOriginUnit, mOriginUnit.Exp + gained);
}
