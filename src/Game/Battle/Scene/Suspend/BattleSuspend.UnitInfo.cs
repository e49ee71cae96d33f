namespace VIDA;

public static partial class BattleSuspend
{
    public sealed partial class Data
    {
        /// <summary>One unit as it stood.</summary>
        public sealed class UnitInfo
        {
            public string nam = "";
            public int nhp;
            public int chp;
            public int gem;
            public int ugx;
            public int ugy;
            public EUnitDirection dir;
            public long ufg;
            public bool isb;
            public int crt;
            public int tgi;
            public int rti;
            public string csi = "";
            public int ctm;
            public int cid;
            public int cti;
            public int ctx;
            public int cty;
            public int cgw;
            public int cgh;
            public int[] cgm = [];
            public int dct;
            public int ajw;
            public int wtt;
            public int mvt;
            public int acc;
            public int tuc;
            public int trc;
            public int klc;
            public int[] etr = [];
            public int aid;
            public int atu;
            public int apt;
            public string boi = "";
            public int boc;
            public int tid;
            public FriendStates fst;
            public int ist = -1;
            public int isd;
            public string did = "";
            public int dfu;
            public int drt;
            public int okd;
            public List<Insp> iil = [];
            public List<int> iul = [];
            public List<AbilChg> acl = [];
            public List<AddedAbil> aal = [];
            public List<SkillUse> sul = [];
            public List<Buff> bfl = [];
            public List<Cond> cdl = [];
            public List<Shield> shl = [];
            public List<string> hpi = [];
            public List<MhmDmg> mhl = [];
            public List<Ftgt> tfl = [];
            public List<Ftgt> ffl = [];
            public List<Protect> protects = [];
            public List<Protect> guards = [];
            public long bhp;
            public List<Revival> revivals = [];
            public List<AutoHpJudge> autoHpJudges = [];
            public int uix;
            public int uiy;
            public List<SkillManipulate> manipulates = [];
            public List<SkillManipulateBreak> manipulateBreaks = [];

            public sealed class Insp
            {
                public int aii;
                public int sno;
                public int val;
                public int cct;
            }

            public sealed class AbilChg
            {
                public List<Data> acd = [];

                public sealed class Data
                {
                    public string fid = "";
                    public string tid = "";
                    public int tur;
                    public int irs;
                    public int exp;
                    public int iif;
                }
            }

            public sealed class AddedAbil
            {
                public string aid = "";
                public int exp;
                public bool nct;
            }

            public sealed class SkillUse
            {
                public string sid = "";
                public int ctr;
            }

            public sealed class Buff
            {
                public string sid = "";
                public SkillEffectTargets stg;
                public string bid = "";
                public int tur;
                public int uni;
                public int cui;
                public EffectCheckTimings tim;
                public bool ipa;
                public ESkillCondition ucd;
                public BuffTypes btp;
                public int vtp;
                public SkillParamCalcTypes ctp;
                public uint lid;
                public int ubc;
                public string bss = "";
                public List<ResistStatus> rsl = [];
                public AttackDetailTypes lad;

                public sealed class ResistStatus
                {
                    public StatusTypes rst;
                    public int rsv;
                }
            }

            public sealed class Cond
            {
                public string sid = "";
                public SkillEffectTargets stg;
                public string cid = "";
                public int tur;
                public int uni;
                public int cui;
                public EffectCheckTimings tim;
                public bool ipa;
                public ESkillCondition ucd;
                public ConditionEffectTypes cdt;
                public EUnitCondition cnd;
                public bool icu;
                public uint lid;
                public int dmg;
                public int jwl;
                public int hct;
            }

            public sealed class Shield
            {
                public string inm = "";
                public int nhp;
                public int mhp;
                public int ntu;
                public int mtu;
                public int drt;
                public int dvl;
            }

            public sealed class MhmDmg
            {
                public Unit.eTypeMhmDamage typ;
                public int dmg;
            }

            public sealed class Ftgt
            {
                public int uni;
                public int tur;
            }

            public sealed class Protect
            {
                public int target;
                public int value;
                public string skillIname = "";
            }

            public sealed class Revival
            {
                public string iname = "";
                public int count;
            }

            public sealed class AutoHpJudge
            {
                public string skillId = "";
                public List<string> usedSkills = [];
            }

            public sealed class SkillManipulate
            {
                public int value;
                public string skillIname = "";
                public DamageTypes damageType;
                public int elem;
                public bool passive;
            }

            public sealed class SkillManipulateBreak
            {
                public string iname = "";
            }
        }
    }
}
