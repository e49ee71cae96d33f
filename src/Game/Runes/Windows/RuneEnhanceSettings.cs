namespace VIDA;

/// <summary>How long enhancements follow each other by themselves.</summary>
public class RuneEnhanceSettings
{
    public enum eEnhanceMode { Normal, Limit_PlusCount, Limit_EnhanceCount }

    public eEnhanceMode Mode { get; private set; }

    /// <summary>The level to reach, or the tries that are left.</summary>
    public int Value { get; private set; }

    /// <summary>Each try uses the gauge if that helps.</summary>
    public bool UseGauge { get; private set; }

    public void Setup(eEnhanceMode mode, int value, bool use_gauge) => (Mode, Value, UseGauge) = (mode, value, use_gauge);

    public void Reset() => Setup(eEnhanceMode.Normal, 0, false);

    public void Decrement()
    {
        if (Mode == eEnhanceMode.Limit_EnhanceCount) Value = Math.Max(0, Value - 1);
    }

    public bool IsEnableContinueEnhance(RuneData rune) => Mode switch
    {
        eEnhanceMode.Limit_PlusCount => rune.EnhanceNum < Value,
        eEnhanceMode.Limit_EnhanceCount => Value > 0,
        _ => false,
    };
}
