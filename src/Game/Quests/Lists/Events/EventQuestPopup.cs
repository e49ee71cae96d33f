/*
 * Prompts for the key of the selected chapter and reports the answer through a pin. Start reads
 * the chapter from GlobalVars and writes the message; Activated then checks keys and dates before
 * it lets PIN_OUT_UNLOCKS fire. The unlocking itself is left to whatever follows that pin. A small
 * shortcut component beside it lights an effect from the same key state.
 */
namespace VIDA;

/// <summary>Asks whether to turn the key of the chosen chapter.</summary>
[NodeType("System/EventQuestPopup")]
[Pin(PIN_IN_UNLOCK, "Unlock", PinTypes.Input, 1)]
[Pin(PIN_IN_CANCEL, "Cancel", PinTypes.Input, 2)]
[Pin(PIN_OUT_UNLOCKS, "Unlocks", PinTypes.Output, 100)]
[Pin(PIN_OUT_BACK, "Back", PinTypes.Output, 101)]
public class EventQuestPopup : Screen
{
    public const int PIN_IN_UNLOCK = 1, PIN_IN_CANCEL = 2, PIN_OUT_UNLOCKS = 100, PIN_OUT_BACK = 101;

    public GameObject? ItemTemplate;
    public Label? Message;

    public ChapterParam? Chapter { get; private set; }

    public static string MessageFor(ChapterParam chapter, bool again, long now)
    {
        // Just the first key is used. Without keys, or for a chapter that needs none, the message
        // is empty.
        if (chapter.keys is not [var key, ..] || !chapter.IsKeyQuest()) return "";
        string name = Hub.MasterParam.GetItemParam(key.iname)?.name ?? "";
        if (chapter.GetKeyQuestType() == KeyQuestTypes.Count)
            return LocalizedText.Get(again ? "sys.KEYQUEST_TIMEOVER_COUNT" : "sys.KEYQUEST_UNLCOK_COUNT", name, key.num);
        // The time offered is cut short by the chapter's end, where 0 means no end. With keytime
        // 7200 and 5400 seconds left, the span is 1.5 hours and the text says 1 with the unit H. A
        // past end gives 0 minutes.
        var span = TimeSpan.FromSeconds(Math.Max(0, chapter.end == 0 ? chapter.keytime : Math.Min(chapter.keytime, chapter.end - now)));
        var (unit, number) = span.TotalDays >= 1 ? ("D", span.Days) : span.TotalHours >= 1 ? ("H", span.Hours) : ("M", span.Minutes);
        return LocalizedText.Get((again ? "sys.KEYQUEST_TIMEOVER_" : "sys.KEYQUEST_UNLCOK_TIMER_") + unit, name, key.num, number);
    }

    public override void Activated(int pinID)
    {
        // A missing key is reported before an expired date. A chapter without keys skips both
        // checks.
        if (pinID == PIN_IN_CANCEL) Leave(PIN_OUT_BACK);
        else if (pinID != PIN_IN_UNLOCK) return;
        else if (Chapter is { keys: [var key, ..] } && !key.IsHasItem()) Refuse(key.WhyTooFew());
        else if (Chapter is { keys.Count: > 0 } && !Chapter.IsDateUnlock(Network.GetServerTime())) Refuse(LocalizedText.Get("sys.QUEST_OUT_OF_DATE"));
        else Leave(PIN_OUT_UNLOCKS);
    }

    protected override void Start()
    {
        if ((Chapter = Hub.FindArea(GlobalVars.SelectedChapter)) is not { } chapter)
        {
            Leave(PIN_OUT_BACK);
            return;
        }
        GameUtility.SetText(Message, MessageFor(chapter, GlobalVars.KeyQuestTimeOver, Network.GetServerTime()));
        ItemTemplate.Repeat(chapter.keys.Select(static key => new GiftRecieveItemData(key.iname, GiftTypes.Item, 0, Hub.Player.GetItemAmount(key.iname))));
    }

    /// <summary>
    /// Leaves from the message's callback, so the pin waits for the player's answer.
    /// </summary>
    private void Refuse(string why) => UIUtility.SystemMessage(LocalizedText.Get("sys.KEYQUEST_UNLOCK"), why, _ => Leave(PIN_OUT_BACK));

    private void Leave(int pin)
    {
        // Every way out clears the flag, so the "time over" wording does not carry into the next
        // prompt.
        GlobalVars.KeyQuestTimeOver = false;
        Fire(pin);
    }
}

/// <summary>Shines while some chapter that needs a key is open.</summary>
public class EventQuestShortcut : Component, IGameParameter
{
    public GameObject? KeyQuestOpenEffect;

    public void UpdateValue() =>
        GameUtility.SetGameObjectActive(KeyQuestOpenEffect, GameManager.Instance.mAreas.Exists(static chapter => chapter.IsKeyUnlock(Network.GetServerTime())));

    protected override void Start() => UpdateValue();
}
