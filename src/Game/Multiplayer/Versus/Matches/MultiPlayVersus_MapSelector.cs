namespace VIDA;

/// <summary>A ground on which friends can meet.</summary>
public class VersusMapParam
{
    public QuestParam? quest;

    /// <summary>The room is for it.</summary>
    public bool selected;
}

public class MultiPlayVersus_ItemMap : Component
{
    public Label? Name, Desc;

    public void UpdateParam(QuestParam quest)
    {
        GameUtility.SetText(Name, quest.name);
        GameUtility.SetText(Desc, quest.expr);
    }
}

/// <summary>The grounds on which friends can meet. One that is tapped shows closer, and can be chosen there. Choosing it leaves it as the quest.</summary>
[Pin(PIN_OUT_SELECTED, "Selected", PinTypes.Output)]
public class MultiPlayVersus_MapSelector : RoomRows
{
    public const int PIN_OUT_SELECTED = 101;

    /// <summary>What the graph hears when the closer view is to come or go.</summary>
    public const string OpenEvent = "OPEN_SELECTWINDOW", CloseEvent = "CLOSE_SELECT_WINDOW";

    public GameObject? SelectWindow;
    public VIDA_Button? ConfirmButton;

    private VersusMapParam[] m_Param = [];

    protected override void Start()
    {
        ConfirmButton.OrNull()?.AddListener(_ => OnConfirm());
        RefleshData();
    }

    private void RefleshData()
    {
        m_Param = [.. Hub.GetQuestTypeList(QuestTypes.VersusFree).Select(static quest => new VersusMapParam { quest = quest })];
        foreach (var ground in m_Param) Add(ground, OnItemSelect).Get<MultiPlayVersus_ItemMap>()!.UpdateParam(ground.quest!);
        UpdateSelect();
        if (Rows.FirstOrDefault(static row => Bound<VersusMapParam>(row) is { selected: true }) is { } present) OnItemSelect(present);
    }

    private void OnItemSelect(GameObject row)
    {
        if (!SelectWindow || Bound<VersusMapParam>(row)?.quest is not { } quest) return;
        DataSource.Bind(SelectWindow!, quest);
        GameParameter.UpdateAll(SelectWindow!);
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, OpenEvent);
    }

    private void OnConfirm()
    {
        var quest = Bound<QuestParam>(SelectWindow);
        if (quest is not null)
        {
            (GlobalVars.SelectedQuestID, GlobalVars.EditMultiPlayRoomComment) = (quest.iname, GlobalVars.SelectedMultiPlayRoomComment);
            UpdateSelect();
        }
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, CloseEvent);
        if (quest is not null) Fire(PIN_OUT_SELECTED);
    }

    private void UpdateSelect()
    {
        foreach (var (row, ground) in Rows.Zip(m_Param))
        {
            ground.selected = ground.quest!.iname == GlobalVars.SelectedQuestID;
            row.Transform.Find("cursor")?.GameObject.SetActive(ground.selected);
        }
    }
}
