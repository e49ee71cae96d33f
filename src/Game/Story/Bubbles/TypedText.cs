using System.Text;

namespace VIDA;

/// <summary>Types a text into a label, each character fading in at its own moment. A text that is replaced fades out first.</summary>
public abstract partial class TypedText : Component
{
    public Label? BodyText;

    /// <summary>Seconds for one character.</summary>
    public float FadeInTime = 1, FadeOutTime = 0.5f;

    /// <summary>From one character's leaving to the next one's.</summary>
    public float FadeOutInterval = 0.05f;

    /// <summary>From one character's coming to the next one's.</summary>
    public float Interval = 0.05f, NewLineInterval = 0.5f;

    private readonly List<Character> mCharacters = [];
    private readonly StringBuilder shown = new();
    private string? mTextQueue;
    private float mStartTime;
    private bool mTextNeedsUpdate, mFadingOut, mSkipFadeOut;

    public bool IsPrinting => !mFadingOut && mTextNeedsUpdate && mCharacters.Count > 0;
    public bool Finished => !mFadingOut && !mTextNeedsUpdate;

    protected bool HasQueuedText => mTextQueue is not null;
    protected virtual Color32 BaseColor => BodyText.OrNull()?.Color ?? Color.Black;

    /// <summary>How long typing must have run before it can be skipped.</summary>
    protected virtual float SkipDelay => 0.1f;

    /// <summary>Shows all of a text that is being typed.</summary>
    public void Skip()
    {
        if (!IsPrinting || Clock.Now - mStartTime <= SkipDelay) return;
        Retime(static _ => 0);
        (mSkipFadeOut, mStartTime) = (true, Clock.Now - FadeInTime);
        OnShown();
    }

    protected void Type(string? text)
    {
        bool idle = !HasQueuedText && mCharacters.Count == 0;
        mTextQueue = text ?? "";
        if (idle) FlushText();
        else BeginFadeOut();
    }

    /// <summary>A new text has taken the place of the old one.</summary>
    protected virtual void OnFlushed()
    {
    }

    /// <summary>The whole text can be read.</summary>
    protected virtual void OnShown()
    {
    }

    protected void RestartClock() => mStartTime = Clock.Now;

    protected void DropCharacters() => mCharacters.Clear();

    protected void DropAll()
    {
        mCharacters.Clear();
        mTextQueue = null;
        mSkipFadeOut = false;
        mTextNeedsUpdate = false;
        mFadingOut = false;
    }

    protected override void OnEnable() => RestartClock();

    protected override void Update()
    {
        if (mCharacters.Count == 0 && HasQueuedText) FlushText();
        if (mCharacters.Count > 0 && !Finished) UpdateText();
    }

    private void UpdateText()
    {
        Write();
        if (Clock.Now < mStartTime + mCharacters[^1].TimeOffset) return;
        if (mFadingOut)
        {
            mCharacters.Clear();
            return;
        }
        mTextNeedsUpdate = false;
        OnShown();
    }

    private void FlushText()
    {
        string text = mTextQueue ?? "";
        mTextQueue = null;
        Parse(text);
        GameUtility.SetText(BodyText, "");
        (mFadingOut, mStartTime, mTextNeedsUpdate) = (false, Clock.Now + FadeInTime, mCharacters.Count > 0);
        OnFlushed();
    }

    private void BeginFadeOut()
    {
        float interval = mSkipFadeOut ? 0 : FadeOutInterval;
        Retime(i => FadeOutTime + interval * i);
        (mSkipFadeOut, mStartTime, mFadingOut) = (false, Clock.Now, true);
    }

    private void Retime(Func<int, float> offset)
    {
        for (int i = 0; i < mCharacters.Count; i++) mCharacters[i] = mCharacters[i] with { TimeOffset = offset(i) };
    }

    // What hasn't come yet is written too, without any strength: a word must not begin on one line and jump to the next.
    private void Write()
    {
        shown.Clear();
        Color32? open = null;
        foreach (var (code, color, offset) in mCharacters)
        {
            float left = mStartTime + offset - Clock.Now;
            float strength = mFadingOut ? left / Math.Max(FadeOutTime, 1e-4f) : 1 - left / Math.Max(FadeInTime, 1e-4f);
            var faded = color with { A = (byte)(color.A * Math.Clamp(strength, 0, 1)) };
            bool afterBracket = shown.Length > 0 && shown[^1] == '<'; // a player's name must not become a tag
            if (!faded.Equals(open) || afterBracket) shown.Append(open is null ? "" : "</color>").Append("<color=").Append(faded.ToColorValue()).Append('>');
            shown.Append(code);
            open = faded;
        }
        GameUtility.SetText(BodyText, shown.Append("</color>").ToString());
    }

    /// <param name="TimeOffset">When it is all there, or all gone.</param>
    private readonly record struct Character(char Code, Color32 Color, float TimeOffset);
}
