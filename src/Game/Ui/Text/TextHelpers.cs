/*
 * Small helpers that change the text or the layout of a label, independent of each other and
 * without shared state. One is a label itself and replaces spaces as text is set; the others are
 * components that find the Label on their own object. Some work once in Awake, while line feeds,
 * and the limit caption if check_update is set, are handled in Update. Those that write back into
 * the label remember that they did so, or they would work on their own output.
 */
namespace VIDA;

/// <summary>Never breaks a line at a space.</summary>
public class NoBreakSpaceText : Label
{
    private const char NoBreak = '\u00A0';

    public override string Text
    {
        get => base.Text;
        set => base.Text = value.Replace(' ', NoBreak);
    }

    /// <summary>
    /// Sends the stored text through the setter again. Doing so twice is harmless, as no plain
    /// space is left to replace.
    /// </summary>
    public void Refresh() => Text = base.Text;
}

/// <summary>Doubles the space between the lines of the text beside it, once.</summary>
public class FixLineSpacing : Component
{
    public bool NoBestFit;

    protected override void Awake()
    {
        // Enabled serves as the mark that the work is done: it is cleared at the end, even if no
        // label was found, so a later Awake does not double the spacing again.
        if (!Enabled) return;
        if (this.Get<Label>() is { } label)
        {
            label.LineSpacing *= 2;
            if (NoBestFit) label.BestFit = false;
        }
        Enabled = false;
    }
}

/// <summary>Breaks a long text before and after certain signs.</summary>
public class TextAutoLineFeed : Component
{
    /// <summary>
    /// Measured against the whole text, not a line, and only to decide whether to split at all: at
    /// 10, a text of 10 characters stays as it is.
    /// </summary>
    public int LineMaxLength = 10;
    public string[] BeforeInsert = ["【"], LaterInsert = ["・", "---"];
    public bool IgnoreEmptyLine = true;

    private Label? mTargetText;
    /// <summary>
    /// The last text written to the label. While the label still shows it, Update leaves it alone.
    /// </summary>
    private string mPreText = "";

    /// <summary>
    /// Splits at one point and then treats both halves alike: "a【b・c" becomes "a", "【b・" and "c" on
    /// three lines. It comes to an end because SplitPoint leaves at least one character on either
    /// side.
    /// </summary>
    public string InsertLineFeed(string text)
    {
        int at = SplitPoint(text);
        return at < 0 ? text : InsertLineFeed(text[..at]) + "\n" + InsertLineFeed(text[at..]);
    }

    public static string DeleteEmptyLine(string text) => text.Replace("\n\n", "\n", StringComparison.Ordinal);

    protected override void Start() => mTargetText = this.Get<Label>();

    protected override void Update()
    {
        if (mTargetText.OrNull() is not { } label || label.Text == mPreText || label.Text.Length <= LineMaxLength) return;
        string text = InsertLineFeed(label.Text);
        label.Text = mPreText = IgnoreEmptyLine ? DeleteEmptyLine(text) : text;
    }

    private int SplitPoint(string text)
    {
        // Two non-empty parts need two characters, and the searches below would get invalid bounds
        // from an empty text.
        if (text.Length < 2) return -1;
        // Looks from index 1, as a sign at the very start needs no break before it and would leave
        // an empty first part. Signs are tried in the order of the array, not of the text; the
        // recursion finds the rest.
        foreach (string sign in BeforeInsert)
            if (sign.Length > 0 && text.IndexOf(sign, 1, StringComparison.Ordinal) is > 0 and int at) return at;
        // The last character is kept out of the search, so a sign that ends the text gives no
        // break after it.
        foreach (string sign in LaterInsert)
            if (sign.Length > 0 && text.IndexOf(sign, 0, text.Length - 1, StringComparison.Ordinal) is >= 0 and int at) return at + sign.Length;
        return -1;
    }
}

/// <summary>Tells beside a field how much may be typed into it, and of what kind.</summary>
public class CharLimitFormat : Component
{
    private const string SEPARATOR_STRING = "  ";

    public bool display_brackets, force_override_limit, append_char_type, check_update;
    public int force_override_limit_value;
    public EditType edit_type;
    public FormatType format_type;
    public InputField? input_field;

    /// <summary>
    /// Set only when Edit has run to its end. It keeps EditForUpdate from appending the caption in
    /// every frame.
    /// </summary>
    private bool is_finish_edit;
    private Label? text;

    public enum EditType
    {
        Append = 0,
        Replace = 1,
    }

    public enum FormatType
    {
        Simple = 0,
        Append_Saidai = 1,
        Append_Inai = 2,
        Navi_Saidai = 3,
    }

    public static string GetStringFormat(FormatType type) => type switch
    {
        FormatType.Simple => LocalizedText.Get("sys.CHAR_LIMIT_FORMAT_SIMPLE"),
        FormatType.Append_Saidai => LocalizedText.Get("sys.CHAR_LIMIT_FORMAT_APPEND_SAIDAI"),
        FormatType.Append_Inai => LocalizedText.Get("sys.CHAR_LIMIT_FORMAT_APPEND_INAI"),
        FormatType.Navi_Saidai => LocalizedText.Get("sys.CHAR_LIMIT_FORMAT_NAVI_SAIDAI"),
        _ => "",
    };

    public static string GetCharTypeText(InputField field) => (field.ContentType, field.Validation) switch
    {
        (FieldContent.Alphanumeric, _) or (FieldContent.Custom, FieldValidation.Alphanumeric) => SEPARATOR_STRING + LocalizedText.Get("sys.CHAR_TYPE_RESTRICTED_FORMAT_ALPHANUMERIC"),
        (FieldContent.Whole, _) or (FieldContent.Custom, FieldValidation.Whole) => SEPARATOR_STRING + LocalizedText.Get("sys.CHAR_TYPE_RESTRICTED_FORMAT_NUMBER"),
        _ => "",
    };

    /// <summary>
    /// Does nothing without a label, or without a field unless the limit is forced. In Append mode
    /// each further call adds the caption once more.
    /// </summary>
    public void Edit()
    {
        if (!text || (!force_override_limit && !input_field)) return;
        // A label that still holds a key is translated first, so that the caption follows the
        // words and not the key.
        if (IsKey) text!.Text = LocalizedText.Get(text.Text);
        int limit = force_override_limit ? force_override_limit_value : input_field!.CharacterLimit;
        // A limit of 0 or less is passed as an empty string, so no number appears.
        string caption = LocalizedText.Get(GetStringFormat(format_type), limit > 0 ? limit : "",
            append_char_type && input_field ? GetCharTypeText(input_field!) : "");
        if (display_brackets) caption = $"({caption})";
        text!.Text = edit_type == EditType.Replace ? caption : text.Text + caption;
        is_finish_edit = true;
    }

    public void EditForUpdate()
    {
        // Waits until the label no longer holds a key, so on this path something else has to put
        // the words in first.
        if (!is_finish_edit && text && !IsKey) Edit();
    }

    protected override void Awake()
    {
        text = this.Get<Label>();
        if (!check_update) Edit();
    }

    protected override void Update()
    {
        if (check_update) EditForUpdate();
    }

    /// <summary>
    /// Needs text to be set; both callers test that before.
    /// </summary>
    private bool IsKey => text!.Text.StartsWith("sys.", StringComparison.Ordinal);
}
