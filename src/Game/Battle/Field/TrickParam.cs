namespace VIDA;

/// <summary>A kind of trap: what lies on a cell and acts on the units there.</summary>
public partial class TrickParam
{
    public string localizedNameID;
    public string localizedExprID;
    private string mIname;
    private string mName;
    private string mExpr;
    private eTrickDamageType mDamageType;
    private int mDamageVal;
    private SkillParamCalcTypes mCalcType;
    private EElement mElem;
    private AttackDetailTypes mAttackDetail;
    private string mBuffId;
    private string mCondId;
    private int mKnockBackRate;
    private int mKnockBackVal;
    private ESkillTarget mTarget;
    private eTrickVisualType mVisualType;
    private int mActionCount;
    private int mValidClock;
    private string mMarkerName;
    private string mEffectName;
    private ESkillTarget mEffTarget;
    private ESelectType mEffShape;
    private int mEffScope;
    private int mEffHeight;
    private eMovType[]? mIgnoreMovTypes;
    private eFlag mFlag;

    public string Iname => mIname;
    public string Name => mName;
    public string Expr => mExpr;
    public eTrickDamageType DamageType => mDamageType;
    public int DamageVal => mDamageVal; // percent of the target's HP if the calculation scales
    public SkillParamCalcTypes CalcType => mCalcType;
    public EElement Elem => mElem;
    public AttackDetailTypes AttackDetail => mAttackDetail;
    public string BuffId => mBuffId;
    public string CondId => mCondId;
    public int KnockBackRate => mKnockBackRate;
    public int KnockBackVal => mKnockBackVal;
    public ESkillTarget Target => mTarget;
    public eTrickVisualType VisualType => mVisualType;
    public int ActionCount => mActionCount; // 0: as often as it is stepped on
    public int ValidClock => mValidClock; // 0: for ever
    public string MarkerName => mMarkerName;
    public string EffectName => mEffectName;
    public ESkillTarget EffTarget => mEffTarget;
    public ESelectType EffShape => mEffShape;
    public int EffScope => mEffScope; // 0: only who stepped on it
    public int EffHeight => mEffHeight;

    public List<eMovType> IgnoreMovTypeList => [.. mIgnoreMovTypes ?? []];
    public bool IsNoOverWrite => mFlag.HasFlag(eFlag.IS_NO_OVER_WRITE);
    public bool IsReinforcement => mFlag.HasFlag(eFlag.IS_REINFORCEMENT);
    public bool IsAreaEff => mEffScope != 0;

    /// <summary>The name as the data has it, in no language; map events find traps by it.</summary>
    public string OriginName { get; private set; }

    [Flags]
    private enum eFlag
    {
        IS_NO_OVER_WRITE = 1,
        IS_REINFORCEMENT = 2,
    }

    public bool Deserialize(string language, JSON_TrickParam? json)
    {
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    public bool Deserialize(JSON_TrickParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        OriginName = mName = json.name;
        mExpr = json.expr;
        mDamageType = (eTrickDamageType)json.dmg_type;
        mDamageVal = json.dmg_val;
        mCalcType = (SkillParamCalcTypes)json.calc;
        mElem = (EElement)json.elem;
        mAttackDetail = (AttackDetailTypes)json.atk_det;
        mBuffId = json.buff;
        mCondId = json.cond;
        mKnockBackRate = json.kb_rate;
        mKnockBackVal = json.kb_val;
        mTarget = (ESkillTarget)json.target;
        mVisualType = (eTrickVisualType)json.visual;
        mActionCount = json.count;
        mValidClock = json.clock;
        mMarkerName = json.marker;
        mEffectName = json.effect;
        mEffTarget = (ESkillTarget)json.eff_target;
        mEffShape = (ESelectType)json.eff_shape;
        mEffScope = json.eff_scope;
        mEffHeight = json.eff_height;
        mIgnoreMovTypes = ReadMoves(json);
        mFlag = (json.is_no_ow != 0 ? eFlag.IS_NO_OVER_WRITE : 0) | (json.is_rein != 0 ? eFlag.IS_REINFORCEMENT : 0);
        return true;
    }

    public void init()
    {
        localizedNameID = typeof(TrickParam).GenerateLocalizedID(mIname, "NAME");
        localizedExprID = typeof(TrickParam).GenerateLocalizedID(mIname, "EXPR");
    }

    public void localizeFields(string language)
    {
        init();
        mName = MasterText.Get(language, localizedNameID);
        mExpr = MasterText.Get(language, localizedExprID);
    }

    private static eMovType[]? ReadMoves(JSON_TrickParam json)
    {
        int count = Math.Min(json.ig_mt_num, json.ig_mts?.Length ?? 0);
        return count > 0 ? Array.ConvertAll(json.ig_mts![..count], n => (eMovType)n) : null;
    }
}
