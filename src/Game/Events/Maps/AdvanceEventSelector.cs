namespace VIDA;

/// <summary>Events that come and go: how long each is open, and which wants a key. Some are in a chapter of several, which opens first.</summary>
[Pin(PIN_IN_BUTTON_BACK, "Back", PinTypes.Input, 2)]
[Pin(PIN_OUT_BACK_TO_HOME, "Left", PinTypes.Output, 102)]
[Pin(PIN_OUTPUT_ONCLICK_LOCKED_KEY, "The chosen event wants a key", PinTypes.Output, 103)]
[Pin(PIN_OUTPUT_TO_EVENTLIST, "The chosen event is among the event quests", PinTypes.Output, 105)]
public class AdvanceEventSelector() : MapEventSelector(AdvanceEventManager.Instance)
{
    public const int PIN_IN_BUTTON_BACK = 2, PIN_OUT_BACK_TO_HOME = 102, PIN_OUTPUT_ONCLICK_LOCKED_KEY = 103, PIN_OUTPUT_TO_EVENTLIST = 105;

    private static ChapterParam? Level
    {
        get => AdvanceEventManager.Instance.CurrentChapterParam;
        set => AdvanceEventManager.Instance.CurrentChapterParam = value;
    }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_BUTTON_BACK)
        {
            if (Level is not { } level)
            {
                Fire(PIN_OUT_BACK_TO_HOME);
                return;
            }
            Level = level.parent;
        }
        Window!.SetActive(true);
        CreateAdvanceEventList();
    }

    private void CreateAdvanceEventList()
    {
        SelBaseItem.Choices((Hub.AdvanceEventParamList ?? []).Where(static one => one.ChapterParam is { } chapter && chapter.IsQuestCondition() && chapter.IsDateUnlock(Now))
            .Select(AtLevel).OfType<ChapterParam>().Distinct(), OnSelectItem);
        foreach (var banner in SelBaseItem.Copies()) banner.Get<QuestTimeLimit>()?.mOnTimeLimit = CreateAdvanceEventList;
    }

    /// <summary>The event's chapter, or that above it which stands among those shown now. Those with a list elsewhere always stand in front.</summary>
    private static ChapterParam? AtLevel(AdvanceEventParam one)
    {
        var at = one.ChapterParam;
        if (one.TransType == AdvanceEventParam.eTransType.EventList) return Level is null ? at : null;
        while (at is not null && at.parent != Level) at = at.parent;
        return at;
    }

    private void OnSelectItem(ChapterParam chapter)
    {
        if (chapter.children.Count > 0)
        {
            Level = chapter;
            CreateAdvanceEventList();
        }
        else if (!chapter.IsDateUnlock(Now))
        {
            UIUtility.SystemMessage(LocalizedText.Get("sys.QUEST_PERIOD_END"), _ => CreateAdvanceEventList());
        }
        else if (chapter.IsKeyQuest() && !chapter.IsKeyUnlock(Now))
        {
            GlobalVars.SelectedChapter.Set(chapter.iname);
            Fire(PIN_OUTPUT_ONCLICK_LOCKED_KEY);
        }
        else if (Hub.AdvanceEventParamList?.Find(one => one.AreaId == chapter.iname) is { TransType: AdvanceEventParam.eTransType.EventList })
        {
            QuestParam.GotoEventListQuest(chapter);
            Fire(PIN_OUTPUT_TO_EVENTLIST);
        }
        else
        {
            Enter(chapter);
        }
    }
}
