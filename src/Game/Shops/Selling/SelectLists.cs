namespace VIDA;

// What tickets let the player choose from. An answer without choices leaves the last ones.

public class UnitSelectListItemData
{
    public string iname;
    public UnitParam? param;

    /// <summary>The shards that it brings instead if the player has the unit.</summary>
    public int convert_piece_num;
}

public class UnitSelectListData
{
    public List<UnitSelectListItemData>? items;

    public void Deserialize(Json_UnitSelectResponse? json)
    {
        var master = GameManager.Instance.MasterParam;
        items = json?.select?.Select(sent => new UnitSelectListItemData
        {
            iname = sent.iname, convert_piece_num = sent.convert_piece_num, param = master.FindUnitParam(sent.iname),
        }).ToList() ?? items;
    }
}

public class Json_ArtifactSelectResponse
{
    public Json_ArtifactSelectItem[]? select;
}

public class Json_ArtifactSelectItem
{
    public string iname;
    public short id;
    public short num;
}

public class ArtifactSelectListData
{
    public List<ArtifactSelectListItemData>? items;

    public void Deserialize(Json_ArtifactSelectResponse? json) => items = json?.select?.Select(static sent =>
    {
        var choice = new ArtifactSelectListItemData { param = GameManager.Instance.MasterParam.GetArtifactParam(sent.iname, false) };
        choice.Deserialize(sent);
        return choice;
    }).ToList() ?? items;
}
