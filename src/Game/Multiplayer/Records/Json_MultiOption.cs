namespace VIDA;

[Wire]
public partial class Json_MultiOption
{
    public int is_multi_push;
    public string multi_comment;
}
