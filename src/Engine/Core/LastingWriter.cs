using System.Text;

namespace Engine;

/// <summary>
/// Writes for as long as it can: a terminal may be closed while the game goes on, and the disk that a log lies on may be full. What can't be
/// written is lost, and nobody stumbles over it.
/// </summary>
public sealed class LastingWriter(TextWriter inner) : TextWriter
{
    public override Encoding Encoding => inner.Encoding;

    public override void Write(char value) => Write(value.ToString());

    public override void Write(char[] buffer, int index, int count) => Write(new string(buffer, index, count));

    public override void WriteLine(string? value) => Write(value + NewLine);

    public override void Write(string? value)
    {
        try
        {
            inner.Write(value);
        }
        catch (IOException)
        {
        }
    }
}
