/*
 * Needs SetSelectedUnitIname and SetAddLevel to be called before the request pin is activated,
 * since Ask builds its request from the two values that they store.
 */
namespace VIDA;

/// <summary>Raises the equipment that is a unit's own.</summary>
[NodeType("TruthEquipment/Lvup")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[PackedAnswer<ReqUnitTruthEquipLvup.Response>]
public partial class FlowNode_ReqTruthEquipmentLvup : RequestNode<ReqUnitTruthEquipLvup.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101;

    private string m_SelectedUnitIname = "";
    /// <summary>
    /// Stays 0 until SetAddLevel is called, and is kept from one request to the next.
    /// </summary>
    private int m_AddLevel;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    public void SetSelectedUnitIname(string iname) => m_SelectedUnitIname = iname;

    public void SetAddLevel(int levels) => m_AddLevel = levels;

    /// <summary>
    /// The unit is found by its name only when asking, and sent by its unique ID.
    /// </summary>
    protected override WebAPI? Ask() => Player.FindUnitDataByUnitID(m_SelectedUnitIname) is { } unit ? new ReqUnitTruthEquipLvup(unit.UniqueID, m_AddLevel).Packed() : null;

    protected override void Take(ReqUnitTruthEquipLvup.Response body)
    {
        base.Take(body);
        GrowthAnswer.RefreshPurse();
        GrowthAnswer.RefreshBadges();
    }
}
