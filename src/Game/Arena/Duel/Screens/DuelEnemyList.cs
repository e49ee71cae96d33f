/*
 * Shows the opponents that DuelTop holds, one row for each. A refresh clears the list and builds
 * it anew, filling named parts of the row and tying its two events to that opponent. Either event
 * stores the opponent in DuelTop and then fires a pin, so that the next screen knows whom it is
 * about.
 */
using System.Globalization;

namespace VIDA;

/// <summary>The day's opponents. The one who is chosen or looked at is left with the room.</summary>
[Pin(PIN_IN_REFRESH, "表示更新", PinTypes.Input, 10)]
[Pin(PIN_IN_SCROLL_TO_TOP, "スクロール位置リセット", PinTypes.Input, 20)]
[Pin(PIN_OUT_CHOSEN, "対戦相手を選択した", PinTypes.Output, 100)]
[Pin(PIN_OUT_DETAIL, "対戦相手の詳細を開く", PinTypes.Output, 110)]
public class DuelEnemyList : Screen
{
    public const int PIN_IN_REFRESH = 10, PIN_IN_SCROLL_TO_TOP = 20, PIN_OUT_CHOSEN = 100, PIN_OUT_DETAIL = 110;

    public VIDA_ListBase? EnemyPlayerList;
    public ListItemEvents? EnemyPlayerItem;
    public ScrollView? mScrollRect;

    /// <summary>Where an opponent stands in the ranking, seen from the player.</summary>
    public enum eBgIndex { OVER, EQUAL, UNDER }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_SCROLL_TO_TOP) mScrollRect.OrNull()?.NormalizedPosition = new(0, 1);
        if (pinID != PIN_IN_REFRESH || DuelTop.Instance is not { } top || !EnemyPlayerList || !EnemyPlayerItem) return;
        // Without this a second refresh would add the same opponents again.
        EnemyPlayerList!.ClearItems();
        foreach (var rival in top.DuelEnemies)
        {
            var row = EnemyPlayerItem!.AddCopy(rival, EnemyPlayerList.Transform);
            // Whether a fight is allowed is asked at the click, not when the row is made, because
            // it can change while the list is open. Looking at the details is allowed regardless.
            row.OnSelect = _ => Choose(rival, PIN_OUT_CHOSEN, top.IsCanBattle());
            row.OnOpenDetail = _ => Choose(rival, PIN_OUT_DETAIL, true);
            EnemyPlayerList.AddItem(row);
            Fill(row, rival, top);
        }
    }

    private static void Fill(ListItemEvents row, DuelPlayerData rival, DuelTop top)
    {
        if (row.Get<SerializeValueBehaviour>()?.list is not { } parts) return;
        GameUtility.SetText(parts.GetGameObject("player_name"), rival.Name);
        GameUtility.SetText(parts.GetGameObject("player_lv"), rival.Lv);
        GameUtility.SetText(parts.GetGameObject("ranking"), rival.RankText);
        GameUtility.SetText(parts.GetGameObject("score"), rival.PointText);
        parts.SetActive("fought", top.ToDayDuelEnemies.Contains(rival.Fuid));
        DuelTop.ShowIfListed(rival.Rank, parts.GetGameObject("rank_obj"), parts.GetGameObject("rank_out"));
        // Rows without an icon template end here, before the standing and the party.
        if (parts.GetGameObject("unit_icon") is not { } icon) return;
        // CompareTo gives -1, 0 or 1 around EQUAL, which is 1. A rival at rank 3 against the
        // player's 10 gives 0, OVER. A player without a rank is below any ranked rival, and two
        // without a rank are EQUAL. The order of eBgIndex must therefore stay as it is.
        if (parts.GetGameObject("standing")?.Get<ImageArray>() is { } standing) standing.ImageIndex = (int)eBgIndex.EQUAL + PlaceOf(rival.Rank).CompareTo(PlaceOf(top.DuelSelf?.Rank ?? 0));
        foreach (var unit in rival.Units) icon.AddCopy(unit);
    }

    /// <summary>Whoever isn't listed stands below all who are.</summary>
    private static int PlaceOf(int rank) => rank > 0 ? rank : int.MaxValue;

    private void Choose(DuelPlayerData rival, int pin, bool allowed)
    {
        // The room is looked up again, since it may have gone after the row was made.
        if (!allowed || DuelTop.Instance is not { } top) return;
        // Must come before the pin, because DuelPlayerInfo reads it as soon as it is initialised.
        top.SelectedEnemyPlayer = rival;
        Fire(pin);
    }
}
