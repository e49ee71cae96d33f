namespace VIDA;

/// <summary>A field that takes only signs that the game can show to everybody.</summary>
public class InputFieldCensorship : VIDA_InputField
{
    /// <summary>Cuts texts that code sets to so many signs.</summary>
    public bool CheckCharacterLimitAtEnded;
    public int CheckCharacterLimitAtEndedCount;

    public override string Text
    {
        get => base.Text;
        set => base.Text = CheckCharacterLimitAtEnded ? Cut(value, CheckCharacterLimitAtEndedCount) : value;
    }

    /// <summary>The sign to put in, or '\0' for none.</summary>
    public virtual char MyValidate(string text, int index, char added) =>
        IsListed(added) && !(Validation == FieldValidation.Name && added == ' ') ? added : '\0';

    public void EndEdit(string text) => Text = Cut(text, CharacterLimit);

    protected static bool IsListed(char c) => GameSettings.Instance.ValidInputChars.Contains(c);

    protected override void Start()
    {
        base.Start();
        Validate = MyValidate;
    }

    private static string Cut(string text, int limit) => limit > 0 && text.Length > limit ? text[..limit] : text;
}

/// <summary>The same for several lines, with a count of what is left.</summary>
public class InputFieldCensorshipLineAndSpace : InputFieldCensorship
{
    public Label? RemainTextObj;

    private bool mIsNewLineAdd;

    public override char MyValidate(string text, int index, char added)
    {
        if (IsListed(added) || added is ' ' or '\u3000') return added;
        if (added != '\n') return '\0';
        mIsNewLineAdd = true;
        return added;
    }

    public void InputCharNum(string text)
    {
        if (mIsNewLineAdd) Redraw();
        mIsNewLineAdd = false;
        GameUtility.SetText(RemainTextObj, LocalizedText.Get("sys.EDIT_GUILDCOMMENTBOARD_REMAIN", text.Length, CharacterLimit));
    }

    /// <summary>The first sign that no longer has room; nothing where a line ends anyway.</summary>
    public string GetDrawLastCharacter()
    {
        int end = DrawnEnd;
        return end >= Text.Length || (end > 0 && Text[end - 1] == '\n') ? "" : Text[end].ToString();
    }
}
