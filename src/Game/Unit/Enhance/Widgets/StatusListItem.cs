namespace VIDA;

/// <summary>A line about one kind of value: its name, what it is, and what is added to it or becomes of it.</summary>
public class StatusListItem : Component
{
    public Label? Label, Value, Bonus;

    public void Show(ParamTypes kind, string value, string bonus = "")
    {
        GameUtility.SetText(Label, LocalizedText.Get("sys." + kind));
        GameUtility.SetText(Value, value);
        GameUtility.SetText(Bonus, bonus);
        GameUtility.SetGameObjectActive(Bonus, bonus != "");
    }

    /// <summary>What a piece of equipment gives, a line for each kind.</summary>
    /// <param name="then">The same piece once it is polished.</param>
    public void RepeatFor(EquipData? equip, EquipData? then = null) => this.Repeat(equip?.Skill?.GetBuffEffect()?.targets ?? [], (line, effect) =>
    {
        int later = then?.Skill?.GetBuffEffectValue(effect.paramType) ?? effect.value;
        string unit = effect.calcType == SkillParamCalcTypes.Scale ? "%" : "";
        line.Show(effect.paramType, Signed(effect.value) + unit, later == effect.value ? "" : Signed(later) + unit);
    });

    public static string Signed(int value) => (value > 0 ? "+" : "") + GrowthRow.Number(value);
}
