namespace VIDA;

/// <summary>Counts what flew to the counters of the display.</summary>
public sealed class TreasureEvent : SimpleEvent.Interface
{
    public static readonly int GROUP = "TreasureEvent".GetHashCode(StringComparison.Ordinal);

    public void OnEvent(string key, object? obj)
    {
        var scene = SceneBattle.Instance.OrNull();
        switch (key, obj)
        {
            case ("DropItemEffect.End", DropItemEffect item):
                item.DropOwner?.EndDropDirection();
                scene?.AddDispTreasureCount(1);
                Refresh(item.TargetRect);
                break;
            case ("DropGoldEffect.End", DropGoldEffect gold):
                gold.DropOwner?.EndDropDirection();
                scene?.AddGoldCount(gold.Gold);
                Refresh(gold.TargetRect);
                break;
        }
    }

    private static void Refresh(RectTransform? display)
    {
        if (display) GameParameter.UpdateAll(display!.GameObject);
    }
}
