using static VIDA.TrophyConditionTypes;

namespace VIDA;

public class TrophyQuests
{
    public string[] histories;
}

public class ReqTrophyAchievedQuest(string mission) : WebAPI("trophy/history", ("iname", mission));

/// <summary>Names the quests that already count for the bound mission, if it asks for extra quests won with one element.</summary>
[NodeType("Trophy/ReqAchievedQuest", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_NO_TROPHY, "NoTrophy", PinTypes.Output, 2)]
public class FlowNode_ReqTrophyAchievedQuest : RequestNode<TrophyQuests>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_NO_TROPHY = 2;

    public Label? Quests;
    public Toggle? toggle;

    protected override WebAPI? Ask()
    {
        if (DataSource.FindDataOfClass<TrophyParam>(GameObject, null) is { } mission && TrophyConditionTypesEx.IsExtraClear(mission.Objectives[0].type))
            return new ReqTrophyAchievedQuest(mission.iname);
        toggle.OrNull()?.IsOn = true;
        ActivateOutputLinks(PIN_OUT_NO_TROPHY);
        return null;
    }

    protected override void Take(TrophyQuests body)
    {
        if (!Quests) return;
        string[] names = [.. (body.histories ?? []).Select(Hub.FindQuest).OfType<QuestParam>().Select(static quest => quest.name + "\n")];
        Quests!.Text = body.histories is { Length: > 0 } ? Quests.Text + string.Concat(names) : LocalizedText.Get("sys.TROPHY_NOT_ACHIEVEDQUEST");
    }
}

/// <summary>The elements that have won an extra quest by themselves.</summary>
[Pin(PIN_INPUT_REFRESH_START, "Refresh", PinTypes.Input, 0)]
[Pin(PIN_OUTPUT_REFRESH_END, "Refreshed", PinTypes.Output, 1)]
public class ExtraQuestTrophyProgressPanel : Screen
{
    public const int PIN_INPUT_REFRESH_START = 10, PIN_OUTPUT_REFRESH_END = 100;

    /// <summary>Otherwise quests that can be skipped for a ticket show nothing.</summary>
    public bool mIsIgnoreCndsSkipTicket;

    /// <summary>By element, for one that has won and for one that hasn't.</summary>
    public Image?[] mElementIcons_On = [], mElementIcons_Off = [];

    public override void Activated(int pinID)
    {
        if (pinID != PIN_INPUT_REFRESH_START) return;
        Refresh(GlobalVars.SelectedQuestID, mIsIgnoreCndsSkipTicket);
        Fire(PIN_OUTPUT_REFRESH_END);
    }

    public void Refresh(string? quest, bool ignoreTicket)
    {
        bool shows = Hub.FindQuest(quest) is { IsExtra: true } extra && (ignoreTicket || string.IsNullOrEmpty(extra.ticket));
        if (!shows)
        {
            Hide();
            return;
        }
        foreach (var element in Enum.GetValues<EElement>()) SetEnableElementIcon(element, false);
        foreach (var kind in Hub.ExQuestClearElementProgress.Find(progress => progress.Iname == quest)?.Types ?? [])
            if (TrophyConditionTypesEx.IsExtraClear(kind)) SetEnableElementIcon(ElementOf(kind), true);
        Show();
    }

    public void Show() => GameObject.SetActive(true);

    public void Hide() => GameObject.SetActive(false);

    public void SetEnableElementIcon(EElement element, bool on)
    {
        GameUtility.SetGameObjectActive(mElementIcons_On.ElementAtOrDefault((int)element), on);
        GameUtility.SetGameObjectActive(mElementIcons_Off.ElementAtOrDefault((int)element), !on);
    }

    // Both rows of kinds stand in the order of the elements.
    private static EElement ElementOf(TrophyConditionTypes kind) => (EElement)((int)EElement.Fire + (kind - exclear_fire) % (exclear_fire_nocon - exclear_fire));
}
