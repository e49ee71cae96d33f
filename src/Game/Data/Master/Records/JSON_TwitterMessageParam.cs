namespace VIDA;

public partial class JSON_TwitterMessageParam
{
    public int id;
    public JSON_TwitterMessageDetailParam[] detail;
}
