namespace VIDA;

/// <summary>The short way to the player's rooms: closes when he clicks beside it, and marks what is new.</summary>
[Pin(PIN_IN_INPUT_OFF, "InputOFF", PinTypes.Input, 100)]
[Pin(PIN_IN_INPUT_ON, "InputON", PinTypes.Input, 101)]
[Pin(PIN_OUT_CLOSE, "Close", PinTypes.Output, 1)]
[Pin(PIN_OUT_INPUT_OFF, "InputOFF_Output", PinTypes.Output, 110)]
[Pin(PIN_OUT_INPUT_ON, "InputON_Output", PinTypes.Output, 111)]
public class ShortcutMenu : Screen
{
    public const int PIN_IN_INPUT_OFF = 100, PIN_IN_INPUT_ON = 101, PIN_OUT_CLOSE = 1, PIN_OUT_INPUT_OFF = 110, PIN_OUT_INPUT_ON = 111;

    private const GameManager.BadgeTypes Growth = GameManager.BadgeTypes.Unit | GameManager.BadgeTypes.UnitUnlock;

    public GameObject? Badge_MenuOpen, Badge_MenuClose;
    public GameObject? Badge_Unit, Badge_Gift, Badge_DailyMission;
    public bool IsInput = true;

    public override void Activated(int pinID)
    {
        if (pinID is not (PIN_IN_INPUT_OFF or PIN_IN_INPUT_ON)) return;
        IsInput = pinID == PIN_IN_INPUT_ON;
        Fire(IsInput ? PIN_OUT_INPUT_ON : PIN_OUT_INPUT_OFF);
    }

    protected override void Start()
    {
        foreach (var badge in Badges()) GameUtility.SetGameObjectActive(badge, false);
        GameManager.GetInstanceIfInitialized()?.RequestUpdateBadges(Growth); // whoever comes here from a battle hasn't been at home
    }

    protected override void Update()
    {
        if (IsInput && DeviceInput.Down(0) && !((RectTransform)Transform).Contains(DeviceInput.Position) && !UlmyHighlightObject.Instance()) Fire(PIN_OUT_CLOSE);
        if (GameManager.GetInstanceIfInitialized() is not { } hub) return;
        if (!hub.CheckBusyBadges(Growth)) GameUtility.SetGameObjectActive(Badge_Unit, hub.CheckBadges(Growth));
        GameUtility.SetGameObjectActive(Badge_Gift, WaitingSign.Waits(Waiting.Letters));
        GameUtility.SetGameObjectActive(Badge_DailyMission, WaitingSign.Waits(Waiting.Missions));
        bool any = Array.Exists([Badge_Unit, Badge_Gift, Badge_DailyMission], static badge => badge.OrNull() is { Active: true });
        GameUtility.SetGameObjectActive(Badge_MenuOpen, any);
        GameUtility.SetGameObjectActive(Badge_MenuClose, any);
    }

    private GameObject?[] Badges() => [Badge_MenuOpen, Badge_MenuClose, Badge_Unit, Badge_Gift, Badge_DailyMission];
}
