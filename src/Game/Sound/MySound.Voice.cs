/*
 * Speaks lines from one voice table, held through a CueSheetHandle. The constructors choose the
 * table and the prefix, and Setup loads it; Play then puts the prefix before the cue and uses the
 * handle's shared one-shot source. Without a name or a loaded table the object still exists, but
 * its lines are silently dropped. Cleanup gives back the hold on the table.
 */
namespace VIDA;

public partial class MySound
{
    /// <summary>Speaks a character's lines.</summary>
    public class Voice
    {
        private CueSheetHandle? mHandle;
        private string mCueNamePrefix = "";

        public Voice(string? sheetName, string? charName, string? cueNamePrefix, bool isUnmanaged = false)
        {
            if (string.IsNullOrEmpty(sheetName)) return;
            // Any non-empty text will do here: PlayCue refuses to play while CharName is empty.
            CharName = string.IsNullOrEmpty(charName) ? "null" : charName;
            Setup(sheetName, cueNamePrefix ?? "", isUnmanaged);
        }

        /// <summary>The character's own table; lines are named after him unless told otherwise.</summary>
        public Voice(string? charName, string? cue_name_prefix = null)
        {
            if (string.IsNullOrEmpty(charName)) return;
            CharName = charName;
            // For the character abc without a prefix of its own, the cue 01 becomes abc_01; with
            // the prefix xy it becomes xy_01.
            Setup(VoiceCueSheetName(charName), (string.IsNullOrEmpty(cue_name_prefix) ? charName : cue_name_prefix) + "_", false);
        }

        public string CharName { get; set; } = "";
        public string SheetName { get; set; } = "";
        /// <summary>
        /// Also true while a delayed line is waiting to start.
        /// </summary>
        public bool IsPlaying => mHandle?.IsDefaultOneShotPlaying == true;

        public static bool IsCueSheetPlaying(string charName) => CueSheet.IsPlaying(VoiceCueSheetName(charName));

        /// <summary>Silences a character, whoever let him speak.</summary>
        public static void StopAll(string charName, float sec, bool fadeOutTemporary) => CueSheet.StopAll(VoiceCueSheetName(charName), sec, fadeOutTemporary);

        /// <summary>
        /// Turns charactorname_01 into abc_01 for abc. The placeholder has to match in exactly this
        /// spelling and case.
        /// </summary>
        public static string ReplaceCharNameOfCueName(string cueName, string charName) =>
            string.IsNullOrEmpty(cueName) || string.IsNullOrEmpty(charName) ? cueName : cueName.Replace("charactorname", charName, StringComparison.Ordinal);

        public void Setup(string sheetName, string cueNamePrefix, bool isUnManaged)
        {
            (SheetName, mCueNamePrefix) = (sheetName, cueNamePrefix);
            mHandle = CueSheetHandle.Create(sheetName, EType.VOICE, isUnManaged);
            // Without this the handle makes no one-shot source and no line would be heard.
            mHandle?.CreateDefaultOneShotSource();
        }

        public void Play(string? cueID, float delaySec = 0, bool is_stopplay = false) => PlayCue(cueID, mCueNamePrefix, delaySec, is_stopplay);

        /// <summary>Plays a line by its full name.</summary>
        public void PlayDirect(string? cueID, float delaySec = 0) => PlayCue(cueID, "", delaySec, false);

        /// <summary>For good, when nobody needs this voice any more.</summary>
        public void StopAll(float sec) => mHandle?.StopDefaultAll(sec);

        /// <summary>
        /// StopAll() without arguments ends up here and stops at the source's next update, with no
        /// fade.
        /// </summary>
        public void StopAll(bool fadeOut = false) => StopAll(fadeOut ? 1f : 0f);

        public CueFile? FindAcb(string sheetName) => CueSheet.FindAcb(sheetName);

        public void Cleanup() => mHandle?.Cleanup();

        private void PlayCue(string? cueID, string prefix, float delaySec, bool is_stopplay)
        {
            if (!string.IsNullOrEmpty(cueID) && CharName.Length > 0) mHandle?.PlayDefaultOneShot(prefix + cueID, false, delaySec, is_stopplay);
        }
    }
}
