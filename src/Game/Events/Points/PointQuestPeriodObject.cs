namespace VIDA;

/// <summary>Shows an object only while point events run, or only while they don't.</summary>
public class PointQuestPeriodObject : Component
{
    public GameObject? mObject;

    /// <summary>Shown within the period, else outside.</summary>
    public bool isPeriod = true;

    /// <summary>The period lasts until the rewards go too, else until the last battle.</summary>
    public bool isAllTime = true;

    protected override void Awake() => GameUtility.SetGameObjectActive(mObject, (isAllTime ? DragonGodParam.IsOpenDragonGod() : DragonGodParam.IsChallengePeriod()) == isPeriod);
}
