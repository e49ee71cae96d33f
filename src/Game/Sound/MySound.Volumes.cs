/*
 * Lowers the volume of one kind of sound for a while. Each VolumeHandle owns a VolumeManager,
 * which enters itself in a static list; GetVolume takes the lowest value there, and UpdateAll
 * moves the changes along and drops discarded entries. A handle that is let go without Discard
 * keeps its effect, since the list still holds its manager.
 */
namespace VIDA;

public partial class MySound
{
    /// <summary>Makes one kind of sound quieter until it is discarded. The lowest of them counts.</summary>
    public sealed class VolumeHandle(EType type)
    {
        private VolumeManager? mMng = new(type);

        /// <summary>How long the sound takes to come back.</summary>
        public float DiscardAtEndSec { get; set; } = 1;

        public void SetVolume(float volume, float sec) => mMng?.SetVolume(volume, sec, false);

        public void Discard()
        {
            mMng?.SetVolume(1, DiscardAtEndSec, true);
            mMng = null;
        }
    }

    internal sealed class VolumeManager
    {
        private static readonly List<VolumeManager> sInstanceList = [];

        private readonly EType mType;
        private float mVolumeStart = 1, mVolumeTgt = 1, mPastSec, mInterpSec;
        private bool mDiscardAtEnd, mDiscarded;

        public VolumeManager(EType type)
        {
            mType = type;
            sInstanceList.Add(this);
        }

        /// <summary>
        /// Going from 1 to 0.2 in 2 seconds, it is 0.8 after 0.5 seconds.
        /// </summary>
        private float Volume => mDiscarded ? 1 : mInterpSec <= 0 ? mVolumeTgt : float.Lerp(mVolumeStart, mVolumeTgt, mPastSec / mInterpSec);

        public static float GetVolume(EType type)
        {
            // Values do not multiply: 0.5 and 0.3 give 0.3. Starting at 1 means that no handle can
            // make a sound louder.
            float lowest = 1;
            foreach (var one in sInstanceList)
                if (one.mType == type) lowest = Math.Min(lowest, one.Volume);
            return lowest;
        }

        public static void UpdateAll()
        {
            for (int i = sInstanceList.Count - 1; i >= 0; i--)
            {
                sInstanceList[i].Update();
                if (sInstanceList[i].mDiscarded) sInstanceList.RemoveAt(i);
            }
        }

        public void SetVolume(float volume, float sec, bool discardAtEnd)
        {
            // Read before the fields below change, as Volume is computed from them. A change in
            // mid-course thus goes on from the present level.
            mVolumeStart = Volume;
            mVolumeTgt = volume;
            mPastSec = 0;
            mInterpSec = sec;
            mDiscardAtEnd = discardAtEnd;
            // Update skips changes without a length, so they have to be settled here.
            if (sec <= 0) mDiscarded = discardAtEnd;
        }

        // In real time, since films stop the game's.
        private void Update()
        {
            if (mInterpSec <= 0 || (mPastSec += Clock.UnscaledDelta) < mInterpSec) return;
            mPastSec = mInterpSec = 0;
            mDiscarded = mDiscardAtEnd;
        }
    }
}
