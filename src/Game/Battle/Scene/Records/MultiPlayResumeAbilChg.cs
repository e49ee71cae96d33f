namespace VIDA;

[Wire]
public partial class MultiPlayResumeAbilChg
{
    public Data[] acd;

    [Wire]
    public partial class Data
    {
        public string fid;
        public string tid;
        public int tur;
        public int irs;
        public int exp;
        public int iif;
    }
}
