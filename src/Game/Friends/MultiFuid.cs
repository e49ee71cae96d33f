namespace VIDA;

/// <summary>A player met in a shared battle.</summary>
public partial class MultiFuid
{
    public string fuid;
    public string status;

    public bool Deserialize(Json_MultiFuids? json)
    {
        if (json == null) return false;
        fuid = json.fuid;
        status = json.status;
        return true;
    }
}
