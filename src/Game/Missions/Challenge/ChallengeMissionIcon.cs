/*
 * Drives the challenge icon at home from input pins, which lead to Refresh or ShowImages. Refresh
 * reads the unpaid root trophies, sets the badge, turns the whole object on or off and reports
 * which through an output pin. ShowImages leaves the object active and changes just colours and
 * the button, so the two ways of hiding don't undo each other.
 */
using System.Globalization;

namespace VIDA;

/// <summary>The way to the challenges at home, while any are left. Its badge counts what waits on the first page that has anything.</summary>
[Pin(PIN_IN_REFRESH, "更新", PinTypes.Input, 0)]
[Pin(PIN_IN_SHOW, "表示", PinTypes.Input, 1)]
[Pin(PIN_IN_HIDE, "非表示", PinTypes.Input, 2)]
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input, 3)]
[Pin(PIN_OUT_SHOWN, "進捗表示", PinTypes.Output, 10)]
[Pin(PIN_OUT_HIDDEN, "進捗非表示", PinTypes.Output, 20)]
public class ChallengeMissionIcon : Screen
{
    public const int PIN_IN_REFRESH = 0, PIN_IN_SHOW = 1, PIN_IN_HIDE = 2, PIN_IN_INIT = 3, PIN_OUT_SHOWN = 10, PIN_OUT_HIDDEN = 20;

    public GameObject? Badge;
    public Label? BadgeCount, badgeCountText;
    public Image? challengeIconIMG, badgeIMG;
    public Button? btn;

    public override void Activated(int pinID)
    {
        // A hide is ignored during the tutorial, while a show gets through.
        if (pinID == PIN_IN_REFRESH) Refresh();
        else if (pinID == PIN_IN_SHOW || (pinID == PIN_IN_HIDE && !GameManager.Instance.IsTutorial)) ShowImages(pinID == PIN_IN_SHOW);
    }

    public void Refresh()
    {
        var roots = Array.FindAll(ChallengeMission.GetRootTrophiesSortedByPriority() ?? [], ChallengeMission.IsUnpaid);
        // Counting is lazy and stops at the first root with something to claim: counts of 0, 3 and
        // 5 give 3, not 8, and no roots give 0.
        int count = roots.Select(UncollectedRewardCount).FirstOrDefault(static waiting => waiting > 0);
        GameUtility.SetGameObjectActive(Badge, count > 0);
        if (count > 0) GameUtility.SetText(BadgeCount, count);
        GameObject.SetActive(roots.Length > 0);
        Fire(roots.Length > 0 ? PIN_OUT_SHOWN : PIN_OUT_HIDDEN);
    }

    public void ShowImages(bool show)
    {
        foreach (var graphic in new Graphic?[] { challengeIconIMG, badgeIMG, badgeCountText }) graphic.OrNull()?.Color = show ? Color.White : Color.Clear;
        btn.OrNull()?.Enabled = show;
    }

    public static int UncollectedRewardCount(TrophyParam root) =>
        ChallengeMission.GetChildeTrophies(root).Count(static child => ChallengeMission.IsClaimable(child) && child.CheckRequiredTrophies(true, true));
}
