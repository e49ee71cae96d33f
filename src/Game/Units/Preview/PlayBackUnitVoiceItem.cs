/*
 * Shows one voice line in a row and keeps its locked state and playing badge. SetUp must come
 * first; until then the cue name and texts are empty. The list that owns the row decides what a
 * tap does.
 */
namespace VIDA;

/// <summary>One line of a unit in the list of all that it can say.</summary>
public class PlayBackUnitVoiceItem : Component
{
    public Label? VoiceName;
    public Toggle? PlayingBadge;
    public GameObject? LockIcon;

    private UnitData.UnitVoiceCueInfo? mUnitVoiceCueInfo;

    public string CueName => mUnitVoiceCueInfo?.cueInfo.Name ?? "";
    public bool IsLocked { get; private set; }

    public void SetUp(UnitData.UnitVoiceCueInfo line)
    {
        mUnitVoiceCueInfo = line;
        Refresh();
        // The lock state is copied here, so later changes go through Lock and Unlock, not through
        // the cue info.
        SetLocked(line.is_locked);
    }

    public void Refresh() => GameUtility.SetText(VoiceName, mUnitVoiceCueInfo?.voice_name ?? "");

    public void SetPlayingBadge(bool value)
    {
        if (PlayingBadge) PlayingBadge!.IsOn = value;
        else DebugUtility.LogError("PlayingBadgeが指定されていません");
    }

    public string GetUnlockConditionsText() => mUnitVoiceCueInfo?.unlock_conditions_text ?? "";

    public void Lock() => SetLocked(true);

    public void Unlock() => SetLocked(false);

    /// <summary>
    /// The one place that changes the lock, so flag, button and icon agree.
    /// </summary>
    private void SetLocked(bool locked)
    {
        IsLocked = locked;
        GameUtility.SetButtonIntaractable(this.Get<Button>(), !locked);
        GameUtility.SetGameObjectActive(LockIcon, locked);
    }
}
