namespace VIDA;

[Wire]
public partial class MultiPlayResumeBuff
{
    public string iname;
    public int turn;
    public int unitindex;
    public int checkunit;
    public int timing;
    public bool passive;
    public int condition;
    public int type;
    public int vtp;
    public long calc;
    public int curse;
    public int skilltarget;
    public string bc_id;
    public uint lid;
    public int ubc;
    public string bss;
    public List<ResistStatus> rsl = new();
    public int lad;
    public int dmg;
    public int jwl;
    public int hct;

    [Wire]
    public partial class ResistStatus
    {
        public int rst;
        public int rsv;
    }
}
