namespace VIDA;

/// <summary>Chooses the colours by which the kiln hints at what is coming: 1 blue, 2 yellow, 3 red.</summary>
public static class GachaExciteMaster
{
    /// <summary>The five stages of the whole firing.</summary>
    public static int[] Select(Json_GachaExcite[] table, int rarity) => Draw(table, rarity, 5);

    /// <summary>The three stages of one tile.</summary>
    public static int[] SelectStone(Json_GachaExcite[] table, int rarity) => Draw(table, rarity, 3);

    public static int ColorString2Int(string? name)
    {
        int colour = name switch { "blue" => 1, "yellow" => 2, "red" => 3, _ => 0 };
        if (colour == 0) DebugUtility.LogError("Invalid color string.");
        return colour;
    }

    private static int[] Draw(Json_GachaExcite[] table, int rarity, int count)
    {
        var rows = table.Select(static entry => entry.fields).Where(row => row.rarity == rarity).ToList();
        int left = Random.Shared.Next(rows.Sum(static row => row.weight));
        if (rows.Find(row => (left -= row.weight) < 0) is not { } chosen) return [.. Enumerable.Repeat(1, count)];
        return [.. new[] { chosen.color1, chosen.color2, chosen.color3, chosen.color4, chosen.color5 }.Take(count).Select(ColorString2Int)];
    }
}

public class Json_GachaExcite
{
    public int pk;
    public Fields fields;

    public class Fields
    {
        public int id;
        public int rarity;
        public int weight;
        public string? color1, color2, color3, color4, color5;
    }
}
