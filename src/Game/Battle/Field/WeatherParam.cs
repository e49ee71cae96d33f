/*
 * Holds the loaded data of one weather, from which WeatherData takes its term, its tie to the
 * caller, its guard against replacement and its details. The plain Deserialize copies the JSON
 * row; the one with a language then replaces name and description by texts looked up under IDs
 * made from mIname.
 */
namespace VIDA;

/// <summary>A weather: how long it lasts and what it does to the units below.</summary>
public partial class WeatherParam
{
    public string localizedNameID;
    public string localizedExprID;
    private string mIname;
    private string mName;
    private string mExpr;
    private string mIcon;
    private string mEffect;
    private int mChangeClock;
    private bool mIsUnitDeadDelete;
    private bool mIsNotOverWrite;
    private List<WeatherDetailParam> mDetails = new();

    public string Iname => mIname;
    public string Name => mName;
    public string Expr => mExpr;
    public string Icon => mIcon;
    public string Effect => mEffect;
    public int ChangeClock => mChangeClock; // 999 and more: never ends by itself
    public bool IsUnitDeadDelete => mIsUnitDeadDelete;
    public bool IsNotOverWrite => mIsNotOverWrite;
    public List<WeatherDetailParam> Details => mDetails;

    /// <summary>The name as the data has it, in no language.</summary>
    public string OriginName { get; private set; }

    /// <summary>
    /// A null row gives false before a text is looked up.
    /// </summary>
    public bool Deserialize(string language, JSON_WeatherParam? json)
    {
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    public bool Deserialize(JSON_WeatherParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        // OriginName keeps this value when localizeFields later overwrites mName.
        OriginName = mName = json.name;
        mExpr = json.expr;
        mIcon = json.icon;
        mEffect = json.effect;
        mChangeClock = json.ch_cl;
        mIsUnitDeadDelete = json.is_dead_del > 0;
        mIsNotOverWrite = json.is_not_overwrite > 0;
        mDetails = [.. MasterRows.Each<WeatherDetailParam, JSON_WeatherDetailParam>(
            json.details, (detail, row) => detail.Deserialize(row))];
        return true;
    }

    /// <summary>
    /// Builds the IDs from mIname, so the row must have been read first.
    /// </summary>
    public void init()
    {
        localizedNameID = typeof(WeatherParam).GenerateLocalizedID(mIname, "NAME");
        localizedExprID = typeof(WeatherParam).GenerateLocalizedID(mIname, "EXPR");
    }

    /// <summary>
    /// Can be called again for another language, since the IDs depend on mIname and not on the text
    /// shown before.
    /// </summary>
    public void localizeFields(string language)
    {
        init();
        mName = MasterText.Get(language, localizedNameID);
        mExpr = MasterText.Get(language, localizedExprID);
    }
}
