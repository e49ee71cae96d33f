namespace VIDA;

/// <summary>How many parties may be out at once.</summary>
public class AdventureNumParam
{
    public int AdvNum { get; private set; }
    public List<AdvCond> AdvCondList { get; private set; } = [];

    public static void Deserialize(ref AdventureNumParam? param, JSON_AdventureNumParam[]? json)
    {
        if (json is [{ } first, ..]) (param ??= new AdventureNumParam()).Deserialize(first);
    }

    public static AdventureNumParam? GetParam() => QuestRows.Hub?.AdventureNum;

    public void Deserialize(JSON_AdventureNumParam json) =>
        (AdvNum, AdvCondList) = (json.adv_num, [.. (json.adv_conds ?? []).Select(static row => new AdvCond(row.adv_add, row.clear_num))]);

    /// <summary>So many more after so many expeditions.</summary>
    public sealed record AdvCond(int AdvAdd, int ClearNum);
}
