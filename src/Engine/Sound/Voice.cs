namespace Engine;

/// <summary>
/// One sounding wave. The main thread fills it in, starts it and turns its knobs; from then on the sound thread moves it until
/// it falls silent. Each field has one writer at a time, so neither waits for the other.
/// </summary>
internal sealed class Voice
{
    private const float Silence = 0.001f;

    // Loudness glides to each new value; steps crackle.
    private static readonly float Glide = Mixer.Share(0.005f);

    private static long starts;

    private short[] frame = []; // few voices are ever needed
    private Wave wave = null!;
    private int loaded, next;
    private double between;
    private (float Left, float Right) now, then;
    private float loudness;
    private bool finished;
    private long heard;
    private volatile bool sounding, loops, ending, held;
    private volatile float volume, speed;

    /// <summary>Free for another wave.</summary>
    public bool IsSilent => !sounding;

    /// <summary>Fading out, and free soon.</summary>
    public bool IsEnding => ending;

    public bool Loops => loops;

    /// <summary>Its place among all starts.</summary>
    public long Started { get; private set; }

    /// <summary>How often it was started: whoever knew it in another turn has lost it.</summary>
    public int Turn { get; private set; }

    /// <summary>Samples played since the start, all rounds together.</summary>
    public long Heard => Volatile.Read(ref heard);

    public void Start(Wave what, bool repeat, float loud, float fast)
    {
        wave = what;
        if (frame.Length == 0) frame = new short[Qoa.FrameLength * 2];
        loops = repeat;
        volume = loud;
        speed = fast;
        loudness = repeat ? 0 : loud; // what loops may begin in the middle of a tone
        loaded = -1;
        next = 0;
        between = 1;
        finished = false;
        ending = false;
        held = false;
        now = then = default;
        Turn++;
        Started = ++starts;
        Volatile.Write(ref heard, 0);
        sounding = true;
    }

    public void Set(float loud, float fast) => (volume, speed) = (loud, fast);

    public void Hold(bool on) => held = on;

    /// <summary>Fades out at once and falls silent.</summary>
    public void End() => ending = true;

    /// <summary>Forgets what it played, which may be a long piece of music that nobody needs any more.</summary>
    public void Rest()
    {
        if (!sounding) wave = null!;
    }

    /// <summary>Adds what sounds next to a stereo buffer.</summary>
    public void Mix(Span<float> buffer, int rate)
    {
        bool leaves = ending, pauses = held && !leaves;
        if (!sounding || pauses && loudness <= Silence || wave is not { } mixed) return;
        double step = speed * mixed.Rate / rate;
        float goal = leaves || pauses ? 0 : volume;
        long played = heard;
        for (int i = 0; i < buffer.Length; i += 2)
        {
            for (; between >= 1; between--, played++) (now, then) = (then, ReadNext(mixed));
            loudness += (goal - loudness) * Glide;
            if (finished || (leaves || pauses) && loudness <= Silence) break;
            float share = (float)between;
            buffer[i] += (now.Left + (then.Left - now.Left) * share) * loudness;
            buffer[i + 1] += (now.Right + (then.Right - now.Right) * share) * loudness;
            between += step;
        }
        Volatile.Write(ref heard, played);
        if (finished || leaves && loudness <= Silence) sounding = false; // last of all: now it may be started again
    }

    /// <summary>Lets time pass unheard, where there is no device.</summary>
    public void Skip(double seconds)
    {
        if (!sounding || held && !ending) return;
        between += seconds * speed * wave.Rate;
        int whole = (int)between;
        between -= whole;
        next += whole;
        int round = wave.LoopEnd - wave.LoopStart;
        if (loops && next >= wave.LoopEnd) next = wave.LoopStart + (next - wave.LoopStart) % round;
        Volatile.Write(ref heard, heard + whole);
        if (ending || next >= wave.Length) sounding = false;
    }

    // The field may be emptied meanwhile: after a long stall of this thread, the main one moves the voices.
    private (float, float) ReadNext(Wave wave)
    {
        if (loops && next >= wave.LoopEnd) next = wave.LoopStart;
        if (next >= wave.Length)
        {
            finished = next++ > wave.Length; // the last sample is still on its way
            return default;
        }
        if (next / Qoa.FrameLength != loaded)
        {
            loaded = next / Qoa.FrameLength;
            wave.ReadFrame(loaded, frame);
        }
        int at = next++ % Qoa.FrameLength * wave.Channels;
        float left = frame[at] / 32768f;
        return (left, wave.Channels > 1 ? frame[at + 1] / 32768f : left);
    }
}
