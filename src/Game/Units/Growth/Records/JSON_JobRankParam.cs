/*
 * Holds the costs and contents of one job rank, where chitm1 to chitm3 pair by number with the
 * counts chnum1 to chnum3.
 */
namespace VIDA;

[Wire]
public partial class JSON_JobRankParam
{
    public int chcost;
    public string chitm1;
    public string chitm2;
    public string chitm3;
    public int chnum1;
    public int chnum2;
    public int chnum3;
    public int cost;
    public string eqid1;
    public string eqid2;
    public string eqid3;
    public string eqid4;
    public string eqid5;
    public string eqid6;
    public string learn1;
    public string learn2;
    public string learn3;
}
