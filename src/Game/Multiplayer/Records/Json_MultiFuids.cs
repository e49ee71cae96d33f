namespace VIDA;

[Wire]
public partial class Json_MultiFuids
{
    public string fuid;
    public string status;
}
