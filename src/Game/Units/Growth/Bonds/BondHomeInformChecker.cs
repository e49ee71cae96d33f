namespace VIDA;

/// <summary>Tells at home of bonds that have opened since, and marks the door to their room.</summary>
public class BondHomeInformChecker : Component
{
    public GameObject Badge;

    protected override void OnEnable()
    {
        BondOpenCheck();
        Badge.SetActive(BondBadgeManager.IsBadgeTopEnable(is_new_group_check: true));
    }

    private static void BondOpenCheck()
    {
        foreach (var unit in GameManager.Instance.Player.Units ?? []) BondData.CheckNewOpenBondGroup(unit);
    }
}
