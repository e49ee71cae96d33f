namespace VIDA;

public partial class RuneDisassembly
{
    /// <summary>What several runes give together, by item.</summary>
    /// <param name="result">0 for a success, 1 for a great one, 2 for a super one.</param>
    public static void ResultCalc(List<BindRuneData> runes, int result, out Dictionary<string, Materials> materials)
    {
        materials = [];
        foreach (var bound in runes)
        {
            if (bound.Rune is not { } rune)
            {
                DebugUtility.LogError("ResultCalc の success で計算ミス発生");
                continue;
            }
            var rules = rune.RuneMaterial?.disassembly;
            var yields = result switch
            {
                0 => rules?.success,
                1 => rules?.great,
                2 => rules?.super,
                _ => null,
            };
            var rate = GetEvoRate(rune);
            foreach (var material in yields ?? []) ResultAdd(material, materials, rate);
        }
    }

    /// <summary>Evolved runes give more.</summary>
    public static float GetEvoRate(RuneData rune) => rune.evo == 0 ? 1 : rune.RuneMaterial!.magnification![rune.evo - 1] / 100f;

    public static void ResultAdd(Materials material, Dictionary<string, Materials> materials, float rate)
    {
        if (material.item == null) return;
        if (!materials.TryGetValue(material.item.iname, out var sum)) materials[material.item.iname] = sum = new Materials { item = material.item };
        sum.num += (short)(material.num * rate);
    }
}
