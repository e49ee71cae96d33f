namespace VIDA;

/// <summary>Asks whether to open the chosen archive, and says what that takes.</summary>
[Pin(1, "Decide", PinTypes.Input, 1)]
[Pin(2, "Cancel", PinTypes.Input, 2)]
[Pin(100, "Open it", PinTypes.Output, 100)]
[Pin(101, "Cancelled", PinTypes.Output, 101)]
[Pin(102, "Too few keys", PinTypes.Output, 102)]
public class QuestArchiveOpenPopup : Screen
{
    private const int Hour = 3600, Minute = 60;

    public Label? Message;

    private ArchiveParam? mArchive;

    /// <summary>In hours from one hour on, else in minutes; halves go to the even number.</summary>
    public static (int Number, bool InHours) DurationOf(int seconds) =>
        ((int)Math.Round(seconds / (double)(seconds >= Hour ? Hour : Minute), MidpointRounding.ToEven), seconds >= Hour);

    public override void Activated(int pinID)
    {
        if (pinID == 2) Fire(101);
        if (pinID != 1) return;
        var key = mArchive?.keys.FirstOrDefault();
        if (Hub.Player.CanOpenArchiveForFree || key?.IsHasItem() == true) Fire(100);
        else if (key is null) Fire(102);
        else UIUtility.SystemMessage(key.WhyTooFew(), _ => Fire(102));
    }

    protected override void Start()
    {
        mArchive = Hub.FindArchive(GlobalVars.SelectedArchiveID);
        if (mArchive is null || QuestArchiveListWindow.ChapterOf(mArchive) is null)
        {
            Fire(101);
            return;
        }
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
