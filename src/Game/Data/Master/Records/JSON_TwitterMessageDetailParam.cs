namespace VIDA;

[Wire]
public partial class JSON_TwitterMessageDetailParam
{
    public string text;
    public string[] hash_tag;
    public string cnds_key;
}
