namespace VIDA;

/// <summary>How often the skill of a row can still be used, how fast it is cast, and how many jewels are missing for it.</summary>
public class UnitAbilitySkillListItem : Component
{
    public GameObject? MaxObject;
    public GameObject? RemainObject;
    public GameObject? LimitObject;
    public GameObject? NoLimitObject;
    public GameObject? CastSpeedObject;
    public GameObject? SpeedObject;
    public Label? Missing;

    public void SetSkillCount(int remaining, int limit, bool noLimit)
    {
        GameUtility.SetGameObjectActive(NoLimitObject, noLimit);
        GameUtility.SetGameObjectActive(LimitObject, !noLimit);
        if (noLimit) return;
        GameUtility.SetText(MaxObject, limit);
        GameUtility.SetText(RemainObject, remaining);
    }

    public void TellMissing(int jewels)
    {
        GameUtility.SetGameObjectActive(Missing, jewels > 0);
        GameUtility.SetText(Missing, LocalizedText.Get("quest.JEWELS_SHORT", jewels));
    }

    public void SetCastSpeed(int speed)
    {
        if (speed >= 1) GameUtility.SetText(SpeedObject, speed);
        GameUtility.SetGameObjectActive(CastSpeedObject, speed >= 1);
    }
}
