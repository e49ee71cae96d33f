namespace VIDA;

/// <summary>A text whose box is as wide as a given number of characters.</summary>
public class CharacterLimitLineText : NoBreakSpaceText
{
    /// <summary>0 leaves the box as it is.</summary>
    public int LineCharacterLimitNum;

    /// <summary>The field whose text is shown, if any.</summary>
    public InputFieldCensorshipLineAndSpace? InputFiledObj;
    public string ReferenceCharacter = "あ";

    /// <summary>Leaves out what has no room.</summary>
    public bool JustHeightTextLengthFlag;

    private float mCheckSceneWidth, mCheckSceneHeight;
    private string mNowText = "";
    private bool mIsResizeCheck;

    public override string Text
    {
        get => base.Text;
        set
        {
            if (InputFiledObj) base.Text = InputFiledObj!.Enabled ? value + InputFiledObj.GetDrawLastCharacter() : value;
            else if (JustHeightTextLengthFlag) RangeDrawText(value);
            else base.Text = value;
        }
    }

    /// <summary>Shows as much as has room, and one character more.</summary>
    public void RangeDrawText(string text)
    {
        if (text == mNowText || mIsResizeCheck) return;
        int shown = Fitting(text);
        base.Text = shown > 0 && shown < text.Length ? text[..(shown + 1)] : text;
        mNowText = text;
    }

    public void ResizeTextArea()
    {
        if (LineCharacterLimitNum <= 0) return;
        if (InputFiledObj) InputFiledObj!.Enabled = false;
        string kept = Text;
        mIsResizeCheck = true;
        base.Text = string.Concat(Enumerable.Repeat(ReferenceCharacter, LineCharacterLimitNum));
        var box = (RectTransform)Transform;
        box.SizeDelta += new Vector2(PreferredWidth - box.Rect.Width, 0);
        (mIsResizeCheck, mNowText) = (false, "");
        if (InputFiledObj) InputFiledObj!.Enabled = true;
        Text = kept;
    }

    protected override void Start()
    {
        base.Start();
        ResizeTextArea();
        (mCheckSceneWidth, mCheckSceneHeight) = (Viewport.Width, Viewport.Height);
    }

    private int Fitting(string text)
    {
        float room = ((RectTransform)Transform).Rect.Height;
        int fits = 0, most = text.Length;
        while (fits < most)
        {
            int tried = (fits + most + 1) / 2;
            base.Text = text[..tried];
            if (PreferredHeight <= room) fits = tried;
            else most = tried - 1;
        }
        return fits;
    }
}
