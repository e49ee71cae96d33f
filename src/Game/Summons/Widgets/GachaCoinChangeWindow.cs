/*
 * Fills a window with the record of one coin conversion from GlobalVars. Refresh chooses between
 * the new and the old coin, and both ways end in Show, which differs just in record, text and
 * icon.
 */
namespace VIDA;

/// <summary>Tells how many summons' coins became how many gems, and when.</summary>
public class GachaCoinChangeWindow : Component
{
    public Label? ChangeText, CoinNum, StoneNum;
    public GameObject? OldIcon, NewIcon;

    public enum CoinType { New = 0, Old = 1 }

    /// <summary>
    /// Turns the time into the player's local time first, so the day may differ from the one in
    /// UTC.
    /// </summary>
    public static string ToDateString(long unixTime) => Written.Date(GameUtility.UnixtimeToLocalTime(unixTime));

    public void Refresh(CoinType type)
    {
        if (type == CoinType.New) RefreshNewCoin();
        else RefreshOldCoin();
    }

    public void RefreshNewCoin() => Show(GlobalVars.NewSummonCoinInfo, "sys.GACHA_SUMMON_NEW_COIN_CHANGED_TEXT", isNew: true);

    public void RefreshOldCoin() => Show(GlobalVars.OldSummonCoinInfo, "sys.GACHA_SUMMON_OLD_COIN_CHANGED_TEXT", isNew: false);

    private void Show(GlobalVars.SummonCoinInfo? change, string text, bool isNew)
    {
        // Without a record the window keeps the texts and icons it had.
        if (change == null) return;
        GameUtility.SetText(ChangeText, LocalizedText.Get(text, ToDateString(change.ConvertedDate)));
        GameUtility.SetText(CoinNum, change.ConvertedSummonCoin);
        GameUtility.SetText(StoneNum, change.ReceivedStone);
        GameUtility.SetGameObjectActive(NewIcon, isNew);
        GameUtility.SetGameObjectActive(OldIcon, !isNew);
    }
}
