namespace VIDA;

public partial class MySound
{
    /// <summary>One piece of music at a time: the old one fades, the new one begins after it.</summary>
    private sealed class BGMManager
    {
        private PlayHandle? mCurrent;
        private CueSheetHandle? mNextHandle, mCurrentHandle;
        private string? CurrentCueID, NextCueID;
        private float mTimer, mWaitSec;

        public bool IsBusy => mCurrent is not null || NextCueID is not null;
        public long CurrentTime => mCurrent?.CurrentTime ?? -1;

        /// <summary>Without an id there will be silence.</summary>
        public void Play(string? cueID, float waitSec, string? sheetName, bool IsUnManaged, bool IsJuke)
        {
            if (!IsJuke && (mCurrent is null ? cueID is null : CurrentCueID == cueID)) return;
            if (NextCueID is not null && NextCueID == cueID) return;
            mCurrent?.Stop(IsJuke ? waitSec : 1);
            (mCurrent, CurrentCueID) = (null, null);
            mNextHandle?.Cleanup();
            (mTimer, mWaitSec, NextCueID) = (0, waitSec, cueID);
            mNextHandle = cueID is null ? null
                : CueSheetHandle.Create(string.IsNullOrEmpty(sheetName) ? BGMCueSheetName(cueID) : sheetName, IsJuke ? EType.JUKE_BGM : EType.BGM, IsUnManaged);
        }

        public bool Stop(float fadeSec)
        {
            if (mCurrent is null) return false;
            mCurrent.Stop(fadeSec);
            (mCurrent, CurrentCueID) = (null, null);
            return true;
        }

        public void Update()
        {
            if (NextCueID is not { } next || (mTimer += Clock.Delta) < mWaitSec) return;
            mCurrentHandle?.Cleanup();
            mCurrentHandle = mNextHandle;
            DebugUtility.Log("[MySound] BGM > " + (mNextHandle is null ? "null" : next));
            mCurrent = mNextHandle?.Play(BGMCueName(next), CueSheetHandle.ELoopFlag.DEFAULT, true, 0);
            (CurrentCueID, NextCueID, mNextHandle) = (mCurrent is null ? null : next, null, null);
        }

        public void Cleanup()
        {
            Stop(1);
            mNextHandle?.Cleanup();
            (NextCueID, mNextHandle, mTimer, mWaitSec) = (null, null, 0, 0);
        }
    }
}
