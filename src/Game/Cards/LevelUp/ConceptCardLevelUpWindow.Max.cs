namespace VIDA;

// Filling up from the materials that the player has marked for it.
public partial class ConceptCardLevelUpWindow
{
    /// <summary>How many of each kind come closest to a need. One more of a greater kind wins where the smaller ones would stay further off.</summary>
    /// <param name="kinds">From the greatest worth down.</param>
    public static int[] CalcCanCardLevelUpMax(IReadOnlyList<(int Worth, int Held)> kinds, long need)
    {
        int[] counts = new int[kinds.Count];
        need = Math.Min(need, kinds.Sum(static kind => (long)kind.Worth * kind.Held));
        for (int i = 0; i < kinds.Count && need > 0; i++)
        {
            var ((worth, held), previous) = (kinds[i], Math.Max(i - 1, 0));
            if (need < worth) continue;
            int use = (int)Math.Min(held, need / worth);
            if (need - (long)use * worth > Math.Abs(need - kinds[previous].Worth) && counts[previous] < kinds[previous].Held)
            {
                counts[previous]++;
                return counts;
            }
            (counts[i], need) = (use, need - (long)use * worth);
        }
        if (need > 0 && counts[^1] < kinds[^1].Held) counts[^1]++;
        return counts;
    }

    private static IEnumerable<ConceptCardLevelUpListItem> Marked(IEnumerable<ConceptCardMaterialRow> rows) =>
        rows.OfType<ConceptCardLevelUpListItem>().Where(static row => row.IsUseMax && row.Worth > 0).OrderByDescending(static row => row.Worth);

    private void OnMax()
    {
        if (mTabState == TabState.LimitUp) return;
        OnClear();
        var rows = Marked(Rows).ToList();
        foreach (var (row, count) in rows.Zip(CalcCanCardLevelUpMax(rows.ConvertAll(static row => (row.Worth, row.Held)), Room))) row.Count = count;
        Refresh();
    }

    private void RefreshUseMaxItems()
    {
        string marks = string.Join('|', Marked(mCCExpListItem).Concat(Marked(mCCTrustListItem)).Select(static row => row.IName));
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.CONCEPT_CARD_LEVELUP_EXPITEM_CHECKS, marks, true);
        Refresh();
    }
}
