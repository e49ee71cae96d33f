/*
 * Plain record of two strings, both null until filled.
 */
namespace VIDA;

public partial class Json_MultiFuids
{
    public string fuid;
    public string status;
}
