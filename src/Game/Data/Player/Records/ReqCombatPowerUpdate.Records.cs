namespace VIDA;

public partial class ReqCombatPowerUpdate
{
    [Wire]
    public partial class Response
    {
        public Json_HotDealInfo[] hot_deals;
    }
}
