namespace VIDA;

/// <summary>The colours in which code writes a number that has changed or run out.</summary>
internal static class Tints
{
    public static readonly Color Gain = Color.FromRgb(0x3DB88D), Limit = Color.FromRgb(0xFFC53D), Lack = Color.FromRgb(0xF0694E);

    /// <summary>Marks a text as true only in play against others.</summary>
    public static string Versus(string text) => $"<color=\"#2F56C2\">{text}</color>";

    /// <summary>The same, and says so.</summary>
    public static string NamedVersus(string text) => Versus(LocalizedText.Get("sys.ONLY_VERSUS", text));
}
