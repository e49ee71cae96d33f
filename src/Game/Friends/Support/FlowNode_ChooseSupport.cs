/*
 * Lets the player pick a companion again through the unit list window. Choose either passes
 * straight to Done or starts Open, which loads the window and hands it the former companion and
 * the quest. The window answers through the pins Chosen and Released; both end in Take, which
 * stores the choice and asks the window to close. The pin Closed then removes it and leaves by
 * Done or Back, as mIsChosen says.
 */
using System.Collections;

namespace VIDA;

/// <summary>Before a quest begins again, has the player choose who lends a unit this time. Who went without one goes without again.</summary>
[NodeType("Battle/ChooseSupport")]
[Pin(PIN_CHOOSE, "Choose", PinTypes.Input)]
[Pin(PIN_CHOSEN, "Chosen", PinTypes.Input, 1)]
[Pin(PIN_RELEASED, "Released", PinTypes.Input, 2)]
[Pin(PIN_CLOSED, "Closed", PinTypes.Input, 3)]
[Pin(PIN_DONE, "Done", PinTypes.Output, 101)]
[Pin(PIN_BACK, "Back", PinTypes.Output, 102)]
public class FlowNode_ChooseSupport : FlowNode
{
    public const int PIN_CHOOSE = 0, PIN_CHOSEN = 1, PIN_RELEASED = 2, PIN_CLOSED = 3;
    private const int PIN_DONE = 101, PIN_BACK = 102;

    private GameObject? mList;
    private bool mIsChosen;

    public override void OnActivate(int pinID)
    {
        // Answers count just while the window exists. Before Open has made it, and after Leave has
        // removed it, the other pins do nothing.
        if (pinID == PIN_CHOOSE) Begin();
        else if (!mList) return;
        else if (pinID == PIN_CHOSEN && (FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetDataSource<SupportData>("_self") is { } chosen) Choose(chosen);
        else if (pinID == PIN_RELEASED) Take(null);
        else if (pinID == PIN_CLOSED) Leave();
    }

    private void Begin()
    {
        // The choice is offered where the player had a companion before and the quest allows one
        // and is no Ordeal. Otherwise SelectedSupport stays as it is.
        if (GlobalVars.SelectedSupport.Get() is { } before && GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID) is { UseSupportUnit: true, type: not QuestTypes.Ordeal } quest)
            StartTask(Open(before, quest));
        else ActivateOutputLinks(PIN_DONE);
    }

    private IEnumerator Open(SupportData before, QuestParam quest)
    {
        var request = AssetManager.LoadAsync<GameObject>(UnitManagementWindow.PATH_UNIT_LIST_WINDOW);
        yield return request;
        // The node may run more than once; a leftover true would make a window closed without a
        // choice leave by Done.
        mIsChosen = false;
        mList = Objects.Copy((GameObject)request!.asset!);
        var window = mList.InChildren<UnitListWindow>(inactive: true)!;
        window.Enabled(false); // that it begins closed is no answer
        while (window.rootWindow is not { isClosed: true }) yield return null;
        window.Enabled(true);
        // The former companion and the quest must be in place before the event below opens the
        // list.
        window.AddData(UnitListWindow.DATA_SUPPORT, new SupportData?[] { before });
        window.AddData(UnitListWindow.DATA_QUEST, quest);
        ButtonEvent.Invoke("UNITLIST_BTN_SUPPORT_OPEN", null);
    }

    private void Choose(SupportData support)
    {
        // The same unit needs no question, a different one is confirmed with its price first. Both
        // go on to Hire.
        if (UnitListRootWindow.IsSameSupportUnit(support, GlobalVars.SelectedSupport.Get())) Hire(support);
        else UIUtility.ConfirmBox(support.PriceQuestion, _ => Hire(support), null);
    }

    /// <summary>Every try is paid for, also with the same companion.</summary>
    private void Hire(SupportData support)
    {
        // Gold equal to the cost is enough: 600 pays for 600, 599 is refused and the window stays
        // open. The gold is checked here, not deducted.
        if (GameManager.Instance.Player.Gold < support.Cost) Popup.Refuse("sys.SUPPORT_NOGOLD");
        else Take(support);
    }

    /// <summary>
    /// Null means going on without a companion and counts as a choice too, so it leads to Done. The
    /// window is destroyed later, when its Closed pin arrives.
    /// </summary>
    private void Take(SupportData? support)
    {
        GlobalVars.SelectedSupport.Set(support);
        mIsChosen = true;
        ButtonEvent.Invoke("UNITLIST_BTN_CLOSE", null);
    }

    private void Leave()
    {
        Objects.Destroy(mList);
        mList = null;
        ActivateOutputLinks(mIsChosen ? PIN_DONE : PIN_BACK);
    }
}
