namespace VIDA;

public partial class TrickData
{
    /// <summary>Shows the traps on the map as they are now. Without a scene there is nothing to show.</summary>
    public static void UpdateMarker()
    {
        if (SceneBattle.Instance.OrNull() is not null) throw new NotImplementedException();
    }
}
