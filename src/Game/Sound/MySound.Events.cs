/*
 * Hands the words carried by a sound to the callbacks registered for their tag, which is the fifth
 * of their comma-separated fields.
 */
namespace VIDA;

// Sounds can carry words, which come when they are heard.
public partial class MySound
{
    private const char EVENT_TAG_CB_SEPARATOR = ',';
    private const int EVENT_TAG_CB_INDEX = 4;

    private static readonly List<(Action<string> Func, string TagName)> mEventTagCbList = [];

    /// <summary>Calls back for words with that tag; without one, for all.</summary>
    public static void AddEventTagCallback(Action<string>? func, string? tag_name)
    {
        if (func is null) return;
        // A callback is listed once; adding it again only replaces its tag.
        int known = mEventTagCbList.FindIndex(entry => entry.Func == func);
        if (known >= 0) mEventTagCbList[known] = (func, tag_name ?? "");
        else mEventTagCbList.Add((func, tag_name ?? ""));
    }

    public static void RemoveEventTagCallback(Action<string> func) => mEventTagCbList.RemoveAll(entry => entry.Func == func);

    private static void EventTagCallback(string words)
    {
        if (words.Length == 0 || mEventTagCbList.Count == 0) return;
        // For "a,b,c,d,x" the tag is x. With fewer than five fields it is empty, and only
        // callbacks without a tag are called.
        string tag = words.Split(EVENT_TAG_CB_SEPARATOR).ElementAtOrDefault(EVENT_TAG_CB_INDEX) ?? "";
        // Goes through a copy, so a callback may add or remove entries while it runs.
        foreach (var (func, wanted) in mEventTagCbList.ToArray())
            if (wanted.Length == 0 || wanted == tag) func(words);
    }
}
