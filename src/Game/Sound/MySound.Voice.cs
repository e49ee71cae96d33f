namespace VIDA;

public partial class MySound
{
    private const string VoicePrefix = "VO_";

    public static string VoiceCueSheetName(string charName) => VoicePrefix + charName;

    /// <summary>Speaks the lines of one character. Lines are named without the character's own part.</summary>
    public class Voice
    {
        private static readonly List<Voice> Speaking = [];

        private readonly string mCueNamePrefix = "";
        private CueSource? mSource;
        private float fadeTime, loudness = 1;

        public Voice(string sheetName, string charName, string cueNamePrefix, bool isUnmanaged = false)
        {
            if (string.IsNullOrEmpty(sheetName)) return;
            (SheetName, CharName, mCueNamePrefix) = (sheetName, string.IsNullOrEmpty(charName) ? "null" : charName, cueNamePrefix);
            mSource = Instance.GameObject.Add<CueSource>();
            mSource.Sheet = Loaded(sheetName);
            Speaking.Add(this);
        }

        public Voice(string charName, string? cueNamePrefix = null)
            : this(string.IsNullOrEmpty(charName) ? "" : VoiceCueSheetName(charName), charName,
                (string.IsNullOrEmpty(cueNamePrefix) ? charName : cueNamePrefix) + "_")
        {
        }

        public string CharName { get; set; } = "";
        public string SheetName { get; set; } = "";
        public bool IsPlaying => mSource.OrNull() is { Status: CueStatus.Playing };

        /// <summary>Says a line; with stopping, nobody is talked over.</summary>
        public void Play(string cueID, float delaySec = 0, bool is_stopplay = false)
        {
            if (string.IsNullOrEmpty(cueID) || !mSource || fadeTime > 0) return;
            if (delaySec > 0) Instance.StartTask(Later(cueID, delaySec, is_stopplay));
            else Say(cueID, is_stopplay);
        }

        public CueFile? FindAcb(string sheetName) => string.IsNullOrEmpty(sheetName) ? null : SoundDevice.Find(sheetName);

        /// <summary>Lets what is being said fade; the voice is done with then.</summary>
        public void StopAll(float sec = 1) => fadeTime = Math.Max(sec, 0.01f);

        public void Cleanup()
        {
            if (!IsPlaying) Release();
            else if (fadeTime <= 0) StopAll();
        }

        internal static void UpdateAll(float volume)
        {
            for (int i = Speaking.Count - 1; i >= 0; i--)
            {
                var voice = Speaking[i];
                if (voice.fadeTime > 0) voice.loudness -= Clock.Delta / voice.fadeTime;
                if (voice.mSource) voice.mSource!.Volume = volume * Math.Max(voice.loudness, 0);
                if (voice.loudness <= 0 || !voice.mSource) voice.Release();
            }
        }

        private void Say(string cueID, bool alone)
        {
            if (!mSource) return;
            if (alone) mSource!.Stop();
            mSource!.Play(mCueNamePrefix + cueID);
        }

        private System.Collections.IEnumerator Later(string cueID, float seconds, bool alone)
        {
            yield return WaitFor.Seconds(seconds);
            Say(cueID, alone);
        }

        private void Release()
        {
            Speaking.Remove(this);
            Objects.Destroy(mSource);
            mSource = null;
        }
    }
}
