namespace VIDA;

/// <summary>One page.</summary>
public partial class HighlightResource
{
    public HighlightType type;
    public string path;
    public string message; // key of its text in the table "sys"

    public void Deserialize(JSON_HighlightResource? json)
    {
        if (json == null) return;
        type = (HighlightType)json.type;
        path = json.path;
        message = json.message;
    }
}
