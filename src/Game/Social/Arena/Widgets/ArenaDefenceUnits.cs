using System.Collections;

namespace VIDA;

/// <summary>Copies the player's units for the editing of the defence, one a frame, so that no frame gets long.</summary>
public class ArenaDefenceUnits : Component
{
    private static bool mIsLoadEnd;

    public static List<UnitData> mArenaDefUnits { get; private set; } = [];

    /// <summary>Makes the copies that are still missing at once.</summary>
    public static void CompleteLoading()
    {
        while (CopyNext())
        {
        }
    }

    public static void LoadArenaDefUnits() => CompleteLoading();

    protected override void Start()
    {
        Clear();
        StartTask(Load());
    }

    protected override void OnDestroy() => Clear();

    private static void Clear() => (mArenaDefUnits, mIsLoadEnd) = ([], false);

    private static IEnumerator Load()
    {
        while (CopyNext()) yield return null;
    }

    private static bool CopyNext()
    {
        var owned = GameManager.Instance.Player.Units ?? [];
        if (mIsLoadEnd |= mArenaDefUnits.Count >= owned.Count) return false;
        var copy = new UnitData();
        copy.Setup(owned[mArenaDefUnits.Count]);
        copy.TempFlags |= UnitData.TemporaryFlags.TemporaryUnitData | UnitData.TemporaryFlags.AllowJobChange;
        copy.SetJob(PlayerPartyTypes.ArenaDef);
        mArenaDefUnits.Add(copy);
        return true;
    }
}
