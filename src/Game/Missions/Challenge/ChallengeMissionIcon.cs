using System.Globalization;

namespace VIDA;

/// <summary>The way to the challenges at home, while any are left. Its badge counts what waits on the first page that has anything.</summary>
[Pin(0, "更新", PinTypes.Input, 0)]
[Pin(1, "表示", PinTypes.Input, 1)]
[Pin(2, "非表示", PinTypes.Input, 2)]
[Pin(3, "初期化", PinTypes.Input, 3)]
[Pin(10, "進捗表示", PinTypes.Output, 10)]
[Pin(20, "進捗非表示", PinTypes.Output, 20)]
public class ChallengeMissionIcon : Screen
{
    public GameObject? Badge;
    public Label? BadgeCount, badgeCountText;
    public Image? challengeIconIMG, badgeIMG;
    public Button? btn;

    public override void Activated(int pinID)
    {
        if (pinID == 0) Refresh();
        else if (pinID == 1 || (pinID == 2 && !GameManager.Instance.IsTutorial)) ShowImages(pinID == 1);
    }

    public void Refresh()
    {
        var roots = Array.FindAll(ChallengeMission.GetRootTrophiesSortedByPriority() ?? [], ChallengeMission.IsUnpaid);
        int count = roots.Select(UncollectedRewardCount).FirstOrDefault(static waiting => waiting > 0);
        GameUtility.SetGameObjectActive(Badge, count > 0);
        if (count > 0) GameUtility.SetText(BadgeCount, count.ToString(CultureInfo.InvariantCulture));
        GameObject.SetActive(roots.Length > 0);
        Fire(roots.Length > 0 ? 10 : 20);
    }

    public void ShowImages(bool show)
    {
        foreach (var graphic in new Graphic?[] { challengeIconIMG, badgeIMG, badgeCountText }) graphic.OrNull()?.Color = show ? Color.White : Color.Clear;
        btn.OrNull()?.Enabled = show;
    }

    public static int UncollectedRewardCount(TrophyParam root) =>
        ChallengeMission.GetChildeTrophies(root).Count(static child => ChallengeMission.IsClaimable(child) && child.CheckRequiredTrophies(true, true));
}
