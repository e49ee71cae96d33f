namespace VIDA;

/// <summary>Something on the map that can be broken: a crate, a wall, a thing made by a skill.</summary>
public partial class BreakObjParam
{
    public string localizedNameID;
    public string localizedExprID;
    private string mIname;
    private string mName;
    private string mExpr;
    private string mUnitId;
    private eMapBreakClashType mClashType;
    private eMapBreakAIType mAiType;
    private eMapBreakSideType mSideType;
    private eMapBreakRayType mRayType;
    private bool mIsUI;
    private int[]? mRestHps;
    private int mAliveClock;
    private EUnitDirection mAppearDir;

    public string Iname => mIname;
    public string Name => mName;
    public string Expr => mExpr;
    public string UnitId => mUnitId;
    public eMapBreakClashType ClashType => mClashType;
    public eMapBreakAIType AiType => mAiType;
    public eMapBreakSideType SideType => mSideType;
    public eMapBreakRayType RayType => mRayType;
    public bool IsUI => mIsUI;
    public int[]? RestHps => mRestHps; // HP at which its look changes
    public int AliveClock => mAliveClock;
    public EUnitDirection AppearDir => mAppearDir;

    public bool Deserialize(string language, JSON_BreakObjParam? json)
    {
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    public bool Deserialize(JSON_BreakObjParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        mName = json.name;
        mExpr = json.expr;
        mUnitId = json.unit_id;
        mClashType = (eMapBreakClashType)json.clash_type;
        mAiType = (eMapBreakAIType)json.ai_type;
        mSideType = (eMapBreakSideType)json.side_type;
        mRayType = (eMapBreakRayType)json.ray_type;
        mIsUI = json.is_ui != 0;
        mRestHps = ReadStages(json.rest_hps);
        mAliveClock = json.clock;
        mAppearDir = (EUnitDirection)json.appear_dir;
        return true;
    }

    public void init()
    {
        localizedNameID = typeof(BreakObjParam).GenerateLocalizedID(mIname, "NAME");
        localizedExprID = typeof(BreakObjParam).GenerateLocalizedID(mIname, "EXPR");
    }

    public void localizeFields(string language)
    {
        init();
        mName = MasterText.Get(language, localizedNameID);
        mExpr = MasterText.Get(language, localizedExprID);
    }

    private static int[]? ReadStages(string? text) => string.IsNullOrEmpty(text)
        ? null
        : Array.ConvertAll(text.Split(','), part => int.TryParse(part, out int hp) ? hp : 0);
}
