namespace VIDA;

/// <summary>What a VIP rank allows.</summary>
public partial class VipParam
{
    public int NextRankNeedPoint;
    public int Ticket;
    public int BuyCoinBonus;
    public int BuyCoinNum;
    public int BuyStaminaNum;
    public int ResetEliteNum;
    public int ResetArenaNum;

    public bool Deserialize(JSON_VipParam? json)
    {
        if (json == null) return false;
        NextRankNeedPoint = json.exp;
        Ticket = json.ticket;
        BuyCoinBonus = json.buy_coin_bonus;
        BuyCoinNum = json.buy_coin_num;
        BuyStaminaNum = json.buy_stmn_num;
        ResetEliteNum = json.reset_elite;
        ResetArenaNum = json.reset_arena;
        return true;
    }
}
