namespace VIDA;

/// <summary>The short way to the player's rooms: closes when he clicks beside it, and marks what is new.</summary>
[Pin(100, "InputOFF", PinTypes.Input, 100)]
[Pin(101, "InputON", PinTypes.Input, 101)]
[Pin(1, "Close", PinTypes.Output, 1)]
[Pin(110, "InputOFF_Output", PinTypes.Output, 110)]
[Pin(111, "InputON_Output", PinTypes.Output, 111)]
public class ShortcutMenu : Screen
{
    public GameObject? Badge_MenuOpen, Badge_MenuClose;
    public GameObject? Badge_Unit, Badge_Gift, Badge_DailyMission;
    public bool IsInput = true;

    public override void Activated(int pinID)
    {
        if (pinID is not (100 or 101)) return;
        IsInput = pinID == 101;
        Fire(pinID + 10);
    }

    protected override void Start()
    {
        foreach (var badge in Badges()) GameUtility.SetGameObjectActive(badge, false);
    }

    protected override void Update()
    {
        if (IsInput && DeviceInput.Down(0) && !((RectTransform)Transform).Contains(DeviceInput.Position) && !UlmyHighlightObject.Instance()) Fire(1);
        if (GameManager.GetInstanceIfInitialized() is not { } hub) return;
        Mark(hub, Badge_Unit, GameManager.BadgeTypes.Unit | GameManager.BadgeTypes.UnitUnlock);
        Mark(hub, Badge_Gift, GameManager.BadgeTypes.GiftBox);
        GameUtility.SetGameObjectActive(Badge_DailyMission, hub.CheckBadges(GameManager.BadgeTypes.DailyMission) || hub.Player.IsCanGetRewardTrophyStarMission());
        bool any = Array.Exists([Badge_Unit, Badge_Gift, Badge_DailyMission], static badge => badge.OrNull() is { Active: true });
        GameUtility.SetGameObjectActive(Badge_MenuOpen, any);
        GameUtility.SetGameObjectActive(Badge_MenuClose, any);
    }

    private static void Mark(GameManager hub, GameObject? badge, GameManager.BadgeTypes types)
    {
        if (!hub.CheckBusyBadges(types)) GameUtility.SetGameObjectActive(badge, hub.CheckBadges(types));
    }

    private GameObject?[] Badges() => [Badge_MenuOpen, Badge_MenuClose, Badge_Unit, Badge_Gift, Badge_DailyMission];
}
