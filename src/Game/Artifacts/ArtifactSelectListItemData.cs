namespace VIDA;

/// <summary>One of the artifacts that a ticket can be turned into.</summary>
public partial class ArtifactSelectListItemData
{
    public string iname = "";
    public int id;
    public int num;
    public ArtifactParam? param;

    public void Deserialize(Json_ArtifactSelectItem json) => (iname, id, num) = (json.iname, json.id, json.num);
}
