namespace VIDA;

/// <summary>A guild in full.</summary>
public partial class GuildData
{
    public void Deserialize(JSON_Guild json) => throw new NotImplementedException();
}
