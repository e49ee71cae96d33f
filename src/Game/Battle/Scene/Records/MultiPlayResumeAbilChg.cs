namespace VIDA;

public partial class MultiPlayResumeAbilChg
{
    public Data[] acd;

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
