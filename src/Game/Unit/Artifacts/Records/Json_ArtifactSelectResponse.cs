namespace VIDA;

/// <summary>The artifacts from which a ticket lets the player choose.</summary>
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
