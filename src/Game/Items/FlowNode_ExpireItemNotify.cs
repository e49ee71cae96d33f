/*
 * Opens an ExpireItemWindow for things that end soon or are gone, and goes on to the Close pin
 * when the player is through with it. The Open pin starts Warn or TellOfGone, depending on
 * mNotifyType. Warn looks through the player's items day by day. TellOfGone shows the record that
 * Deserialize has put into the PlayerPrefs, and then clears it.
 */
using System.Collections;

namespace VIDA;

/// <summary>Tells of things that keep only for a time: before they go by, once a sign-in, and after a sign-in has taken them away.</summary>
[NodeType("UI/ExpireItemNotify")]
[Pin(PIN_INPUT_OPEN, "Open", PinTypes.Input), Pin(PIN_OUTPUT_CLOSE, "Close", PinTypes.Output)]
public class FlowNode_ExpireItemNotify : FlowNode
{
    public const int PIN_INPUT_OPEN = 101, PIN_OUTPUT_CLOSE = 1000;

    /// <summary>
    /// Static, so it outlasts the node and is shared by all of them. After one round of warnings
    /// the next ones are skipped until ResetParam is called.
    /// </summary>
    private static bool IsWarningNotified;

    /// <summary>How many days the warning looks ahead, today included.</summary>
    public int ExpireItemWarningDay = 4;
    public string mNotifyPrefabPath = ExpireItemWindow.PATH;
    public eNotifyType mNotifyType;

    /// <summary>Keeps what a sign-in has taken away until the player is told.</summary>
    public static void Deserialize(Json_ExpireItem[]? json)
    {
        if (json is not { Length: > 0 }) return;
        var gone = json.Select(static item => new ExpireItemParam { iname = item.iname, num = item.num });
        // What is new goes behind what the player hasn't been told yet, so two sign-ins in a row
        // lose nothing. Numbers aren't added up: the same item can stand in the list twice.
        var list = new ExpireItemParamList { items = [.. GetExpireItem()?.items ?? [], .. gone] };
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.PREFS_KEY_EXPIRE_ITEM, RecordJson.Write(list), true);
    }

    public static void ResetParam() => IsWarningNotified = false;

    /// <summary>
    /// Null also when the record has no items, so callers need no check for an empty list.
    /// </summary>
    public static ExpireItemParamList? GetExpireItem() =>
        PlayerPrefsUtility.GetRecord<ExpireItemParamList>(PlayerPrefsUtility.PREFS_KEY_EXPIRE_ITEM) is { items.Length: > 0 } list ? list : null;

    public static void ClearPrefs()
    {
        if (PlayerPrefsUtility.HasKey(PlayerPrefsUtility.PREFS_KEY_EXPIRE_ITEM)) PlayerPrefsUtility.SetString(PlayerPrefsUtility.PREFS_KEY_EXPIRE_ITEM, "");
    }

    /// <summary>What the player has that can be used for so many more days; with 0, only today.</summary>
    public static List<ItemData> EndingIn(int days)
    {
        // Only this one day counts, by the server's clock: on the 10th, 2 finds what ends on the
        // 12th, but not what ends on the 11th.
        var last = TimeManager.ServerTime.Date.AddDays(days);
        return GameManager.Instance.Player.Items.FindAll(item => item is { Num: > 0, Param: { IsLimited: true, IsExpire: false } param } && param.end_at.Date == last);
    }

    public override void OnActivate(int pinID)
    {
        // With None nothing starts, and the Close pin doesn't fire either.
        if (pinID == PIN_INPUT_OPEN && mNotifyType != eNotifyType.None) StartTask(mNotifyType == eNotifyType.Warning ? Warn() : TellOfGone());
    }

    private IEnumerator Warn()
    {
        // Counts down to today: with 4 it looks at 3, 2, 1 and 0 days. After an earlier round it
        // starts at -1, so the loop is skipped and only Close fires.
        for (int days = IsWarningNotified ? -1 : ExpireItemWarningDay - 1; days >= 0; days--)
        {
            // Set before the search, so a round that finds nothing counts as well.
            IsWarningNotified = true;
            if (EndingIn(days) is not { Count: > 0 } items || Popup.Open<ExpireItemWindow>(mNotifyPrefabPath, this) is not { } window) continue;
            window.Setup_ExpireWarning(items, days);
            yield return window.Gone();
        }
        ActivateOutputLinks(PIN_OUTPUT_CLOSE);
    }

    private IEnumerator TellOfGone()
    {
        if (GetExpireItem() is { } gone && Popup.Open<ExpireItemWindow>(mNotifyPrefabPath, this) is { } window)
        {
            window.Setup_ExpiredNotify(gone);
            yield return window.Gone();
            // Cleared only when the window has gone. If it couldn't be opened, or the game ends
            // while it is open, the record stays for the next time.
            ClearPrefs();
        }
        ActivateOutputLinks(PIN_OUTPUT_CLOSE);
    }

    public enum eNotifyType
    {
        None = 0,
        Warning = 1,
        Expired = 2,
    }
}

public class ExpireItemParam
{
    public string iname;
    public int num;
}

public class ExpireItemParamList
{
    public ExpireItemParam[] items = [];
}
