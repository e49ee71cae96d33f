/*
 * Gives callers two ways to hold on to sounds: CueSheetHandle keeps a table loaded and starts
 * sounds from it, and PlayHandle controls a single source. Create counts one hold on the table and
 * Cleanup gives it back, so the two belong in pairs. Sources are made through CueSheet, which also
 * removes them once they are silent, so both classes have to cope with a source that is gone.
 */
namespace VIDA;

public partial class MySound
{
    /// <summary>Keeps a table of sounds loaded until it is cleaned up, and plays from it.</summary>
    public sealed class CueSheetHandle
    {
        private readonly EType mType;
        /// <summary>
        /// Slot 0 is for ordinary playback and slot 1 for low latency; OneShot fills each when it
        /// is first needed.
        /// </summary>
        private readonly Source?[] mOneShots = new Source?[2];
        private string? mSheetName;
        private bool mHasOneShots, mIsStopped;

        private CueSheetHandle(string sheetName, EType type) => (mSheetName, mType) = (sheetName, type);

        /// <summary>Whether a sound begins again at its end.</summary>
        public enum ELoopFlag
        {
            DEFAULT = 0,
            NOT_LOOP = 1,
            LOOP = 2,
        }

        public bool IsReady => CueSheet.IsReady(mSheetName);
        public bool IsDefaultOneShotPlaying => Array.Exists(mOneShots, static source => source?.IsPlaying == true);
        public bool IsCueSheetPlaying => CueSheet.IsPlaying(mSheetName);

        /// <summary>Nothing when there is no such table.</summary>
        public static CueSheetHandle? Create(string? sheetName, EType type, bool isUnManaged = false)
        {
            Instance.Ensure();
            return CueSheet.Load(sheetName, isUnManaged) ? new(sheetName!, type) : null;
        }

        /// <summary>For sounds that nobody stops one by one. A source is there only while it sounds, so a forgotten voice costs none.</summary>
        public void CreateDefaultOneShotSource() => mHasOneShots = true;

        public void PlayDefaultOneShot(string cueName, bool androidLowLatency, float delaySec, bool is_stopplay = false)
        {
            // Null until CreateDefaultOneShotSource has been called, and then the request is
            // silently dropped.
            var source = OneShot(androidLowLatency);
            // is_stopplay counts only without a delay. A waiting cue is replaced by the next
            // delayed one.
            if (delaySec > 0) source?.DelayPlay(cueName, delaySec);
            else source?.Play(cueName, is_stopplay);
        }

        /// <summary>For good: nothing is played on it later.</summary>
        public void StopDefaultAll(float sec)
        {
            mIsStopped = true;
            foreach (var source in mOneShots) source?.FadeOutStop(sec, false);
        }

        /// <summary>
        /// Null means either that the table is not loaded or that useHandle is false; in the second
        /// case the sound plays all the same. An unknown cue still yields a handle, though its
        /// source is soon removed.
        /// </summary>
        public PlayHandle? Play(string cueName, ELoopFlag loop, bool useHandle, float delaySec)
        {
            if (CreateSource(cueName, loop) is not { } source) return null;
            if (delaySec > 0) source.DelayPlay(cueName, delaySec);
            else source.Play(cueName);
            return useHandle ? new PlayHandle(source) : null;
        }

        /// <summary>
        /// The source starts out silent. Play something on it or set KeepInstance before the next
        /// CueSheet.UpdateAll, which otherwise removes it.
        /// </summary>
        public PlayHandle? CreatePlayHandle(ELoopFlag loop = ELoopFlag.DEFAULT) =>
            CreateSource(mSheetName + "_PlayHandle", loop) is { } source ? new PlayHandle(source) : null;

        public bool IsLoop(string cueName) => CueSheet.IsLoop(mSheetName, cueName);

        public bool GetCueInfo(string cue_id, out CueInfo? info) => (info = CueSheet.FindAcb(mSheetName)?.Info(cue_id)) is not null;

        public void Cleanup()
        {
            // Clearing the name makes a second call harmless to the count, so one handle never
            // gives back more than its own hold.
            if (mSheetName is null) return;
            CueSheet.Unload(mSheetName);
            mSheetName = null;
        }

        private Source? OneShot(bool lowLatency)
        {
            ref var source = ref mOneShots[lowLatency ? 1 : 0];
            // Makes a source if the slot is empty or its source was cleaned up. After
            // StopDefaultAll no new one is made, and the old one keeps its final fade.
            if (source is not { IsGone: false } && mHasOneShots && !mIsStopped)
                source = CueSheet.CreateSource(mSheetName, mSheetName + "_DefaultOneShot", lowLatency, mType);
            return source;
        }

        private Source? CreateSource(string name, ELoopFlag loop)
        {
            var source = CueSheet.CreateSource(mSheetName, name, false, mType);
            if (loop != ELoopFlag.DEFAULT) source?.SetLoop(loop == ELoopFlag.LOOP);
            return source;
        }
    }

    /// <summary>Holds on to one sound, to stop or bend it.</summary>
    public sealed class PlayHandle
    {
        private Source? mSrc;

        /// <summary>
        /// Takes object because Source is private to MySound and may not appear in the signature of
        /// an internal constructor. Anything but a Source fails at the cast.
        /// </summary>
        internal PlayHandle(object source) => mSrc = (Source)source;

        public long CurrentTime => mSrc?.CurrentTime ?? -1;

        public float Pitch
        {
            get => mSrc?.Pitch ?? 0;
            set
            {
                if (mSrc is not null) mSrc.Pitch = value;
            }
        }

        public bool KeepInstance
        {
            get => mSrc?.KeepInstance ?? false;
            set
            {
                if (mSrc is not null) mSrc.KeepInstance = value;
            }
        }

        public void Play(string cueName) => mSrc?.Play(cueName);

        public void Stop(float sec)
        {
            mSrc?.FadeOutStop(sec, false);
            // Letting go makes the handle inert: CurrentTime is then -1, Pitch 0, and further
            // calls do nothing.
            mSrc = null;
        }
    }
}
