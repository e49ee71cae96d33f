/*
 * Pairs a mission's iname with whether its reward was received.
 */
namespace VIDA;

[Wire]
public partial class BondMissionData
{
    public string Iname { get; }
    public bool IsReceived { get; }
}
