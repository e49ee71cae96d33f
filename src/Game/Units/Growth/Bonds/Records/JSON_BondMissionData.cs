/*
 * Raw mission row, which BondTop.SetBondMissionDatas merges into its list by iname.
 */
namespace VIDA;

[Wire]
public partial class JSON_BondMissionData
{
    public string iname;
    public int is_received;
}
