namespace VIDA;

/// <summary>A text that holds a key and shows the words behind it.</summary>
public class LText : Label
{
    [Stored] private bool mReplaceNoBreakSpace;

    private string mCurrentText = "";

    /// <summary>Whether spaces keep the words beside them on one line.</summary>
    public bool ReplaceNoBreakSpace
    {
        get => mReplaceNoBreakSpace;
        set
        {
            if (mReplaceNoBreakSpace == value) return;
            mReplaceNoBreakSpace = value;
            if (Application.IsPlaying) ReplaceLocalizedText();
        }
    }

    public void ReplaceLocalizedText()
    {
        string text = LocalizedText.Get(Text);
        Text = mCurrentText = mReplaceNoBreakSpace ? text.Replace(' ', '\u00A0') : text;
    }

    protected override void LateUpdate()
    {
        if (Text != mCurrentText) ReplaceLocalizedText();
    }
}
