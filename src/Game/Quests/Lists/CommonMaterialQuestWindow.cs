namespace VIDA;

/// <summary>Tells in which quests an item is found, and leads to one of them, or to the archive that holds it.</summary>
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input)]
[Pin(RaidResultWindow.PIN_GOTO_QUEST, "Story", PinTypes.Output, 2100)]
[Pin(RaidResultWindow.PIN_GOTO_EVENT, "Events", PinTypes.Output, 2101)]
[Pin(RaidResultWindow.PIN_GOTO_GENESIS, "Genesis", PinTypes.Output, 2103)]
[Pin(RaidResultWindow.PIN_GOTO_ADVANCE, "Advance", PinTypes.Output, 2104)]
[Pin(RaidResultWindow.PIN_GOTO_DRAGONGOD, "Dragon god", PinTypes.Output, 2105)]
[Pin(RaidResultWindow.PIN_GOTO_POINTEVENT, "Points", PinTypes.Output, 2106)]
[Pin(RaidResultWindow.PIN_GOTO_UNKNOWN, "Home", PinTypes.Output, 2200)]
public class CommonMaterialQuestWindow : Screen
{
    public const int PIN_REFRESH = 0;

    public Label TitleText;
    public DropQuestList Quests;

    public override void Activated(int pinID)
    {
        if (Master.GetItemParam(GlobalVars.CommonMaterialQuestItemID, false) is not { } item)
        {
            DebugUtility.LogError($"There is no item {GlobalVars.CommonMaterialQuestItemID}.");
            return;
        }
        TitleText.Text = item.name;
        DataSource.Bind(GameObject, item);
        Quests.OnQuestChosen = () => QuestTransition.Leave(GlobalVars.SelectedQuestID!, Fire);
        Quests.OnArchiveChosen = () =>
        {
            QuestTransition.SetupGotoArchiveTop(Hub.FindArchive(GlobalVars.SelectedArchiveID)?.area_iname);
            Fire(RaidResultWindow.PIN_GOTO_EVENT);
        };
        Quests.RefreshGainedQuests(item);
    }

    protected override void Start() => Activated(PIN_REFRESH);
}
