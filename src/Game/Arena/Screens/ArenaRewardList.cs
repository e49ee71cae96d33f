/*
 * Builds a table of daily rewards from the master data, one row for each band of ranks.
 * ArenaRewardList copies the template and tells the row whether its band is the last.
 * ArenaRewardListItem then shows a medal or a range of ranks, and a tile for each reward it can
 * display.
 */
namespace VIDA;

/// <summary>What each range of ranks earns a day.</summary>
public class ArenaRewardList : VIDA_ListBase
{
    public ArenaRewardListItem? ListItem;

    public void Refresh()
    {
        if (!ListItem) return;
        var bands = GameManager.Instance.MasterParam.GetArenaRewardParams();
        foreach (var band in bands)
        {
            var row = ListItem!.AddCopy(band);
            // The last element is looked up inside the loop, so an empty table causes no access to
            // it.
            row.Initialize(band, band == bands[^1]);
            AddItem(row);
        }
    }

    protected override void Start()
    {
        Refresh();
        base.Start();
    }
}

public class ArenaRewardListItem : ListItemEvents
{
    private const int Medals = 3;

    public ImageArray? RankImage;
    public GameObject? RankText, RankObjectSingle, RankObjectMulti, RankObjectMultiTo;
    public Label? RankTextSingle, RankTextMultiFrom, RankTextMultiTo;

    /// <summary>Each with a text at "amount/Text_amount".</summary>
    public GameObject? RewardCoin, RewardArenaCoin, RewardGold, RewardItem;

    /// <summary>
    /// Answers whether the tile has a text for the amount; callers hide a tile that has none.
    /// </summary>
    public static bool SetAmount(GameObject? tile, int amount)
    {
        var text = tile.OrNull()?.Transform.Find("amount/Text_amount")?.Get<Label>();
        GameUtility.SetText(text, amount);
        return text != null;
    }

    public void Initialize(ArenaRewardParam band, bool is_last)
    {
        RankImage.OrNull()?.ImageIndex = band.mRank <= Medals ? band.mRank : 0;
        GameUtility.SetGameObjectActive(RankImage, band.mRank <= Medals);
        foreach (var (tile, amount) in new[] { (RewardCoin, band.mCoin), (RewardGold, band.mGold), (RewardArenaCoin, band.mArenaCoin) })
            GameUtility.SetGameObjectActive(tile, amount > 0 && SetAmount(tile, amount));
        GameUtility.SetGameObjectActive(RewardItem, false);
        // RewardItem stays hidden as the template, and each item gets a copy. An item that the
        // master data does not know is skipped.
        foreach (var (iname, num) in band.mItems)
        {
            if (!RewardItem || GameManager.Instance.MasterParam.GetItemParam(iname, false) is not { } item) continue;
            var tile = RewardItem!.AddCopy(item);
            tile.SetActive(SetAmount(tile, num));
        }
        SetRankingText(band, is_last);
        GameParameter.UpdateAll(GameObject);
    }

    /// <summary>
    /// A band runs from mFrom to mRank. With 11 and 20 the range objects show "11" and "20"; with 2
    /// and 2 the single one shows. The last band hides its upper end and so reads as open.
    /// </summary>
    public void SetRankingText(ArenaRewardParam band, bool is_last)
    {
        GameUtility.SetGameObjectActive(RankText, band.mRank > Medals);
        GameUtility.SetGameObjectActive(RankObjectSingle, band.mRank == band.mFrom);
        GameUtility.SetGameObjectActive(RankObjectMulti, band.mRank != band.mFrom);
        GameUtility.SetGameObjectActive(RankObjectMultiTo, !is_last);
        GameUtility.SetText(RankTextSingle, band.mRank);
        GameUtility.SetText(RankTextMultiFrom, band.mFrom);
        GameUtility.SetText(RankTextMultiTo, band.mRank);
    }
}
