namespace VIDA;

/// <summary>The area that the player looks at, with the party that he puts together for it.</summary>
public static class AdventureAreaManager
{
    public static AdventureData? AdvData => AdventureManager.Instance?.CurrentAdvData;
    public static List<UnitData> CurrentPartyList => AdventureManager.Instance?.CurrentPartyList ?? [];

    public static List<AdventureData> GetActiveArea() => AdventureManager.CreateAreaDataList(true);

    /// <summary>How many parties may be out at once.</summary>
    public static int GetPartyCount() => AdventureManager.Instance?.AdvMaxCount ?? 0;

    /// <summary>Looks at the same area again, as the server last told of it.</summary>
    public static void RefreshAdventureData(AdventureData area) => AdventureManager.Instance?.SetCurrentAdvData(AdventureManager.FindAdventureData(area.AreaIname));

    /// <summary>Whether the party differs from the one that is stored.</summary>
    public static bool IsSavePartyData() => AdvData is { } area && !CurrentPartyList.SequenceEqual(area.UnitList);
}
