/*
 * Keeps an amount twice: the plain string in the base text, and the drawn one that ShownText hands
 * out. Setting Text groups the digits for drawing, while setting modifiedText puts one string into
 * both as it stands.
 */
using System.Text;

namespace VIDA;

/// <summary>Shows an amount in groups of three digits.</summary>
public class CurrencyBitmapText : BitmapText
{
    private const int mGroupingCount = 3;

    private string? mModifiedText;

    /// <summary>What is shown. Whoever sets it wants it as it is.</summary>
    public string? modifiedText
    {
        get => mModifiedText;
        set
        {
            mModifiedText = value;
            base.Text = value ?? "";
        }
    }

    public override string Text
    {
        get => base.Text;
        set
        {
            mModifiedText = CreateFormatedText(value);
            base.Text = value;
        }
    }

    protected override string ShownText => mModifiedText ??= CreateFormatedText(Text);

    public static string CreateFormatedText(string? text)
    {
        string mark = GameUtility.CultureSetting.NumberFormat.NumberGroupSeparator;
        // A text that already holds the mark counts as grouped, so formatting it twice changes
        // nothing.
        if (string.IsNullOrEmpty(text) || text.Contains(mark, StringComparison.Ordinal)) return text ?? "";
        var grouped = new StringBuilder(text);
        // Goes from the right, so that a mark put in does not shift the places still to come:
        // 1234567 gets marks at 4, then at 1, and becomes 1,234,567.
        for (int at = text.Length - mGroupingCount; at > 0; at -= mGroupingCount) grouped.Insert(at, mark);
        return grouped.ToString();
    }
}
