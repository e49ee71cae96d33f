namespace VIDA;

/// <summary>A status for display. It keeps a value for "all conditions" as one number instead of spreading it.</summary>
public partial class DrawBaseStatus : BaseStatus
{
    private Dictionary<ParamTypes, int>? m_AdditionalValues;

    public override int this[ParamTypes type] =>
        type is ParamTypes.Assist_ConditionAll or ParamTypes.Resist_ConditionAll ? GetAditionalValue(type) : base[type];

    public int GetAditionalValue(ParamTypes type) => m_AdditionalValues?.GetValueOrDefault(type) ?? 0;

    public void SetAditionalValue(ParamTypes type, int value) => (m_AdditionalValues ??= [])[type] = value;

    public void AddDrawStatus(DrawBaseStatus src)
    {
        Add(src);
        foreach (var (type, value) in src.m_AdditionalValues ?? []) SetAditionalValue(type, this[type] + value);
    }
}
