namespace VIDA;

public static partial class BattleSuspend
{
    /// <summary>All that a battle needs to go on, as the file holds it. Units are named by their place in the battle's list of all units, nobody by −1.</summary>
    public sealed partial class Data
    {
        /// <summary>Made from a running battle.</summary>
        public bool ivl;
        public Header hdr = new();
        public List<UnitInfo> uil = [];
        public List<UsedItem> itl = [];
        public List<TrickInfo> trl = [];
        public List<SkillExecLogInfo> sel = [];
        public Variables var = new();

        /// <summary>Which battle it is, and which program fought it.</summary>
        public sealed class Header
        {
            public string apv = "";
            public int arv;
            public string qid = "";
            public long bid;
            public bool cat;
            public bool cad;
            public string key = "";
        }

        public sealed class UsedItem
        {
            public string iti = "";
            public int num;
        }

        public sealed class TrickInfo
        {
            public string tid = "";
            public bool val;
            public int cun;
            public int rnk;
            public int rcp;
            public int grx;
            public int gry;
            public int rac;
            public int ccl;
            public string tag = "";
        }

        public sealed class SkillExecLogInfo
        {
            public string inm = "";
            public int ucnt;
            public int kcnt;
        }

        public sealed class Variables
        {
            public int map;
            public int wtc;
            public int ltc;
            public int[] act = [];
            public int kls;
            public int mks;
            public string[] tkk = [];
            public int[] tkv = [];
            public string[] mtk = [];
            public int[] mtv = [];
            public bool pbm;
            public bool uam;
            public int thl;
            public int tdt;
            public int tdm;
            public int tdc;
            public int mdm;
            public int nui;
            public int nus;
            public int ctm;
            public int ctt;
            public int coc;
            public string fns = "";
            public int glc;
            public int trc;
            public uint rsd;
            public uint rdd;
            public int abt;
            public uint[] ris = [];
            public List<GimmickEvent> gsl = [];
            public List<ScriptEvent> ssl = [];
            public WeatherInfo wti = new();
            public int ctd;
            public int mtd;
            public string pbd = "";
            public int[] dld = [];
        }

        public sealed class GimmickEvent
        {
            public int ctr;
            public int cmp;
            public int sta = -1;
        }

        public sealed class ScriptEvent
        {
            public bool trg;
        }

        public sealed class WeatherInfo
        {
            public string wid = "";
            public int mun;
            public int rnk;
            public int rcp;
            public int fcl;
            public List<WeatherInfo> rwi = [];
        }
    }
}
