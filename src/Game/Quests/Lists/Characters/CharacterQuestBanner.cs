/*
 * Draws the one or two units of the CharacterQuestData bound to its object, with icons for the
 * status, and hands a tap on a face to the flow. UpdateValue binds each unit to its icon, and Look
 * reads it back from there, stores its ID in GlobalVars.UnlockUnitID and clicks the
 * FlowNode_OnUnitIconClick above it. FlowNode_LookAtUnit reads that ID when it is activated, and
 * opens a tooltip for a unit the player owns or a closer look at one still missing.
 */
using Status = VIDA.CharacterQuestData.EStatus;

namespace VIDA;

/// <summary>Whose quests an entry of the list of characters holds, and how they stand. A tap on a face looks closer.</summary>
public class CharacterQuestBanner : Component, IGameParameter
{
    public GameObject? UnitIcon1, UnitIcon2, LockIcon, CompleteIcon, NewIcon, Unlocks;

    public virtual void UpdateValue()
    {
        if (!GameObject.ActiveInHierarchy || DataSource.FindDataOfClass<CharacterQuestData>(GameObject, null) is not { } data) return;
        Show(UnitIcon1, data.unitParam1, data.unitData1);
        Show(UnitIcon2, data.unitParam2, data.unitData2);
        GameUtility.SetGameObjectActive(NewIcon, data.Status == Status.New);
        GameUtility.SetGameObjectActive(LockIcon, data.Status == Status.Lock);
        GameUtility.SetGameObjectActive(CompleteIcon, data.Status == Status.Complete);
        GameUtility.SetGameObjectActive(Unlocks, data.Status != Status.Lock);
    }

    public void OnUnitIcon1_Click() => Look(UnitIcon1);

    public void OnUnitIcon2_Click() => Look(UnitIcon2);

    protected override void Awake()
    {
        // Inactive children are searched too, since an icon may still be hidden at this point.
        UnitIcon1.OrNull()?.InChildren<Button>(inactive: true)?.Clicked.Add(OnUnitIcon1_Click);
        UnitIcon2.OrNull()?.InChildren<Button>(inactive: true)?.Clicked.Add(OnUnitIcon2_Click);
    }

    private static void Show(GameObject? icon, UnitParam? unit, UnitData? owned)
    {
        // Hides the second face when the entry is about one unit.
        GameUtility.SetGameObjectActive(icon, unit is not null);
        if (!icon || unit is null) return;
        // Both are bound because Look asks for the owned unit first and falls back on the
        // UnitParam when there is none.
        DataSource.Bind(icon!, owned);
        DataSource.Bind(icon!, unit);
        GameParameter.UpdateAll(icon!);
    }

    private void Look(GameObject? icon)
    {
        // Without that node above it, a tap does nothing and leaves the stored ID as it was.
        if (this.InParents<FlowNode_OnUnitIconClick>() is not { } node) return;
        GlobalVars.UnlockUnitID = (DataSource.FindDataOfClass<UnitData>(icon!, null)?.UnitParam ?? DataSource.FindDataOfClass<UnitParam>(icon!, null))?.iname;
        if (GlobalVars.UnlockUnitID is null) DebugUtility.LogWarning("UnitDataがバインドされていません");
        else node.Click();
    }
}

/// <summary>Fires when the player taps the face of a unit.</summary>
[NodeType("Event/OnUnitIconClick", DefaultNodeColor)]
[Pin(1, "Clicked", PinTypes.Output, 1)]
public class FlowNode_OnUnitIconClick : FlowNodePersistent
{
    public void Click() => ActivateOutputLinks(1);

    /// <summary>
    /// Empty because the node has no input; Click alone drives it.
    /// </summary>
    public override void OnActivate(int pinID)
    {
    }
}

/// <summary>Opens a closer look at that unit, as the player has it or as it joins.</summary>
[NodeType("UI/LookAtUnit", DefaultNodeColor)]
[Pin(1, "Look", PinTypes.Input, 1)]
public class FlowNode_LookAtUnit : FlowNode
{
    public override void OnActivate(int pinID)
    {
        // The ID has to be stored before this runs, as Look does before it clicks.
        string unit = GlobalVars.UnlockUnitID!;
        if (GameManager.Instance.Player.FindUnitDataByUnitID(unit) is not { } owned) CloserLook.AtUnit(unit, this);
        else Popup.Open<UnitToolTipWindow>(UnitToolTipWindow.PATH, this)?.Setup(owned, isEditable: false);
    }
}
