namespace VIDA;

/// <summary>The three who stand for the arena's player that is bound.</summary>
public class ArenaPlayerInfo : Component
{
    public GameObject? unit1, unit2, unit3;

    /// <summary>Opens a copy of such a window.</summary>
    public static void Open(GameObject? template, ArenaPlayer? player)
    {
        if (!template || player is null) return;
        var window = UIUtility.Instantiate(template!);
        window.Show(player);
        window.InChildren<ArenaPlayerInfo>(inactive: true)?.UpdateValue();
    }

    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<ArenaPlayer>(GameObject, null) is not { } player) return;
        foreach (var tile in new[] { unit1, unit2, unit3 }) tile.Show(player);
    }

    protected override void OnEnable() => UpdateValue();
}
