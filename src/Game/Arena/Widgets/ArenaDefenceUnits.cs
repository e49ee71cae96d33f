using System.Collections;

namespace VIDA;

/// <summary>
/// Copies the player's units for the editing of the defence, one a frame, so that no frame gets long. It lies on the party's screen, and the
/// copies go with it.
/// </summary>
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

    protected override void Awake() => Clear();

    protected override void Start() => StartTask(Load());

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
        mArenaDefUnits.Add(PartyWindow2.CopyWithJob(owned[mArenaDefUnits.Count], PlayerPartyTypes.ArenaDef));
        return true;
    }
}
