/*
 * Keeps the loaded tables and the sources that play from them. Load and Unload only count holders;
 * UpdateAll does the work over time, moving delays and fades along, removing silent sources and
 * then tables that are no longer needed. CreateSource ties each source to its table, so a table
 * outlives its last holder until its sounds are over. Nothing starts, fades or goes away properly
 * unless UpdateAll is called again and again.
 */
namespace VIDA;

public partial class MySound
{
    /// <summary>A table of sounds with what plays from it. It goes when nobody holds it and nothing sounds.</summary>
    private sealed class CueSheet(string name)
    {
        private static readonly List<CueSheet> sCueSheets = [];

        private readonly List<Source> mSrcList = [];
        /// <summary>
        /// Starts at 1 for the Load that created the table. Two loads make 2, and two unloads bring
        /// it to 0.
        /// </summary>
        private int refCount = 1;

        public static int GetLoadedNum() => sCueSheets.Count;

        public static bool Load(string? sheetName, bool isUnManaged)
        {
            if (string.IsNullOrEmpty(sheetName) || IsClearing) return false;
            // A table whose count fell to 0 but which still has sources is found here too, and is
            // simply held again.
            if (Find(sheetName) is { } known)
            {
                known.refCount++;
                return true;
            }
            if (SoundDevice.Register(sheetName, MyCriManager.GetLoadFileName(sheetName + ".acb", isUnManaged), WavesOf(sheetName, isUnManaged)) is null) return false;
            sCueSheets.Add(new CueSheet(sheetName));
            return true;
        }

        public static string WavesOf(string sheetName, bool isUnManaged) => MyCriManager.GetLoadFileName(sheetName + ".awb", isUnManaged);

        public static void Unload(string sheetName)
        {
            // Removal is left to UpdateAll, so sounds that are still playing or fading are not cut
            // off.
            if (Find(sheetName) is { } sheet) sheet.refCount--;
        }

        public static bool IsReady(string? sheetName) => Find(sheetName) is not null;
        /// <summary>
        /// False as well when the table or the cue is missing, since null does not equal Endless.
        /// </summary>
        public static bool IsLoop(string? sheetName, string cue) => FindAcb(sheetName)?.Info(cue)?.LengthMs == CueInfo.Endless;
        public static CueFile? FindAcb(string? sheetName) => string.IsNullOrEmpty(sheetName) ? null : SoundDevice.Find(sheetName);
        public static bool IsPlaying(string? sheetName) => Find(sheetName)?.mSrcList.Exists(static source => source.IsPlaying) == true;

        public static Source? CreateSource(string? sheetName, string srcName, bool lowLatency, EType type)
        {
            if (Find(sheetName) is not { } sheet) return null;
            var source = new Source(sheet.Name, srcName, lowLatency, type);
            sheet.mSrcList.Add(source);
            return source;
        }

        public static bool IsJinglePlaying() => sCueSheets.Exists(static sheet => sheet.mSrcList.Exists(static source => source is { IsJingle: true, IsPlaying: true }));

        public static void StopAll(string? sheetName, float sec, bool fadeOutTemporary) =>
            Find(sheetName)?.mSrcList.ForEach(source => source.FadeOutStop(sec, fadeOutTemporary));

        public static void PrepareToClearCacheAll(float sec)
        {
            foreach (var source in sCueSheets.SelectMany(static sheet => sheet.mSrcList))
            {
                source.FadeOutStop(sec, false);
                // Otherwise sources that stay when silent would keep their tables from going.
                source.KeepInstance = false;
            }
        }

        public static void UpdateAll()
        {
            // Backwards, because RemoveAt moves only entries that have already been visited.
            for (int i = sCueSheets.Count - 1; i >= 0; i--)
            {
                var sheet = sCueSheets[i];
                sheet.Update();
                // A table with sources stays in any case. One without them goes when its count is
                // 0, or whatever its count while the cache is being cleared.
                if (sheet.mSrcList.Count > 0 || (sheet.refCount > 0 && !IsClearing)) continue;
                SoundDevice.Remove(sheet.Name);
                sCueSheets.RemoveAt(i);
            }
        }

        public static void ForgetAll()
        {
            foreach (var sheet in sCueSheets) SoundDevice.Remove(sheet.Name);
            sCueSheets.Clear();
        }

        private string Name => name;

        private static CueSheet? Find(string? name)
        {
            foreach (var sheet in sCueSheets)
                if (sheet.Name == name) return sheet;
            return null;
        }

        private void Update()
        {
            for (int i = mSrcList.Count - 1; i >= 0; i--)
            {
                mSrcList[i].Update();
                if (!mSrcList[i].IsReadyToRemove) continue;
                mSrcList[i].Cleanup();
                mSrcList.RemoveAt(i);
            }
        }
    }

    /// <summary>One thing that can sound, with its fade and a sound that waits for its time.</summary>
    private sealed class Source
    {
        private readonly CueSource mCore;
        private readonly EType mType;
        private bool mFadeOutStop, mFadeOutStopIsTemporary;
        private float mFadeOutSec, mTimer, mDelaySec;
        private string? mDelayCueName;

        public Source(string sheet, string name, bool lowLatency, EType type)
        {
            var o = new GameObject(name);
            o.Transform.SetParent(Instance.Transform);
            mCore = o.Add<CueSource>();
            (mCore.Sheet, mCore.LowLatency, mType) = (sheet, lowLatency, type);
        }

        public bool IsGone { get; private set; }

        /// <summary>Stays when it is silent.</summary>
        public bool KeepInstance { get; set; }

        public bool IsJingle => mType == EType.JINGLE;
        /// <summary>
        /// A cue waiting for its delay counts as playing; otherwise the source would be removed
        /// before its turn.
        /// </summary>
        public bool IsPlaying => mCore.Exists() && (mDelayCueName is not null || mCore.Status == CueStatus.Playing);
        public bool IsReadyToRemove => !mCore || (!KeepInstance && !IsPlaying);
        public long CurrentTime => mCore ? mCore.TimeMs : -1;

        public float Pitch
        {
            get => mCore ? mCore.Pitch : 0;
            set
            {
                if (mCore) mCore.Pitch = value;
            }
        }

        public void SetLoop(bool? loop) => mCore.Loop = loop;

        public void Play(string? cueName, bool is_stopplay = false)
        {
            string? trouble = IsClearing ? "executing clear cache"
                : !mCore || string.IsNullOrEmpty(cueName) ? "null source or cueName"
                : CueSheet.FindAcb(mCore.Sheet)?.Has(cueName) != true ? $"not exist cueName:{cueName} in cueSheet:{mCore.Sheet}" : null;
            if (trouble is not null)
            {
                DebugUtility.LogWarning("[MySound] " + trouble);
                return;
            }
            // Set before the start, so that the sound does not begin at an outdated volume.
            mCore.Volume = GetTypeVolume();
            if (is_stopplay) mCore.Stop();
            mCore.Play(cueName!);
        }

        /// <summary>
        /// Only stores the cue, which Update starts when the time is up. There is room for one, so
        /// a second call replaces the first.
        /// </summary>
        public void DelayPlay(string cueName, float sec) => (mDelayCueName, mDelaySec) = (cueName, sec);

        /// <summary>Only a fade that is for this sound alone leaves the source usable.</summary>
        public void FadeOutStop(float sec, bool temporaryFadeOut)
        {
            // The first fade wins: a later call changes neither its length nor its kind. After a
            // lasting fade the flag stays set, so further calls do nothing.
            if (mFadeOutStop) return;
            mFadeOutStop = true;
            mFadeOutStopIsTemporary = temporaryFadeOut;
            mFadeOutSec = sec;
            mTimer = 0;
        }

        public void Update()
        {
            if (!mCore) return;
            // The delay runs on during a fade, but the start waits for its end. With a delay of 1
            // second and a passing fade of 2, the cue starts just after 2.
            if (mDelayCueName is { } waiting && (mDelaySec -= Clock.Delta) <= 0 && !mFadeOutStop)
            {
                mDelayCueName = null;
                Play(waiting);
            }
            float volume = GetTypeVolume();
            if (mFadeOutStop)
            {
                mTimer += Clock.Delta;
                // A length of 0 ends here at the first update, so the division below never has a
                // zero divisor.
                if (mTimer >= mFadeOutSec)
                {
                    // For a lasting fade the flag stays true, and each later update stops the
                    // source again, along with anything newly played on it.
                    mFadeOutStop = !mFadeOutStopIsTemporary;
                    if (mFadeOutStop) mDelayCueName = null; // after a passing fade it still has its turn
                    mCore.Stop();
                    return;
                }
                // After 0.5 of 2 seconds the factor is 1 - 0.25, so 0.75 of the usual volume is
                // left.
                volume *= 1 - mTimer / mFadeOutSec;
            }
            if (mCore.Volume != volume) mCore.Volume = volume;
        }

        public void Cleanup()
        {
            // Tells CueSheetHandle.OneShot to make a new source instead of using this one again.
            IsGone = true;
            if (mCore) Objects.Destroy(mCore.GameObject);
        }

        /// <summary>
        /// The switch binds tighter than the multiplication, so the lowest handle volume is
        /// multiplied by the player's setting: 0.5 and 0.8 give 0.4. Jingles share the setting of
        /// sound effects.
        /// </summary>
        private float GetTypeVolume() => VolumeManager.GetVolume(mType) * mType switch
        {
            EType.BGM => GameUtility.Config_MusicVolume,
            EType.VOICE => GameUtility.Config_VoiceVolume,
            EType.JUKE_BGM => GameUtility.Config_JukeboxVolume,
            _ => GameUtility.Config_SoundVolume,
        };
    }
}
