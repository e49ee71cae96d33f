namespace VIDA;

/// <summary>A button on a place of the party: a closer look at whoever stands there.</summary>
public class MemberLook : Widget
{
    /// <summary>Nobody can be dressed anew here.</summary>
    public bool OnlyLooks;

    private LoadRequest[] mOpensNext = [];

    /// <summary>Not somebody whom the quest brings.</summary>
    public static bool IsOwn(UnitData unit) => Player.FindUnitDataByUniqueID(unit.UniqueID)?.UnitID == unit.UnitID;

    protected override void Awake() => Popup.Bind(this.Get<VIDA_Button>(), Look);

    protected override void Start() => mOpensNext = Popup.Expect(UnitToolTipWindow.PATH);

    /// <summary>Only the player's own can be dressed anew; the party shows it at once.</summary>
    private void Look()
    {
        if (DataSource.FindDataOfClass<UnitData>(GameObject, null) is not { } unit || Popup.Open<UnitToolTipWindow>(UnitToolTipWindow.PATH, this) is not { } window) return;
        bool isOwn = !OnlyLooks && IsOwn(unit) && DataSource.FindDataOfClass<PartySlotData>(GameObject, null)?.Index != PartySlotIndex.Support;
        var party = this.InParents<PartyWindow2>();
        window.Setup(unit, isOwn, party?.Quest?.lv);
        if (isOwn) window.OnClosed = () => party.OrNull()?.Activated(PartyWindow2.PIN_INPUT_FORCE_REFRESH);
    }
}
