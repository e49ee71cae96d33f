namespace VIDA;

/// <summary>A card that the player owns and that grants a skin, worn or not.</summary>
public partial class SkinConceptCardData
{
    public string iname;
    public ConceptCardParam? param;

    public bool Deserialize(string iname)
    {
        this.iname = iname;
        param = GameManager.Instance.MasterParam.GetConceptCardParam(iname);
        return true;
    }
}
