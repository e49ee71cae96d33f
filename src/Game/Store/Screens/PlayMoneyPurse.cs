using Vrn.Purchase.Platform;

namespace VIDA;

/// <summary>Shows what is left of this month's play money.</summary>
public class PlayMoneyPurse : Component
{
    /// <summary>So many days before a month's end players are reminded.</summary>
    private const int LastDays = 3;

    public Label Amount;

    /// <summary>Says where it comes from, and how long it lasts.</summary>
    public Label Terms;

    private (int Left, int Days, string Best) shown = (-1, 0, "");

    /// <summary>How long it still lasts, counting today; 0 while there is no hurry, or nothing left.</summary>
    public static int DaysToSpend(int balance, DateTime now) =>
        balance > 0 && DateTime.DaysInMonth(now.Year, now.Month) + 1 - now.Day is var days and <= LastDays ? days : 0;

    /// <summary>The same, as home has it. Nobody is hurried on the first day.</summary>
    public static int LastDaysNow => GameManager.Instance.Player is { AtHome.buttons_lapse: not 0, IsFirstDay: false } ? DaysToSpend(1, TimeManager.ServerTime) : 0;

    protected override void Update()
    {
        var now = (Left: PlayMoneyStore.Balance, Days: DaysToSpend(PlayMoneyStore.Balance, TimeManager.ServerTime), Best: PlayMoneyStore.BestTitle);
        if (shown == now) return;
        shown = now;
        Amount.Text = LocalizedText.Get("sys.STORE_BUTTONS_LEFT", now.Left);
        Terms.Text = LocalizedText.Get(now is { Days: > 0, Best: not "" } ? "sys.STORE_BUTTONS_LAPSE" : "sys.STORE_PLAY_MONEY", now.Days, now.Best);
    }
}
