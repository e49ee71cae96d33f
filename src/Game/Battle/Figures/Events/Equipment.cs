/*
 * Changes which numbered equipment or attachment lists a figure uses, or puts them back, once at
 * the start of an event. The switching events take a number for each of three places, the
 * resetting ones a flag that spares a place. None overrides OnEnd, so a switch outlasts its event
 * until something else changes it. Equipment events also reach a generated character; attachment
 * events need a UnitController.
 */
namespace VIDA;

/// <summary>Chooses by number what a figure holds, or where; the first is number 1.</summary>
public enum eSwitchTarget
{
    /// <summary>
    /// Tested before the call, so 0 is not passed on; Element_0 goes out as 1.
    /// </summary>
    NO_CHANGE = 0,
    Element_0 = 1,
    Element_1 = 2,
    Element_2 = 3,
    Element_3 = 4,
    Element_4 = 5,
    Element_5 = 6,
    Element_6 = 7,
    Element_7 = 8,
    Element_8 = 9,
    Element_9 = 10,
}

/// <summary>Puts other things into the figure's hands.</summary>
public class SwitchEquipment : AnimEvent
{
    public eSwitchTarget SwitchPrimaryHand;
    public eSwitchTarget SwitchSecondaryHand;
    public eSwitchTarget SwitchTertiaryPlace;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        if (EventActors.Figure(go) is not { } figure) return;
        // The index is cast to EquipmentPlace, so the order here must match that enum's values.
        // Element_2 for the secondary hand calls with place 1 and number 3.
        eSwitchTarget[] wanted = [SwitchPrimaryHand, SwitchSecondaryHand, SwitchTertiaryPlace];
        for (int place = 0; place < wanted.Length; place++)
            if (wanted[place] != eSwitchTarget.NO_CHANGE) figure.SwitchEquipmentLists((EquipmentSet.EquipmentPlace)place, (int)wanted[place]);
    }
}

/// <summary>Lets the figure hold its things elsewhere.</summary>
public class SwitchAttachment : AnimEvent
{
    public eSwitchTarget SwitchPrimaryHand;
    public eSwitchTarget SwitchSecondaryHand;
    public eSwitchTarget SwitchTertiaryPlace;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        // IDressedFigure has no attachment lists, so EventActors.Figure would not do here.
        if (go.InParents<UnitController>(inactive: true) is not { } figure) return;
        eSwitchTarget[] wanted = [SwitchPrimaryHand, SwitchSecondaryHand, SwitchTertiaryPlace];
        for (int place = 0; place < wanted.Length; place++)
            if (wanted[place] != eSwitchTarget.NO_CHANGE) figure.SwitchAttachmentLists((EquipmentSet.EquipmentPlace)place, (int)wanted[place]);
    }
}

/// <summary>
/// The flags spare a place rather than choose it: with none set, all three places are reset.
/// </summary>
public class ResetEquipment : AnimEvent
{
    public bool IsNoResetPrimaryHand;
    public bool IsNoResetSecondaryHand;
    public bool IsNoResetTertiaryPlace;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        if (EventActors.Figure(go) is not { } figure) return;
        if (!IsNoResetPrimaryHand) figure.ResetEquipmentLists(EquipmentSet.EquipmentPlace.PRIMARY);
        if (!IsNoResetSecondaryHand) figure.ResetEquipmentLists(EquipmentSet.EquipmentPlace.SECONDARY);
        if (!IsNoResetTertiaryPlace) figure.ResetEquipmentLists(EquipmentSet.EquipmentPlace.TERTIARY);
    }
}

/// <summary>
/// With only IsNoResetPrimaryHand set, the primary hand keeps its switched list and the other two
/// go back.
/// </summary>
public class ResetAttachment : AnimEvent
{
    public bool IsNoResetPrimaryHand;
    public bool IsNoResetSecondaryHand;
    public bool IsNoResetTertiaryPlace;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        if (go.InParents<UnitController>(inactive: true) is not { } figure) return;
        if (!IsNoResetPrimaryHand) figure.ResetAttachmentLists(EquipmentSet.EquipmentPlace.PRIMARY);
        if (!IsNoResetSecondaryHand) figure.ResetAttachmentLists(EquipmentSet.EquipmentPlace.SECONDARY);
        if (!IsNoResetTertiaryPlace) figure.ResetAttachmentLists(EquipmentSet.EquipmentPlace.TERTIARY);
    }
}
