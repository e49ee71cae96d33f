/*
 * Describes a comfort on sale: its kind, its period and value, and the product that sells it.
 * ExpansionPurchaseData looks up such a row by iname to learn what kind of comfort the player
 * owns.
 */
namespace VIDA;

/// <summary>A paid comfort for a while: more speed, a larger box, more attempts.</summary>
public partial class ExpansionPurchaseParam
{
    private string mIname;
    private eExpansionType mExpansionType;
    private string mGroup;
    private string mBuyCoinProduct;
    private int mPeriod;
    private int mValue;

    public string Iname => mIname;
    public eExpansionType ExpansionType => mExpansionType;
    public string Group => mGroup; // of one group, only one counts
    public string BuyCoinProduct => mBuyCoinProduct;
    public int Period => mPeriod;
    public int Value => mValue;

    /// <summary>
    /// The numbers belong to the data, since expansion_type is cast straight to this enum;
    /// renumbering a member would change what loaded rows mean.
    /// </summary>
    public enum eExpansionType
    {
        None = 0,
        TripleSpeed = 1,
        AutoBox = 2,
        ExtraCount = 3,
        ChallengeCount = 4,
    }

    /// <summary>
    /// False only for a null row, which leaves the fields alone; the static overload passes this
    /// result on to Refill.
    /// </summary>
    public bool Deserialize(JSON_ExpansionPurchaseParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        mExpansionType = (eExpansionType)json.expansion_type;
        mGroup = json.group;
        mBuyCoinProduct = json.buy_coin_product;
        mPeriod = json.period;
        mValue = json.value;
        return true;
    }

    public static void Deserialize(ref List<ExpansionPurchaseParam>? ref_params, JSON_ExpansionPurchaseParam[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, row) => param.Deserialize(row));
}
