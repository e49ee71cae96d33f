/*
 * Builds an assertion's text only when the condition is false. While it holds, isNeeded tells the
 * calling code to skip the appends, so the interpolated values are not even evaluated.
 */
using System.Runtime.CompilerServices;

namespace VIDA;

/// <summary>What an assertion says when it fails.</summary>
[InterpolatedStringHandler]
public ref struct AssertMessage
{
    private DefaultInterpolatedStringHandler text;

    public AssertMessage(int literalLength, int formattedCount, bool cond, out bool isNeeded)
    {
        isNeeded = !cond;
        text = isNeeded ? new(literalLength, formattedCount) : default;
    }

    public void AppendLiteral(string value) => text.AppendLiteral(value);

    public void AppendFormatted<T>(T value) => text.AppendFormatted(value);

    public override readonly string ToString() => text.ToString();
}
