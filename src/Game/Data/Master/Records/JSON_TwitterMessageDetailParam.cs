namespace VIDA;

[Wire]
public partial class JSON_TwitterMessageDetailParam
{
    [Words] public string text;
    public string[] hash_tag;
    public string cnds_key;
}
