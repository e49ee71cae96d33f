namespace VIDA;

[Wire]
public partial class Json_Notify_Monthly
{
    public Json_LoginBonusTable[] tables;
}
