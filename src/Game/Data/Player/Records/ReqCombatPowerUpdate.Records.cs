namespace VIDA;

public partial class ReqCombatPowerUpdate
{
    public partial class Response
    {
        public Json_HotDealInfo[] hot_deals;
    }
}
