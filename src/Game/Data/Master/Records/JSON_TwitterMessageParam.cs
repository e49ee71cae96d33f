namespace VIDA;

[Wire]
public partial class JSON_TwitterMessageParam
{
    public int id;
    public JSON_TwitterMessageDetailParam[] detail;
}
