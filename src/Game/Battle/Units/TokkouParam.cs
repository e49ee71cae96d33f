/*
 * Keeps tagged values in a list and combines it with another list, where Merge does the work for
 * adding, raising and lowering, and each caller only supplies the function for a tag that both
 * sides hold.
 */
namespace VIDA;

/// <summary>Special attack or defence values by unit tag. One tag may stand here several times.</summary>
[Serializable]
public partial class TokkouParam
{
    public List<TokkouValue> values = [];

    public int Count => values.Count;

    public TokkouValue this[int index] { get => values[index]; set => values[index] = value; }

    public TokkouValue? Find(string? tag) => tag == null ? null : values.Find(v => v.tag == tag);

    /// <summary>The strongest entry of a tag, the earliest of equal ones.</summary>
    public TokkouValue? SearchTagMax(string? tag) => tag == null ? null : values.Where(v => v.tag == tag).MaxBy(v => v.value);

    public void Add(TokkouParam? src) => Merge(src, (mine, other) => (short)(mine + other));

    public void Add(TokkouValue? src)
    {
        if (src != null) values.Add(src.Clone());
    }

    public void ReplceHighest(TokkouParam? comp) => Merge(comp, Math.Max);

    /// <summary>
    /// A tag that is missing here is still taken over from comp; it doesn't count as 0.
    /// </summary>
    public void ReplceLowest(TokkouParam? comp) => Merge(comp, Math.Min);

    public void SubRateRoundDown(long percent)
    {
        foreach (var entry in values)
        {
            var reduced = GameUtility.CalcSubRateRoundDown(entry.value, percent);
            // Brought within the limits of BaseStatus before the cast narrows it to short.
            entry.value = (short)Math.Clamp(reduced, BaseStatus.SHORT_PARAM_MIN, BaseStatus.SHORT_PARAM_MAX);
        }
    }

    public void Clear() => values.Clear();

    /// <summary>
    /// Clones the entries, so that later changes on one side don't reach the other.
    /// </summary>
    public void CopyTo(TokkouParam dsc) => dsc.values = values.ConvertAll(static value => value.Clone());

    private void Merge(TokkouParam? src, Func<short, short, short> combine)
    {
        if (src == null) return;
        foreach (var other in src.values)
        {
            // Changes the first entry of the tag only. With 10 here and 20 in src, Add gives 30,
            // ReplceHighest 20 and ReplceLowest 10.
            if (Find(other.tag) is { } mine) mine.value = combine(mine.value, other.value);
            else Add(other);
        }
    }
}
