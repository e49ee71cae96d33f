namespace VIDA;

/// <summary>Chooses many experience items for an artifact at once.</summary>
public class ArtifactLevelUpWindow : ExpItemsWindow
{
    public const string CONFIRM_PATH = "UI/ArtifactLevelUpConfirmWindow";

    private ArtifactData mOriginArtifact;

    protected override string ConfirmPath => CONFIRM_PATH;
    protected override string MarksKey => PlayerPrefsUtility.ARTIFACT_BULK_LEVELUP;
    protected override int Room => mOriginArtifact.GetGainExpCap() - mOriginArtifact.Exp;

    /// <summary>How many to take of each item: the large ones as far as they fit, and something small for the rest.</summary>
    /// <param name="items">The largest first.</param>
    public static int[] CalcCanArtifactLevelUpMax(int wanted, IReadOnlyList<(int Value, int Stock)> items)
    {
        int[] counts = new int[items.Count];
        long need = Math.Min(wanted, items.Sum(static item => (long)item.Value * item.Stock));
        foreach (var (i, (value, stock)) in items.Index()) need -= (long)value * (counts[i] = (int)Math.Min(stock, need / value));
        if (need <= 0) return counts;
        if (counts[^1] < items[^1].Stock)
        {
            counts[^1]++;
            return counts;
        }
        // The smallest have run out, so one of a larger kind takes their place.
        for (int i = items.Count - 2; i >= 0; i--)
        {
            if (items[i].Stock - counts[i] < 2) continue;
            (counts[i], counts[^1]) = (counts[i] + 1, 0);
            break;
        }
        return counts;
    }

    public void Init(ArtifactData artifact, List<ItemData> items, Action<Dictionary<string, int>> onDecide)
    {
        mOriginArtifact = artifact;
        Init(artifact.Lv, artifact.LvCap, items, onDecide);
    }

    protected override int[] FillUp(IReadOnlyList<(int Value, int Stock)> items) => CalcCanArtifactLevelUpMax(Room, items);

    protected override LevelProgress After(int gained)
    {
        var copy = mOriginArtifact.Copy();
        copy.GainExp(gained);
        int span = copy.GetShowExp() + copy.GetNextExp();
        return new(copy.Lv, copy.GetNextExp(), copy.Lv < copy.LvCap ? (float)copy.GetShowExp() / span : 1);
    }
}
