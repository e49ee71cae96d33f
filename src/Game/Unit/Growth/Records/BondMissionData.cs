namespace VIDA;

public partial class BondMissionData
{
    public string Iname { get; }
    public bool IsReceived { get; }
}
