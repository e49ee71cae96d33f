namespace VIDA;

public partial class ReqBtlComCombatPowerOpen
{
    public partial class Response
    {
        public JSON_QuestCombatPowers combat_powers;
    }
}
