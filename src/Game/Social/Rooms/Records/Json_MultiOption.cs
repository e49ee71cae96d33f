/*
 * Plain record; multi_comment is null until filled, is_multi_push 0.
 */
namespace VIDA;

public partial class Json_MultiOption
{
    public int is_multi_push;
    public string multi_comment;
}
