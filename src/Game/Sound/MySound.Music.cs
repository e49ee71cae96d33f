/*
 * Runs the background music as a request and a playing piece. Play fades the current piece, stores
 * the request and starts reading its waves; Update starts it once the wait is over and the reading
 * is done. A piece is either waiting or current, never both: Play clears mCurrent before it sets
 * NextCueID, and Update clears NextCueID when it sets mCurrent.
 */
namespace VIDA;

public partial class MySound
{
    /// <summary>One piece of music at a time: the old one fades, the new one begins after it, once its file is read.</summary>
    private sealed class BGMManager
    {
        private PlayHandle? mCurrent;
        private CueSheetHandle? mCurrentHandle;
        private (string Sheet, EType Type, bool IsUnManaged, string Waves)? mNext;
        private string? CurrentCueID, NextCueID;
        private float mTimer, mWaitSec;
        private EType mCurrentType;

        public bool IsBusy => mCurrent is not null || NextCueID is not null;
        public long CurrentTime => mCurrent?.CurrentTime ?? -1;

        /// <summary>Without an id there will be silence.</summary>
        public void Play(string? cueID, float waitSec, string? sheetName, bool IsUnManaged, bool IsJuke)
        {
            var type = IsJuke ? EType.JUKE_BGM : EType.BGM; // each has a loudness of its own
            if (!IsJuke && (mCurrent is null ? cueID is null : CurrentCueID == cueID && mCurrentType == type)) return;
            // The same piece is already waiting, so its timer runs on instead of starting over.
            if (NextCueID is not null && NextCueID == cueID && mNext?.Type == type) return;
            // With a waitSec of 3, ordinary music fades for 1 second and the new piece starts
            // after 3 at the earliest; for the jukebox the fade takes all 3.
            mCurrent?.Stop(IsJuke ? waitSec : 1);
            (mCurrent, CurrentCueID) = (null, null);
            ForgetNext();
            (mTimer, mWaitSec, NextCueID) = (0, waitSec, cueID);
            if (cueID is null) return;
            string sheet = string.IsNullOrEmpty(sheetName) ? BGMCueSheetName(cueID) : sheetName;
            // The path is kept so that IsReading and Forget ask about the same file as ReadAhead.
            mNext = (sheet, type, IsUnManaged, CueSheet.WavesOf(sheet, IsUnManaged));
            if (!CueSheet.IsReady(sheet)) SoundDevice.ReadAhead(mNext.Value.Waves);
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
            if (NextCueID is not { } next || (mTimer += Clock.Delta) < mWaitSec || (mNext is { } coming && SoundDevice.IsReading(coming.Waves))) return;
            // Only lowers the table's count. If the next piece is in the same table, Create raises
            // it again before UpdateAll can remove the table.
            mCurrentHandle?.Cleanup();
            mCurrentHandle = mNext is { } sheet ? CueSheetHandle.Create(sheet.Sheet, sheet.Type, sheet.IsUnManaged) : null;
            DebugUtility.Log("[MySound] BGM > " + (mCurrentHandle is null ? "null" : next));
            mCurrent = mCurrentHandle?.Play(BGMCueName(next), CueSheetHandle.ELoopFlag.DEFAULT, true, 0);
            (CurrentCueID, NextCueID) = (mCurrent is null ? null : next, null);
            // Has to come before ForgetNext, which clears mNext.
            mCurrentType = mNext?.Type ?? EType.BGM;
            ForgetNext();
        }

        public void Cleanup()
        {
            Stop(1);
            ForgetNext();
            (NextCueID, mTimer, mWaitSec) = (null, 0, 0);
        }

        private void ForgetNext()
        {
            if (mNext is { } next) SoundDevice.Forget(next.Waves);
            mNext = null;
        }
    }
}
