/*
 * Picks a name at random from a text table, with odds in proportion to the weights: ExecGacha has
 * MakeDropTable read the table afresh, then walks through it.
 */
namespace VIDA;

/// <summary>Draws on the device, for a game without a server. A table has names on lines of their own, each before its weights.</summary>
public class GachaOffline
{
    private const string Nothing = "none";

    public static List<(int Weight, string? Name)> MakeDropTable(string path)
    {
        var table = new List<(int Weight, string? Name)>();
        if (AssetManager.Load<TextAsset>(path) is not { } asset)
        {
            DebugUtility.LogWarning($"ドロップテーブル '{path}' の読み込みに失敗しました。");
            return table;
        }
        string? name = null;
        foreach (string line in asset.Text.ReplaceLineEndings("\n").Split('\n'))
        {
            // A name holds for all weights until the next name: the lines A, 10, 5 give (10, A)
            // and (5, A). A weight before any name gets null.
            if (int.TryParse(line, out int weight)) table.Add((weight, name));
            else name = line;
        }
        DebugUtility.Log("# drop table #");
        DebugUtility.Log(string.Join('\n', table.Select(static drop => $"{drop.Weight}: {drop.Name}")));
        DebugUtility.Log("##############");
        return table;
    }

    public string? ExecGacha(string fileName)
    {
        var table = MakeDropTable(AssetPath.LocalMap("drop/" + fileName));
        // With weights 10 and 30, drawn is 0 to 39: 9 falls to -1 at the first entry, 10 passes it
        // and ends at the second. The lower bound of 1 lets an empty table through, which then
        // gives Nothing.
        int drawn = Random.Shared.Next(Math.Max(table.Sum(static drop => drop.Weight), 1));
        foreach (var (weight, name) in table)
            if ((drawn -= weight) < 0) return name;
        return Nothing;
    }
}
