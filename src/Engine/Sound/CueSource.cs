namespace Engine;

public enum CueStatus
{
    Stopped = 0,
    Preparing = 1,
    Playing = 2,
    Ended = 3,
    Error = 4,
}

/// <summary>Plays sounds of one table, also several at once; stopping and loudness reach them all.</summary>
public sealed class CueSource : Component
{
    // Equal sounds that begin closer together are one to the ear, only louder.
    private const float Apart = 0.03f;

    private static readonly List<CueSource> Sounding = [];

    /// <summary>The name of the table that cues are looked up in.</summary>
    public string Sheet = "";

    private readonly List<Playing> playing = [];
    private float volume = 1, pitch;
    private CueStatus rest = CueStatus.Stopped;

    /// <summary>Whether cues start again at their end; null leaves that to the cue. Counts for what is played from then on.</summary>
    public bool? Loop { get; set; }

    /// <summary>A wish of phones; every sound starts with the next buffer here.</summary>
    public bool LowLatency { get; set; }

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            Tune();
        }
    }

    /// <summary>In hundredths of a half tone.</summary>
    public float Pitch
    {
        get => pitch;
        set
        {
            pitch = value;
            Tune();
        }
    }

    public CueStatus Status => playing.Exists(static p => p.IsSounding) ? CueStatus.Playing : rest;

    /// <summary>How long the latest cue has sounded.</summary>
    public long TimeMs => playing.Count == 0 ? 0 : playing[^1].Heard * 1000 / playing[^1].Cue.Wave.Rate;

    private float Rate => MathF.Pow(2, pitch / 1200);

    /// <summary>Plays a cue beside what sounds already. An unknown one leaves everything as it is.</summary>
    public void Play(string cue)
    {
        if (!Running || SoundDevice.Find(Sheet)?.NextTake(cue) is not { } found) return;
        playing.RemoveAll(static p => !p.IsSounding);
        bool loops = Loop ?? found.Loops;
        // What goes on until its source stops it needs a voice of its own.
        if ((loops ? HasBegun(Sheet, cue) : Sounding.Exists(source => source.HasBegun(Sheet, cue))) || Mixer.Free() is not { } voice) return;
        voice.Start(found.Wave, loops, volume * found.Volume, Rate);
        playing.Add(new(found, voice, loops));
        rest = CueStatus.Ended;
        if (!Sounding.Contains(this)) Sounding.Add(this);
    }

    public void Stop()
    {
        foreach (var p in playing)
            if (p.IsSounding) p.Voice.End();
        playing.Clear();
        rest = CueStatus.Stopped;
    }

    public void Pause(bool paused)
    {
        foreach (var p in playing)
            if (p.IsSounding) p.Voice.Hold(paused);
    }

    protected internal override void OnDisable() => Stop();

    /// <summary>Sends the texts that sounds have come to since the last call.</summary>
    internal static void ReportAll(Action<string> send)
    {
        for (int i = Sounding.Count - 1; i >= 0; i--)
        {
            var source = Sounding[i];
            foreach (var p in source.playing.ToArray()) p.Report(send);
            if (source.Status != CueStatus.Playing) Sounding.Remove(source);
        }
    }

    private bool HasBegun(string sheet, string cue) =>
        sheet == Sheet && playing.Exists(p => p.Cue.Info.Name == cue && p.Heard < Apart * p.Cue.Wave.Rate);

    private void Tune()
    {
        foreach (var p in playing)
            if (p.IsSounding) p.Voice.Set(volume * p.Cue.Volume, Rate);
    }

    /// <summary>A cue and its voice, which serves others once this one has ended.</summary>
    private sealed class Playing(Cue cue, Voice voice, bool loops)
    {
        private readonly int turn = voice.Turn;
        private long reported = -1;

        public Cue Cue { get; } = cue;
        public Voice Voice { get; } = voice;
        public bool IsSounding => IsOurs && !Voice.IsSilent;

        /// <summary>Samples since the start.</summary>
        public long Heard => IsOurs ? Voice.Heard : Cue.Wave.Length;

        private bool IsOurs => Voice.Turn == turn;

        public void Report(Action<string> send)
        {
            long heard = Heard, round = Cue.Wave.LoopEnd - Cue.Wave.LoopStart;
            foreach (var (time, text) in Cue.Events)
            {
                long first = (long)(time * Cue.Wave.Rate);
                for (long at = first; at <= heard; at += round)
                {
                    if (at > reported) send(text);
                    if (!loops || first < Cue.Wave.LoopStart) break;
                }
            }
            reported = heard;
        }
    }
}
