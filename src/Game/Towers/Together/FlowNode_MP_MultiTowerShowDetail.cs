/*
 * Opens one detail window from Template on "Start" and destroys it on "Close", keeping the created
 * object between the two. The floor bound to this node's object comes first, and
 * GlobalVars.SelectedQuestID is used only when none is bound.
 */
namespace VIDA;

/// <summary>Shows the chosen floor in a window of its own.</summary>
[NodeType("MultiPlay/MultiTower/ShowDetail")]
[Pin(PIN_INPUT_START, "Start", PinTypes.Input, 1), Pin(PIN_INPUT_CLOSE, "Close", PinTypes.Input, 2)]
public class FlowNode_MP_MultiTowerShowDetail : FlowNode
{
    public const int PIN_INPUT_START = 1, PIN_INPUT_CLOSE = 2;

    public GameObject? Template;

    private GameObject? createdDetailObject;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_INPUT_CLOSE) Objects.Destroy(createdDetailObject);
        // A second "Start" while the window stands is ignored, so windows don't pile up.
        if (pinID != PIN_INPUT_START || createdDetailObject) return;
        var hub = GameManager.Instance;
        if (!Template || (DataSource.FindDataOfClass<MultiTowerFloorParam>(GameObject, null) ?? hub.GetMTFloorParam(GlobalVars.SelectedQuestID)) is not { } floor || floor.GetQuestParam() is not { } quest)
        {
            EngineLog.Error("Quest is not attached");
            return;
        }
        createdDetailObject = UIUtility.Instantiate(Template!);
        // An empty campaign list is bound as null, so whoever reads it needs to test only for
        // null.
        DataSource.Bind(createdDetailObject, hub.FindQuestCampaigns(quest) is { Length: > 0 } campaigns ? campaigns : null);
        // Inactive children are searched too, since the template may hold its info switched off.
        // It must hold a MultiTowerQuestInfo.
        createdDetailObject.InChildren<MultiTowerQuestInfo>(inactive: true)!.Refresh(floor);
    }
}
