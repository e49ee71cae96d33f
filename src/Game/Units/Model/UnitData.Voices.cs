namespace VIDA;

// What the unit says.
public partial class UnitData
{
    private const int PlaybackRarity = 5; // in stars

    /// <summary>The voices of the unit in its skin.</summary>
    public string GetUnitSkinVoiceSheetName(int jobIndex = -1) =>
        AssetPath.UnitVoiceFileName(mUnitParam, GetSelectedSkinData(jobIndex), mUnitParam.GetJobVoice(GetJobData(IndexOf(jobIndex))?.JobID));

    public string GetUnitJobVoiceSheetName(int jobIndex = -1) =>
        AssetPath.UnitVoiceFileName(mUnitParam, null, mUnitParam.GetJobVoice(GetJobData(IndexOf(jobIndex))?.JobID));

    /// <summary>How the names of its lines begin, whatever it wears.</summary>
    public string GetUnitSkinVoiceCueName(int jobIndex = -1) => AssetPath.UnitVoiceFileName(mUnitParam);

    public bool CheckUnlockPlaybackVoice() => mRarity + 1 >= PlaybackRarity;

    /// <summary>The lines that the player can listen to. Clean it up when the screen closes.</summary>
    public UnitPlaybackVoiceData? GetUnitPlaybackVoiceData()
    {
        var name = GetUnitSkinVoiceSheetName();
        if (string.IsNullOrEmpty(name)) return Fail("UnitDataにボイス設定が存在しません");
        var sheet = "VO_" + name;
        var voice = new MySound.Voice(sheet, name, GetUnitSkinVoiceCueName() + "_");
        if (voice.FindAcb(sheet) is not { } file) return Fail("Acbファイルが存在しません", voice);
        CueInfo[] cues = [.. file.Cues];
        if (cues.Length == 0) return Fail("CueInfoが存在しません", voice);
        var data = new UnitPlaybackVoiceData();
        data.Init(this, voice, cues, name);
        return data;

        static UnitPlaybackVoiceData? Fail(string message, MySound.Voice? voice = null)
        {
            voice?.Cleanup();
            DebugUtility.LogError(message);
            return null;
        }
    }
}
