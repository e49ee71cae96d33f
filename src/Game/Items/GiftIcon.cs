using System.Globalization;

namespace VIDA;

/// <summary>A badge with a number, such as that of the mails that wait. Something that isn't counted has an exclamation mark.</summary>
public class GiftIcon : Component
{
    public GameManager.BadgeTypes BadgeType = GameManager.BadgeTypes.GiftBox;
    public GameManager.BadgeCountTypes BadgeCount = GameManager.BadgeCountTypes.GiftBox;
    public GameObject? Badge_Gift;
    public Label? Badge_Count;

    private const int Most = 99;

    private int shown = -1;

    protected override void Start() => GameUtility.SetGameObjectActive(Badge_Gift, false);

    protected override void Update()
    {
        if (GameManager.GetInstanceIfInitialized() is not { } hub || hub.CheckBusyBadges(BadgeType) || !Badge_Gift) return;
        Badge_Gift!.SetActive(hub.CheckBadges(BadgeType));
        int count = Math.Min(hub.CheckBadgesNumber(BadgeCount), Most);
        if (count != shown) GameUtility.SetText(Badge_Count, (shown = count) == 0 ? "!" : count.ToString(CultureInfo.InvariantCulture));
    }
}
