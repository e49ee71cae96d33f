/*
 * Tells the player what opening the chosen archive takes and for how long it stays open, then
 * answers with a pin. Start finds the archive by GlobalVars.SelectedArchiveID and writes the
 * message; the decide pin checks whether opening is free or the key is at hand. No key is spent
 * here: PIN_OUT_OPEN only says that the player agreed and may go on.
 */
namespace VIDA;

/// <summary>Asks whether to open the chosen archive, and says what that takes.</summary>
[Pin(PIN_IN_DECIDE, "Decide", PinTypes.Input, 1)]
[Pin(PIN_IN_CANCEL, "Cancel", PinTypes.Input, 2)]
[Pin(PIN_OUT_OPEN, "Open it", PinTypes.Output, 100)]
[Pin(PIN_OUT_CANCELLED, "Cancelled", PinTypes.Output, 101)]
[Pin(PIN_OUT_TOO_FEW_KEYS, "Too few keys", PinTypes.Output, 102)]
public class QuestArchiveOpenPopup : Screen
{
    public const int PIN_IN_DECIDE = 1, PIN_IN_CANCEL = 2, PIN_OUT_OPEN = 100, PIN_OUT_CANCELLED = 101, PIN_OUT_TOO_FEW_KEYS = 102;
    private const int Hour = 3600, Minute = 60;

    public Label? Message;

    private ArchiveParam? mArchive;

    /// <summary>In hours from one hour on, else in minutes; halves go to the even number.</summary>
    public static (int Number, bool InHours) DurationOf(int seconds) =>
        ((int)Math.Round(seconds / (double)(seconds >= Hour ? Hour : Minute), MidpointRounding.ToEven), seconds >= Hour);

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_CANCEL) Fire(PIN_OUT_CANCELLED);
        if (pinID != PIN_IN_DECIDE) return;
        // Only the first kind of key counts, as in the message that Start writes.
        var key = mArchive?.keys.FirstOrDefault();
        // A free opening is enough even when the archive names no key.
        if (Hub.Player.CanOpenArchiveForFree || key?.IsHasItem() == true) Fire(PIN_OUT_OPEN);
        else if (key is null) Fire(PIN_OUT_TOO_FEW_KEYS);
        else UIUtility.SystemMessage(key.WhyTooFew(), _ => Fire(PIN_OUT_TOO_FEW_KEYS));
    }

    protected override void Start()
    {
        mArchive = Hub.FindArchive(GlobalVars.SelectedArchiveID);
        // An archive that is unknown or leads to no chapter cancels the popup before any message
        // is written.
        if (mArchive is null || QuestArchiveListWindow.ChapterOf(mArchive) is null)
        {
            Fire(PIN_OUT_CANCELLED);
            return;
        }
        // The unit is chosen before rounding: 3599 seconds become 60 minutes, not 1 hour, while
        // 9000 seconds are 2.5 hours and become 2.
        var (number, inHours) = DurationOf(mArchive.keytime);
        if (mArchive.keytime == 0) DebugUtility.LogError(mArchive.iname + "の開放時間情報がない");
        else if (Hub.Player.CanOpenArchiveForFree)
            Say(inHours ? "sys.QUEST_ARCHIVE_OPEN_FREE_POPUP_MESSAGE_H" : "sys.QUEST_ARCHIVE_OPEN_FREE_POPUP_MESSAGE_M", number);
        else if (mArchive.keys is [var key, ..] && Hub.MasterParam.GetItemParam(key.iname) is { } item)
            Say(inHours ? "sys.QUEST_ARCHIVE_OPEN_POPUP_MESSAGE_H" : "sys.QUEST_ARCHIVE_OPEN_POPUP_MESSAGE_M", item.name, key.num, number);
        else DebugUtility.LogError(mArchive.iname + "の消費するアイテム情報がない");
    }

    private void Say(string key, params object[] values) => GameUtility.SetText(Message, LocalizedText.Get(key, values));
}
