/*
 * Dresses a party place from the PartySlotData, UnitData and UnitParam bound to its game object.
 * UpdateValue runs whenever the component is enabled and can be called again after the bound data
 * changes. It picks frame and label, then switches the icons, and SetSlotDisabled overrides some
 * of these for a place that cannot be used.
 */
namespace VIDA;

/// <summary>How a place of the party looks, by what the quest says about it.</summary>
public class UnitSlot : Component, IGameParameter
{
    public Image? Frame;
    public Sprite? Frame_Leader;
    public Sprite? Frame_Main;
    public Sprite? Frame_Hero;
    public Sprite? Frame_Support;
    public Sprite? Frame_Sub;
    public Image? Label;
    public Sprite? Label_Leader;
    public Sprite? Label_Hero;
    public Sprite? Label_Support;
    public Sprite? Label_Sub;
    public GameObject? Lock;
    public GameObject? Disabled;
    public GameObject? Support_Empty;
    public GameObject? OverlayImage;
    public GameObject? RentalIcon;
    public GameObject? SameUnitIcon;

    /// <summary>The place is locked, and yet somebody may stand there.</summary>
    [field: NonSerialized] public bool IsOverlayImage { get; set; }

    public void UpdateValue()
    {
        // Without slot data everything keeps its present look.
        if (DataSource.FindDataOfClass<PartySlotData>(GameObject, null) is not { } slot) return;
        var unit = DataSource.FindDataOfClass<UnitData>(GameObject, null);
        // Used for the frame only: a plain Npc gets the hero frame but no hero label.
        bool isHero = slot.Type is PartySlotType.ForcedHero or PartySlotType.Npc or PartySlotType.NpcHero;
        if (Frame)
        {
            Frame!.GameObject.SetActive(true);
            // The index goes before the type, so a forced hero in Main1 still gets the leader
            // frame.
            Frame.Sprite = slot.Index switch
            {
                PartySlotIndex.Main1 => Frame_Leader,
                PartySlotIndex.Sub1 or PartySlotIndex.Sub2 => Frame_Sub,
                PartySlotIndex.Support => Frame_Support,
                _ => isHero ? Frame_Hero : Frame_Main,
            };
        }
        if (Label)
        {
            Label!.Sprite = slot.Index switch
            {
                PartySlotIndex.Main1 => Label_Leader,
                PartySlotIndex.Sub1 or PartySlotIndex.Sub2 => Label_Sub,
                PartySlotIndex.Support => Label_Support,
                _ => slot.Type is PartySlotType.ForcedHero or PartySlotType.NpcHero ? Label_Hero : null,
            };
            // A place without a fitting label sprite hides the label object.
            Label.GameObject.SetActive(Label.Sprite);
        }
        GameUtility.SetGameObjectActive(Lock, slot.IsForced || slot.IsNpc);
        // The empty mark shows only if neither a unit nor a bare UnitParam is bound.
        GameUtility.SetGameObjectActive(Support_Empty, slot.Index == PartySlotIndex.Support && unit == null && DataSource.FindDataOfClass<UnitParam>(GameObject, null) == null);
        // A locked place that can still be set gets the overlay instead of the disabled look.
        if (slot.Type == PartySlotType.Locked && slot.IsSettable && OverlayImage)
        {
            OverlayImage!.SetActive(true);
            IsOverlayImage = true;
        }
        // Must come after the label, lock and empty mark are set, since SetSlotDisabled hides them
        // again. A forced unit that the player does not own first turns the lock on above and
        // loses it here.
        if ((slot.Type == PartySlotType.Locked && !slot.IsSettable) || (slot.IsForced && GameManager.Instance.Player.FindUnitDataByUnitID(slot.UnitName) == null)) SetSlotDisabled();
        else GameUtility.SetGameObjectActive(Disabled, false);
        GameUtility.SetGameObjectActive(RentalIcon, unit is { IsRental: true });
    }

    public void SetSlotDisabled()
    {
        GameUtility.SetGameObjectActive(Disabled, true);
        GameUtility.SetGameObjectActive(Label, false);
        GameUtility.SetGameObjectActive(Lock, false);
        GameUtility.SetGameObjectActive(Support_Empty, false);
    }

    /// <summary>
    /// UpdateValue does not touch this icon, so the caller must also turn it off.
    /// </summary>
    public void SetSameUnitIcon(bool active) => GameUtility.SetGameObjectActive(SameUnitIcon, active);

    protected override void OnEnable() => UpdateValue();
}
