namespace VIDA;

/// <summary>
/// A row of 16-bit status values, and the arithmetic by which units, equipment and buffs combine theirs.
/// Results of the saturating operations stay within <see cref="BaseStatus.SHORT_PARAM_MIN"/> and
/// <see cref="BaseStatus.SHORT_PARAM_MAX"/>; the others keep the low 16 bits.
/// </summary>
public abstract class StatusBlock<T>(int count) where T : StatusBlock<T>
{
    public readonly short[] values = new short[count];

    public virtual void Clear() => Array.Clear(values);

    public virtual void CopyTo(T? dsc)
    {
        if (dsc != null) values.CopyTo(dsc.values, 0);
    }

    public virtual void Add(T? src)
    {
        if (src == null) return;
        for (var i = 0; i < values.Length; i++) values[i] = Saturate(values[i] + src.values[i]);
    }

    public virtual void Sub(T? src)
    {
        if (src == null) return;
        for (var i = 0; i < values.Length; i++) values[i] = Saturate(values[i] - src.values[i]);
    }

    /// <summary>Raises each value by the percentage that <paramref name="src"/> holds for it.</summary>
    public virtual void AddRate(T src)
    {
        for (var i = 0; i < values.Length; i++) values[i] = Saturate(values[i] + values[i] * src.values[i] / 100);
    }

    public virtual void SubRateRoundDown(long percent)
    {
        for (var i = 0; i < values.Length; i++)
            values[i] = Saturate((int)GameUtility.CalcSubRateRoundDown(values[i], percent));
    }

    public virtual void ReplceHighest(T comp)
    {
        for (var i = 0; i < values.Length; i++) values[i] = Math.Max(values[i], comp.values[i]);
    }

    public virtual void ReplceLowest(T comp)
    {
        for (var i = 0; i < values.Length; i++) values[i] = Math.Min(values[i], comp.values[i]);
    }

    /// <summary>
    /// This block holds flat values, <paramref name="scale"/> percentages of <paramref name="base_status"/>:
    /// the stronger of each pair stays, the other becomes 0. A tie keeps the flat value.
    /// </summary>
    public virtual void ChoiceHighest(T scale, T base_status)
    {
        for (var i = 0; i < values.Length; i++)
        {
            if (scale.values[i] * base_status.values[i] / 100 > values[i]) values[i] = 0;
            else scale.values[i] = 0;
        }
    }

    /// <summary>Like <see cref="ChoiceHighest"/>, for values that lower the status.</summary>
    public virtual void ChoiceLowest(T scale, T base_status)
    {
        for (var i = 0; i < values.Length; i++)
        {
            if (scale.values[i] * base_status.values[i] / 100 < values[i]) values[i] = 0;
            else scale.values[i] = 0;
        }
    }

    public virtual void AddConvRate(T scale, T base_status)
    {
        for (var i = 0; i < values.Length; i++) values[i] += (short)(scale.values[i] * base_status.values[i] / 100);
    }

    public virtual void SubConvRate(T scale, T base_status)
    {
        for (var i = 0; i < values.Length; i++) values[i] -= (short)(scale.values[i] * base_status.values[i] / 100);
    }

    /// <summary>A factor of 0 changes nothing.</summary>
    public virtual void Mul(int mul_val)
    {
        if (mul_val == 0) return;
        for (var i = 0; i < values.Length; i++) values[i] = (short)(values[i] * mul_val);
    }

    /// <summary>A divisor of 0 changes nothing.</summary>
    public virtual void Div(int div_val)
    {
        if (div_val == 0) return;
        for (var i = 0; i < values.Length; i++) values[i] = (short)(values[i] / div_val);
    }

    /// <summary>Exchanges the contents; with <paramref name="is_rev"/> both come out negated.</summary>
    public virtual void Swap(T src, bool is_rev)
    {
        var sign = is_rev ? -1 : 1;
        for (var i = 0; i < values.Length; i++)
            (values[i], src.values[i]) = ((short)(sign * src.values[i]), (short)(sign * values[i]));
    }

    public virtual string ToSuspendString() => BaseStatus.ConvertSuspendStringFromArray(values);

    public virtual bool FromSuspendString(string? str) => BaseStatus.ConvertArrayFromSuspendString(values, str);

    /// <summary>For each member of an index enum, the kind of parameter that carries its name.</summary>
    protected static ParamTypes[] ParamTypesOf<TIndex>(string prefix) where TIndex : struct, Enum =>
        [.. Enum.GetNames<TIndex>().Select(name => name == "None" ? ParamTypes.None : Enum.Parse<ParamTypes>(prefix + name))];

    internal static short Saturate(int value) =>
        (short)Math.Clamp(value, BaseStatus.SHORT_PARAM_MIN, BaseStatus.SHORT_PARAM_MAX);
}
