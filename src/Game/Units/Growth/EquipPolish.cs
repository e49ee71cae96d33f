namespace VIDA;

/// <summary>The sums of making equipment better, which the screen and the server must agree on.</summary>
public static class EquipPolish
{
    /// <summary>The gold for one piece of a material.</summary>
    /// <param name="scale">The equipment's rarity asks for this percentage.</param>
    public static int Price(int cost, int scale) => cost * scale / 100;

    /// <summary>What is taken off the price when the materials give more than fits; a number below 0.</summary>
    public static int GetJustCost(int scale, IReadOnlyList<(int Cost, int Points)> materials, int overflow)
    {
        var (cost, points) = materials.LastOrDefault(material => Rate(material) < Rate(materials[0]), materials[0]);
        int price = Price(cost, scale);
        return (int)((float)price / points * (points - overflow)) - price;

        float Rate((int Cost, int Points) material) => material.Cost * scale / 100f / material.Points;
    }

    /// <summary>How many to take of each material: the large ones as far as they fit, then one of the smallest for the rest.</summary>
    /// <param name="materials">Those with the most points first.</param>
    public static int[] Fill(int room, IReadOnlyList<(int Points, int Stock)> materials)
    {
        int[] counts = new int[materials.Count];
        foreach (var (i, (points, stock)) in materials.Index())
        {
            counts[i] = Math.Min(stock, room / points);
            room -= counts[i] * points;
        }
        int last = Enumerable.Range(0, counts.Length).LastOrDefault(i => counts[i] < materials[i].Stock, -1);
        if (room > 0 && last >= 0) counts[last]++;
        return counts;
    }

    public static int RoomOf(EquipData equip) => Math.Max(0, equip.GetNeedExp(equip.GetRankCap()) - equip.Exp);

    public static int PointsOf(IEnumerable<EnhanceMaterial> materials) => materials.Sum(static material => material.num * material.item.Param!.enhace_point);

    public static int CostOf(EquipData equip, List<EnhanceMaterial> materials)
    {
        int scale = equip.GetEnhanceCostScale(), overflow = PointsOf(materials) - RoomOf(equip);
        int cost = materials.Sum(material => material.num * Price(material.item.Param!.enhace_cost, scale));
        if (overflow > 0) cost += GetJustCost(scale, materials.ConvertAll(static m => (m.item.Param!.enhace_cost, m.item.Param.enhace_point)), overflow);
        return Math.Max(cost, 0);
    }

    public static int RanksGained(EquipData equip, List<EnhanceMaterial> materials) => equip.CalcRankFromExp(equip.Exp + PointsOf(materials)) - equip.Rank;
}
