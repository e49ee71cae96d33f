/*
 * Keeps one pool of texts per type and hands out the place in it as a short. Set finds or adds a
 * text, and Get needs the same type to read it back, since each pool counts from 0.
 */
namespace VIDA;

/// <summary>Texts that many master records repeat, kept once; the records hold a short number instead.</summary>
public class ShareString
{
    public const int MAX_TYPE = 9;
    private const int NoText = -1;

    private readonly List<string>[] pools = [.. Enumerable.Range(0, MAX_TYPE).Select(static _ => new List<string>())];
    private readonly Dictionary<string, short>[] places = [.. Enumerable.Range(0, MAX_TYPE).Select(static _ => new Dictionary<string, short>())];

    public short Set(Type type, string? value)
    {
        if (string.IsNullOrEmpty(value)) return NoText;
        var (pool, known) = (pools[(int)type], places[(int)type]);
        if (known.TryGetValue(value, out short index)) return index;
        // At 32767 entries the error is logged but the text still gets index 32767, the last that
        // fits. From 32768 on, new texts get -1 while known ones are still found above.
        if (pool.Count >= short.MaxValue)
            DebugUtility.LogError(
                $"The registered character has exceeded the prescribed value. ShareString.Type = {type}, Please change short to int.");
        if (pool.Count > short.MaxValue) return NoText; // a wrong text would be worse than none
        pool.Add(value);
        return known[value] = (short)(pool.Count - 1);
    }

    /// <summary>
    /// NoText and numbers beyond the pool read as an empty string.
    /// </summary>
    public string Get(Type type, short index) => index >= 0 && index < pools[(int)type].Count ? pools[(int)type][index] : "";

    /// <summary>
    /// The values index the pools, so they must stay below MAX_TYPE.
    /// </summary>
    public enum Type
    {
        QuestParam_cond = 0,
        QuestParam_world = 1,
        QuestParam_area = 2,
        QuestParam_units = 3,
        QuestParam_ticket = 4,
        ChapterParam_world = 5,
        ChapterParam_section = 6,
        MapParam_battleSceneName = 7,
        MapParam_bgmName = 8,
    }
}
