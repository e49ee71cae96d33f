/*
 * Collects the spoken lines as rows copied from a template and shows them on the script's log
 * canvas. Add and Open only mark the list as changed; LateUpdate then scrolls to the end, once for
 * however many lines came in that frame. Clear destroys the rows and empties the list, after which
 * Open does nothing until a line is added.
 */
using System.Text.RegularExpressions;

namespace VIDA;

/// <summary>The lines that were said so far.</summary>
public class EventBackLog : Component
{
    public Transform? mBackLogItemParent;
    public EventBackLogContent? mBackLogItemTemplate;
    public ScrollView? mScrollRect;

    private readonly List<EventBackLogContent> mBackLogItems = [];
    private bool mIsUpdate;

    /// <summary>Only while a whole line waits for the player.</summary>
    public bool CanOpen { get; set; }

    public int Count => mBackLogItems.Count;

    public void Add(string name, string text)
    {
        // Without a template the line is dropped, and Count doesn't rise.
        if (!mBackLogItemTemplate) return;
        var entry = Objects.Copy(mBackLogItemTemplate!, mBackLogItemParent);
        entry.SetBackLogText(name, text);
        entry.GameObject.SetActive(true);
        mBackLogItems.Add(entry);
        mIsUpdate = true;
    }

    public void Open()
    {
        if (!CanOpen || Count == 0) return;
        // Otherwise lines would go on by themselves behind the open log.
        EventScript.IsMessageAuto = false;
        if (EventScript.BackLogCanvas is not { } canvas) return;
        canvas.GameObject.SetActive(true);
        GameObject.SetActive(true);
        mIsUpdate = true;
    }

    public void Close()
    {
        GameUtility.SetGameObjectActive(EventScript.BackLogCanvas, false);
        GameObject.SetActive(false);
    }

    public void Clear()
    {
        GameUtility.DestroyGameObjects(mBackLogItems);
        mBackLogItems.Clear();
    }

    protected override void LateUpdate()
    {
        // Without a scroll view the mark stays set, so the scrolling is made up for once there is
        // one.
        if (!mIsUpdate || !mScrollRect) return;
        mIsUpdate = false;
        UiLayout.UpdateAll(); // where the end is, only the laid out lines tell
        mScrollRect!.NormalizedPosition = Vector2.Zero;
    }
}

public partial class EventBackLogContent : Component
{
    public Label? m_LogName, m_LogText;

    public static string ReplaceTag(string? text) => Tag().Replace(text ?? "", "");

    public void SetBackLogText(string name, string text)
    {
        GameUtility.SetText(m_LogName, ReplaceTag(name));
        GameUtility.SetText(m_LogText, ReplaceTag(text));
    }

    /// <summary>
    /// The shortest match is taken, so "&lt;b&gt;Hi&lt;/b&gt;" becomes "Hi" and not an empty text;
    /// Singleline also catches a tag that spans a line break.
    /// </summary>
    [GeneratedRegex("<.*?>", RegexOptions.Singleline)]
    private static partial Regex Tag();
}
