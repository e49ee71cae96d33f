/*
 * Lists the current season's bonus groups, one row for each rate with the icons of its units. The
 * window repeats its row template over the groups, and each row repeats its icon template over the
 * units.
 */
namespace VIDA;

/// <summary>Who earns more points in this season.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input, 1)]
public class DuelBonusUnitWindow : Screen
{
    public const int PIN_IN_INIT = 1;

    public DuelBonusUnitContent? mBonusUnitTemplate;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_INIT) mBonusUnitTemplate.Repeat(Hub.GetCurrentDuelSeason()?.BonusUnits, static (row, group) => row.Setup(group));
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
        // Units that the master data doesn't know are left out before they are looked up, so a
        // stale name costs one icon and not the whole row.
        mUnitIconTemplate.Repeat(group.Units.Where(master.ContainsUnitID).Select(iname => master.GetUnitParam(iname)));
    }
}
