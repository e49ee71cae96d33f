namespace VIDA;

/// <summary>The colours in which code writes a number that has changed or run out.</summary>
internal static class Tints
{
    public static readonly Color Gain = Color.FromRgb(0x3DB88D), Limit = Color.FromRgb(0xFFC53D), Lack = Color.FromRgb(0xF0694E);
}
