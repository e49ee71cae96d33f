namespace VIDA;

/// <summary>How a place of the party looks, by what the quest says about it and by who stands there.</summary>
public class UnitSlot : Component, IGameParameter
{
    public Image? Frame;
    public Sprite? Frame_Leader, Frame_Main, Frame_Hero, Frame_Support, Frame_Sub;

    /// <summary>Each is shown in the places of its kind.</summary>
    public GameObject? Label_Leader, Label_Hero, Label_Support, Label_Sub;

    /// <summary>The quest has chosen who stands here.</summary>
    public GameObject? Lock;

    /// <summary>Covers a place that nobody can fill.</summary>
    public GameObject? Disabled;

    /// <summary>Invites to fill the place.</summary>
    public Image? Plus;
    public GameObject? Support_Empty;

    /// <summary>A sign in the empty place for a borrowed unit, while there is more to win with one.</summary>
    public GameObject? Support_Helps;

    /// <summary>A sign at the closer look: there whoever stands here can grow at once.</summary>
    public GameObject? Member_Grows;

    /// <summary>Shown over somebody who doesn't fight.</summary>
    public GameObject? OverlayImage;
    public GameObject? RentalIcon;
    public GameObject? SameUnitIcon;

    /// <summary>Whoever stands here doesn't fight.</summary>
    [field: NonSerialized] public bool IsOverlayImage { get; private set; }

    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<PartySlotData>(GameObject, null) is not { } slot) return;
        var unit = DataSource.FindDataOfClass<UnitData>(GameObject, null);
        bool isLeader = slot.Index == PartySlotIndex.Main1, isSub = slot.Index is PartySlotIndex.Sub1 or PartySlotIndex.Sub2, isSupport = slot.Index == PartySlotIndex.Support;
        bool isHero = !isLeader && !isSub && !isSupport && slot.Type is PartySlotType.ForcedHero or PartySlotType.Npc or PartySlotType.NpcHero;
        if (Frame) Frame!.Sprite = isLeader ? Frame_Leader : isSub ? Frame_Sub : isSupport ? Frame_Support : isHero ? Frame_Hero : Frame_Main;
        GameUtility.SetGameObjectActive(Label_Leader, isLeader);
        GameUtility.SetGameObjectActive(Label_Sub, isSub);
        GameUtility.SetGameObjectActive(Label_Support, isSupport);
        GameUtility.SetGameObjectActive(Label_Hero, isHero && slot.Type != PartySlotType.Npc);
        GameUtility.SetGameObjectActive(Lock, slot.IsForced || slot.IsNpc);
        GameUtility.SetGameObjectActive(Support_Empty, isSupport && slot.Type == PartySlotType.Free && unit == null && DataSource.FindDataOfClass<UnitParam>(GameObject, null) == null);
        IsOverlayImage = slot is { Type: PartySlotType.Locked, IsSettable: true };
        GameUtility.SetGameObjectActive(OverlayImage, IsOverlayImage && unit != null);
        if (slot is { Type: PartySlotType.Locked, IsSettable: false } || (slot.IsForced && GameManager.Instance.Player.FindUnitDataByUnitID(slot.UnitName) == null)) SetSlotDisabled();
        else
        {
            GameUtility.SetGameObjectActive(Disabled, false);
            Plus.OrNull()?.Enabled = true;
        }
        GameUtility.SetGameObjectActive(RentalIcon, unit is { IsRental: true });
    }

    public void SetSlotDisabled()
    {
        GameUtility.SetGameObjectActive(Disabled, true);
        Plus.OrNull()?.Enabled = false;
        foreach (var part in new[] { Label_Leader, Label_Hero, Label_Support, Label_Sub, Lock, Support_Empty }) GameUtility.SetGameObjectActive(part, false);
    }

    public void SetSameUnitIcon(bool active) => GameUtility.SetGameObjectActive(SameUnitIcon, active);

    protected override void OnEnable() => UpdateValue();
}
