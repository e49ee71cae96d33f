/*
 * Carries one party: its type, number and loadouts by slot.
 */
namespace VIDA;

[Wire]
public partial class JSON_PartyOverWrite
{
    public string ptype;
    public JSON_UnitOverWriteData[] unit_ow;
    public int party_no;
}
