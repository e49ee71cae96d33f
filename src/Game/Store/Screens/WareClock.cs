namespace VIDA;

/// <summary>Counts down how long a ware, or its price, is there.</summary>
public class WareClock : EverySecond
{
    private long mEnd;

    public static void Show(Label? label, long end)
    {
        if (label.OrNull() is not { } shown) return;
        var clock = shown.GameObject.RequireComponent<WareClock>();
        clock.mEnd = end;
        clock.Refresh();
    }

    public override void Refresh() => GameUtility.SetText(this.Get<Label>(), GameParameter.TimeLeftOfWare(mEnd));
}
