namespace VIDA;

/// <summary>What a single run brought.</summary>
public class RaidResultElement : Component
{
    public Label? TxtTitle, TxtGold;
    public GameObject? ItemTemplate;

    public void Show(RaidQuestResult run)
    {
        GameUtility.SetText(TxtTitle, LocalizedText.Get("sys.RAID_RESULT_INDEX", run.index + 1));
        GameUtility.SetText(TxtGold, Written.Signed(run.gold));
        ItemTemplate.Repeat(RaidResultWindow.MergeDropItems(run.drops));
    }
}
