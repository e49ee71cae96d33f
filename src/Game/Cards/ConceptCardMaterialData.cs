/*
 * Holds the id, name and count of one stack, read from JSON. Deserialize looks the master record
 * up by name, so the master data must be loaded first; Param is nullable and should be checked.
 */
namespace VIDA;

/// <summary>A stack of cards that only serve as material.</summary>
public partial class ConceptCardMaterialData
{
    private long mUniqueID;
    private string mIName;
    private int mNum;
    private ConceptCardParam? mParam;

    public long UniqueID => mUniqueID;
    public string IName => mIName;

    public int Num
    {
        get => mNum;
        set => mNum = value;
    }

    public ConceptCardParam? Param => mParam;

    public bool Deserialize(JSON_ConceptCardMaterial json)
    {
        mUniqueID = json.id;
        mIName = json.iname;
        mNum = json.num;
        mParam = GameManager.Instance.MasterParam.GetConceptCardParam(mIName);
        return true;
    }
}
