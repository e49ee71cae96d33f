namespace VIDA;

public partial class TwitterMessageDetailParam
{
    public string text;
    public string[]? hash_tag;
    public string cnds_key;

    public string Text => text;
    public string[]? HashTag => hash_tag;
    public string CndsKey => cnds_key;

    public void Deserialize(JSON_TwitterMessageDetailParam? json)
    {
        if (json == null) return;
        text = json.text;
        hash_tag = json.hash_tag;
        cnds_key = json.cnds_key;
    }
}
