namespace VIDA;

/// <summary>A line about one kind of value: its name, what it is, and what is added to it or becomes of it.</summary>
public class StatusListItem : Component
{
    public Label? Label, Value, Bonus;

    /// <summary>All kinds of value, each once.</summary>
    public static IEnumerable<ParamTypes> Kinds => Enum.GetValues<ParamTypes>().Where(static kind => kind is not (ParamTypes.None or ParamTypes.HpMax));

    /// <summary>What has changed of a unit's values, each with its name.</summary>
    public static IEnumerable<string> Changes(BaseStatus before, BaseStatus after) => Kinds.Where(kind => before[kind] != after[kind])
        .Select(kind => $"{LocalizedText.Get("sys." + kind)} {Written.Signed(after[kind] - before[kind])}");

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
        string unit = effect.calcType == SkillParamCalcTypes.Scale ? Written.PercentSign : "";
        line.Show(effect.paramType, Written.Signed(effect.value) + unit, later == effect.value ? "" : Written.Signed(later) + unit);
    });

    /// <summary>What is added to a unit's values, first the amounts and then the percentages.</summary>
    public void RepeatFor(BaseStatus add, BaseStatus scale) => this.Repeat(
        from part in new[] { (Status: add, Unit: ""), (Status: scale, Unit: Written.PercentSign) }
        from kind in Kinds
        where part.Status[kind] != 0
        select (Kind: kind, Text: Written.Signed(part.Status[kind]) + part.Unit),
        static (line, entry) => line.Show(entry.Kind, entry.Text));
}
