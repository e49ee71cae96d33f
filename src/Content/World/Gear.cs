/*
 * Makes an equipment set of each line after the heading in a tab-separated list: its name, then
 * what the primary and the secondary hand hold.
 */
namespace Content.World;

/// <summary>What jobs and weapons put into people's hands.</summary>
internal static class Gear
{
    [Data("Equipments")]
    public static IEnumerable<(string Name, DataAsset Asset)> Sets() =>
        from line in Resources.Load<TextAsset>("Equipments/sets")!.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1)
        let cells = line.Split('\t')
        select (cells[0], (DataAsset)new EquipmentSet { PrimaryHand = Thing(cells[1]), SecondaryHand = Thing(cells[2]) });

    /// <summary>
    /// An empty cell means an empty hand, not a missing thing.
    /// </summary>
    private static GameObject? Thing(string name) => name.Length == 0 ? null : Ref.To<GameObject>("Equipments/Things/" + name);
}
