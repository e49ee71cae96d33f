namespace VIDA;

// One piece of music at a time: the playing one fades before the next begins.
public partial class MySound
{
    private const string MusicPrefix = "BGM_";
    private const float ChangeTime = 1;

    private readonly BGMManager mBGM = new();

    /// <summary>Changes the music; the piece that plays already goes on.</summary>
    public void PlayBGM(string? cueID, string? sheetName = null, bool IsUnManaged = false)
    {
        if (!string.IsNullOrEmpty(cueID)) mBGM.Play(this, CueName(cueID, MusicPrefix), sheetName, mBGM.IsSilent ? 0 : ChangeTime);
    }

    public void StopBGM() => mBGM.Play(this, null, null, ChangeTime);

    /// <summary>False when there was nothing to stop. A piece that waits for its turn still comes.</summary>
    public bool StopBGMFadeOut(float sec) => mBGM.Stop(sec);

    private static string CueName(string cueID, string prefix) => char.IsAsciiDigit(cueID[0]) ? prefix + cueID : cueID;

    private sealed class BGMManager
    {
        private Track? mCurrent;
        private Track? mNext;
        private readonly List<Track> fading = [];
        private float mTimer;

        public bool IsSilent => mCurrent is null && mNext is null;

        public void Play(MySound owner, string? cue, string? sheet, float wait)
        {
            if (cue is null ? mCurrent is null : cue == mNext?.Cue || mNext is null && cue == mCurrent?.Cue) return;
            Stop(ChangeTime);
            Objects.Destroy(mNext?.Source);
            mTimer = wait;
            mNext = cue is null ? null : new Track(cue, owner.GameObject.Add<CueSource>());
            mNext?.Source.Sheet = Loaded(string.IsNullOrEmpty(sheet) ? cue! : sheet);
        }

        public bool Stop(float fade)
        {
            if (mCurrent is null) return false;
            mCurrent.FadeTime = Math.Max(fade, 0.01f);
            fading.Add(mCurrent);
            mCurrent = null;
            return true;
        }

        public void Update()
        {
            float volume = GameUtility.Config_MusicVolume;
            mCurrent?.Source.Volume = volume;
            for (int i = fading.Count - 1; i >= 0; i--)
            {
                var track = fading[i];
                track.Loudness -= Clock.Delta / track.FadeTime;
                track.Source.Volume = Math.Max(track.Loudness, 0) * volume;
                if (track.Loudness > 0) continue;
                Objects.Destroy(track.Source);
                fading.RemoveAt(i);
            }
            if (mNext is null || (mTimer -= Clock.Delta) > 0) return;
            (mCurrent, mNext) = (mNext, null);
            mCurrent.Source.Volume = volume;
            mCurrent.Source.Play(mCurrent.Cue);
        }

        private sealed class Track(string cue, CueSource source)
        {
            public readonly string Cue = cue;
            public readonly CueSource Source = source;
            public float FadeTime, Loudness = 1;
        }
    }
}
