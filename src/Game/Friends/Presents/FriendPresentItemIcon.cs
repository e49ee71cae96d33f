/*
 * Draws a friend present, and a badge that tells of waiting ones. Bind or Clear only choose what
 * the icon stands for; Refresh must follow to bring it to the screen. The icon has three looks: an
 * item, gold, or an empty place when no present is held. The badge works apart from it and asks
 * the game's state each frame.
 */
namespace VIDA;

/// <summary>One present with its name, its amount and how many the player has; or the empty place of a wish.</summary>
public class FriendPresentItemIcon : Component
{
    public GameObject? m_TimeLimitObject, m_TimeLimitValueObject;
    public GameObject? m_NameObject, m_FrameObject, m_IconObject, m_AmountObject;
    public GameObject? m_CoinIconObject, m_ZenyObject;
    public GameObject? m_SettingTextObject;
    public GameObject? m_NumObject, m_NumValueObject;

    /// <summary>
    /// Null means the empty place. A present without an item is gold.
    /// </summary>
    private FriendPresentItemParam? m_Present;

    private static long Now => TimeManager.FromDateTime(TimeManager.ServerTime);

    /// <param name="applyPeriod">A present that is no longer offered shows as the one that everybody gets.</param>
    public void Bind(FriendPresentItemParam? present, bool applyPeriod)
    {
        present ??= FriendPresentItemParam.DefaultParam;
        // Without a default to fall back on, the icon keeps the present it had.
        if (present is null) DebugUtility.LogError("フレンドプレゼントのデフォルトパラメータが存在しません!");
        else m_Present = applyPeriod && !present.IsValid(Now) ? FriendPresentItemParam.DefaultParam : present;
    }

    public void Clear() => m_Present = null;

    public void Refresh()
    {
        // Null both for gold and for the empty place, so the lines below test m_Present wherever
        // the two must differ.
        var item = m_Present?.item;
        GameUtility.SetGameObjectActive(m_SettingTextObject, m_Present is null);
        GameUtility.SetGameObjectActive(m_NameObject, m_Present is not null);
        GameUtility.SetGameObjectActive(m_TimeLimitObject, m_Present is { HasTimeLimit: true });
        GameUtility.SetGameObjectActive(m_CoinIconObject, m_Present is { IsZeny: true });
        GameUtility.SetGameObjectActive(m_IconObject, item is not null);
        GameUtility.SetGameObjectActive(m_NumObject, item is not null);
        if (m_FrameObject.OrNull()?.Get<Image>() is { } frame)
        {
            // Gold and the empty place share the plain frame of type Other and rarity 0; the grey
            // colour below sets the empty one apart.
            frame.Sprite = GameSettings.Instance.GetItemFrame(item?.type ?? EItemType.Other, item?.rare ?? 0);
            frame.Color = m_Present is null ? new Color(0.5f, 0.5f, 0.5f) : Color.White;
        }
        // The switches above have already hidden the parts that an empty place lacks, so their old
        // texts can stay.
        if (m_Present is null) return;
        SetRestTime(m_TimeLimitValueObject, m_Present.end_at);
        GameUtility.SetText(m_NameObject, m_Present.name);
        if (item is null)
        {
            GameUtility.SetText(m_ZenyObject, m_Present.zeny);
            return;
        }
        m_IconObject.OrNull()?.RequireComponent<IconLoader>().ResourcePath = AssetPath.ItemIcon(item);
        GameUtility.SetText(m_AmountObject, m_Present.num);
        GameUtility.SetText(m_NumValueObject, GameManager.Instance.Player.GetItemAmount(item.iname));
    }

    private static void SetRestTime(GameObject? label, long end)
    {
        var rest = TimeSpan.FromSeconds(end - Now);
        // With less than a second left, or an end of 0, the label keeps its text. An end 90
        // seconds ahead passes a span of a minute and a half.
        if (rest.TotalSeconds >= 1) GameUtility.SetText(label, QuestTimeLimit.TextOf(rest));
    }
}

/// <summary>Shows while presents wait, or something of its own kinds.</summary>
public class FriendPresentBadge : Component
{
    public GameObject? BadgeObject;
    public GameManager.BadgeTypes BadgeType;

    protected override void Start() => GameUtility.SetGameObjectActive(BadgeObject, false);

    protected override void Update()
    {
        // Before the game manager exists the badge stays as Start left it, hidden.
        if (GameManager.GetInstanceIfInitialized() is { } hub) GameUtility.SetGameObjectActive(BadgeObject, hub.CheckBadges(BadgeType) || hub.Player.ValidFriendPresent);
    }
}
