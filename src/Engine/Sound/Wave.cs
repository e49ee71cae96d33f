namespace Engine;

/// <summary>One recorded sound and where it repeats. It is decoded while it plays.</summary>
internal sealed class Wave
{
    private readonly ReadOnlyMemory<byte> data;

    public Wave(ReadOnlyMemory<byte> data)
    {
        this.data = data;
        (Channels, Rate, Length) = Qoa.ReadHead(data.Span);
        LoopEnd = Length;
    }

    public int Channels { get; }
    public int Rate { get; }

    /// <summary>In samples of each channel, like the loop's places.</summary>
    public int Length { get; }
    public int LoopStart { get; init; }
    public int LoopEnd { get; init; }

    public int ReadFrame(int frame, Span<short> into) => Qoa.ReadFrame(data.Span, Channels, frame, into);
}
