/*
 * Reads a stored switch that gives way to a fixed value while the server's environment flags
 * contain the bits of the condition.
 */
using EnvironmentFlagBit = Vrn.App.Environment.EnvironmentFlagBit;

namespace VIDA;

/// <summary>A setting that the server can force.</summary>
public class BooleanConfigWithEnvBitFlagCheck(string key, bool defaultValue, EnvironmentFlagBit condition, bool forcedValue)
    : BooleanConfig(key, defaultValue)
{
    private readonly EnvironmentFlagBit mBitFlagCondition = condition;
    private readonly bool mForcedBoolValue = forcedValue;

    /// <summary>
    /// Hides the base property instead of overriding it, so code that holds this object as a
    /// BooleanConfig reads the stored value.
    /// </summary>
    public new bool Value
    {
        get => (Network.GetEnvironmentFlagBitSafely & mBitFlagCondition) == mBitFlagCondition ? mForcedBoolValue : base.Value;
        set => base.Value = value;
    }

    /// <summary>
    /// Without this conversion the inherited one would apply and read the stored value, past the
    /// forced one.
    /// </summary>
    public static implicit operator bool(BooleanConfigWithEnvBitFlagCheck config) => config.Value;
}
