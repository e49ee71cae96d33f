namespace VIDA;

[Wire]
public partial class Json_Notify
{
    public int bonus;
    public Json_LoginBonus[] logbonus;
    public Json_LoginBonusTable[] logbotables;
    public Json_LoginBonusTable activePremiumBonus;
    public int supgold;
}
