/*
 * Records a comfort that the player owns and when it expires. Its master row is looked up by iname
 * as the server's data is taken in, so master data has to be there before.
 */
namespace VIDA;

/// <summary>A paid comfort that the player owns.</summary>
public partial class ExpansionPurchaseData
{
    private string mIname;
    private long mExpiredAt;
    private ExpansionPurchaseParam? mParam;

    public string iname => mIname;
    public long expired_at => mExpiredAt;
    public ExpansionPurchaseParam? param => mParam;

    /// <summary>
    /// None stands both for a comfort that has no master row and for an object not filled yet.
    /// </summary>
    public ExpansionPurchaseParam.eExpansionType GetExpansionType() => mParam?.ExpansionType ?? ExpansionPurchaseParam.eExpansionType.None;

    public void Deserialize(Json_ExpansionPurchase? json)
    {
        if (json == null) return;
        mIname = json.iname;
        mExpiredAt = json.expired_at;
        mParam = GameManager.Instance.MasterParam.GetExpansionPurchaseParam(mIname);
    }
}
