namespace VIDA;

public partial class ReqBtlComCombatPowerOpen
{
    [Wire]
    public partial class Response
    {
        public JSON_QuestCombatPowers combat_powers;
    }
}
