namespace VIDA;

/// <summary>What a unit's next rarity brings and takes.</summary>
[Pin(PIN_OUT_EVOLVED, "ユニットが進化した", PinTypes.Output)]
public class UnitEvolutionWindow : MaterialWindow
{
    public const int PIN_OUT_EVOLVED = 100;

    public Label Result;

    private UnitData mUnit;

    /// <summary>Without it the unit evolves at once, and the graph tells the server.</summary>
    public Action? OnEvolve { get; set; }

    /// <summary>The limits of a unit's next rarity, a line each.</summary>
    public static IEnumerable<string> Gains(UnitData unit)
    {
        var (now, next) = (Hub.MasterParam.GetRarityParam(unit.Rarity)!, Hub.MasterParam.GetRarityParam(unit.Rarity + 1)!);
        yield return LocalizedText.Get("sys.TEXT_UNITAWAKE_RESULT_LV", next.UnitLvCap - now.UnitLvCap);
        if (next.UnitJobLvCap > now.UnitJobLvCap) yield return LocalizedText.Get("sys.UE_EVOLVE_JOBS", next.UnitJobLvCap);
        if (next.UnitAwakeLvCap > now.UnitAwakeLvCap) yield return LocalizedText.Get("sys.UE_EVOLVE_AWAKE", next.UnitAwakeLvCap);
    }

    public void Refresh2(UnitData unit)
    {
        mUnit = unit;
        if (unit.GetRarityUpRecipe() is not { items: [_, ..] materials } recipe)
        {
            DebugUtility.LogError("UnitEvolutionWindow => Refresh2():recipe_param.items is Null or Count 0!");
            return;
        }
        int level = unit.GetRarityLevelCap(unit.Rarity);
        ShowCost(recipe.cost, Array.ConvertAll(materials, static line => (Hub.MasterParam.GetItemParam(line.iname)!, line.num)),
            unit.Lv < level && Player.Gold >= recipe.cost ? $"{LocalizedText.Get("sys.LEVEL_NOT_ENOUGH")} {LocalizedText.Get("sys.UE_EQUIP_LEVEL", level)}" : "");
        Result.Text = string.Join('\n', Gains(unit));
    }

    protected override void Decide()
    {
        Close();
        if (OnEvolve is { } evolve) evolve();
        else if (Player.RarityUpUnit(mUnit)) Fire(PIN_OUT_EVOLVED);
    }
}
