/*
 * Polls the badge state each frame and mirrors it in a mark and a number, leaving both as they are
 * while the hub is missing or busy with this badge type.
 */
using System.Globalization;

namespace VIDA;

/// <summary>A badge with a number, such as that of the mails that wait.</summary>
public class GiftIcon : Component
{
    public GameManager.BadgeTypes BadgeType = GameManager.BadgeTypes.GiftBox;
    public GameManager.BadgeCountTypes BadgeCount = GameManager.BadgeCountTypes.GiftBox;
    public GameObject? Badge_Gift;
    public Label? Badge_Count;

    /// <summary>
    /// Starts at -1, so that a first count of 0 still differs and gets written.
    /// </summary>
    private int shown = -1;

    protected override void Start() => GameUtility.SetGameObjectActive(Badge_Gift, false);

    protected override void Update()
    {
        if (GameManager.GetInstanceIfInitialized() is not { } hub || hub.CheckBusyBadges(BadgeType) || !Badge_Gift) return;
        Badge_Gift!.SetActive(hub.CheckBadges(BadgeType));
        int count = hub.CheckBadgesNumber(BadgeCount);
        if (count != shown) GameUtility.SetText(Badge_Count, (shown = count).ToString(CultureInfo.InvariantCulture));
    }
}
