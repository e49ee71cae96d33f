namespace VIDA;

/// <summary>Pages of narration, typed one after the other.</summary>
public class ScriptScreen : TypedText
{
    public float SkipWaitTime;

    private object[]? arguments;

    protected override float SkipDelay => SkipWaitTime;

    public void SetBody(TextParameter param)
    {
        arguments = param.args;
        Type(param.text);
    }

    public void Reset() => DropAll();

    public void Open() => Enabled = true;

    protected override string? WordsOf(Element piece)
    {
        if (piece.Value is null || arguments is null) return piece.Value;
        try
        {
            return string.Format(GameUtility.CultureSetting, piece.Value, arguments);
        }
        catch (FormatException e)
        {
            DebugUtility.LogException(e);
            return piece.Value;
        }
    }

    /// <param name="args">For the numbered places in the text.</param>
    public sealed record TextParameter(string text, object[]? args = null);
}
