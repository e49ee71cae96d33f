namespace VIDA;

/// <summary>Chooses many experience items for a unit at once.</summary>
public class UnitLevelUpWindow : ExpItemsWindow
{
    public const string CONFIRM_PATH = "UI/UnitLevelUpConfirmWindow";

    /// <summary>Names the recommended level, since "Fill up" goes far beyond it. While others of the party stand below it, too, it says that they need letters.</summary>
    public Label WillDo;

    /// <summary>Takes what brings the unit there and no further, or as far as the bag goes.</summary>
    public VIDA_Button ToWanted;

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

    /// <summary>How many to take of each item to gain some experience: small ones first, and none that isn't needed.</summary>
    /// <param name="items">The largest first.</param>
    public static int[] JustEnough(int wanted, IReadOnlyList<(int Value, int Stock)> items)
    {
        int[] counts = new int[items.Count];
        for (int i = items.Count - 1; i >= 0 && wanted > 0; i--)
        {
            counts[i] = Math.Min(items[i].Stock, (wanted + items[i].Value - 1) / items[i].Value);
            wanted -= counts[i] * items[i].Value;
        }

        // The last piece may have brought more than was missing, so that smaller ones can stay in the bag.
        for (int i = 0; i < items.Count && wanted < 0; i++)
        {
            int spare = Math.Min(counts[i], -wanted / items[i].Value);
            counts[i] -= spare;
            wanted += spare * items[i].Value;
        }
        return counts;
    }

    /// <param name="wanted">What the quest at hand recommends, unless that is the story's next one.</param>
    public void Init(UnitData unit, List<ItemData> items, Action<Dictionary<string, int>> onDecide, int? wanted = null)
    {
        mOriginUnit = unit;
        Init(unit.Lv, unit.GetLevelCap(), items, onDecide);
        Suggest(wanted ?? Player.StoryLevel, items.Sum(static item => (long)item.Param!.value * item.Num));
    }

    // Level 1 says nothing: arena, towers and raids have it, too, however strong the foes are.
    private void Suggest(int wanted, long held)
    {
        bool isForOthers = Player.StoryParty.Any(other => other.UniqueID != mOriginUnit.UniqueID && Player.GrowthOf(other, wanted).HasFlag(Growth.Letters));
        WillDo.Text = wanted <= 1 ? "" : LocalizedText.Get(isForOthers ? "sys.LETTERS_FOR_OTHERS" : "sys.QUEST_ADVISED_LEVEL", wanted);
        int level = Math.Min(wanted, After((int)Math.Min(held, Room)).Level);
        ToWanted.GameObject.SetActive(level > mOriginUnit.Lv);
        if (level <= mOriginUnit.Lv) return;
        int missing = GameManager.Instance.MasterParam.GetUnitLevelExp(level) - mOriginUnit.Exp;
        UIUtility.SetButtonText(ToWanted, LocalizedText.Get("sys.LETTERS_TO_LEVEL", level));
        Bind(ToWanted, () => Take(stock => JustEnough(missing, stock)));
    }

    protected override int[] FillUp(IReadOnlyList<(int Value, int Stock)> items) => CalcCanUnitLevelUpMax(Room, items);

    protected override LevelProgress After(int gained) => LevelProgress.Of(mOriginUnit, mOriginUnit.Exp + gained);
}
