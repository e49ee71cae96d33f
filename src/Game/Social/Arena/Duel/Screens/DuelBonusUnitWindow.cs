/*
 * Lists the units that earn extra points in the current duel season. Pin 1 makes the window stamp
 * one DuelBonusUnitContent for each bonus group, and each of those stamps an icon for each of its
 * units. Without a season the list stays empty.
 */
namespace VIDA;

/// <summary>Who earns more points in this season.</summary>
[Pin(1, "初期化", PinTypes.Input, 1)]
public class DuelBonusUnitWindow : Screen
{
    public DuelBonusUnitContent? mBonusUnitTemplate;

    public override void Activated(int pinID)
    {
        if (pinID != 1 || !mBonusUnitTemplate) return;
        // The template only serves for stamping and is not an entry itself.
        mBonusUnitTemplate!.GameObject.SetActive(false);
        foreach (var group in GameManager.Instance.GetCurrentDuelSeason()?.BonusUnits ?? [])
            mBonusUnitTemplate.GameObject.Stamp(group).Get<DuelBonusUnitContent>()!.Setup(group);
    }
}

public class DuelBonusUnitContent : Component
{
    public GameObject? mUnitIconTemplate;
    public Label? mRateText;

    public void Setup(DuelBonusUnit? group)
    {
        if (group is null || !mUnitIconTemplate) return;
        GameUtility.SetText(mRateText, LocalizedText.Get("sys.DUEL_BONUS_UNIT_FORMAT", group.Rate));
        var master = GameManager.Instance.MasterParam;
        // Names that the master data does not know are skipped, so GetUnitParam is asked only for
        // known ones.
        foreach (string iname in group.Units.Where(master.ContainsUnitID)) mUnitIconTemplate!.Stamp(master.GetUnitParam(iname));
    }
}
