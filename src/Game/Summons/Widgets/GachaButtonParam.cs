namespace VIDA;

/// <summary>What a button shows of its summon.</summary>
public class GachaButtonParam(GachaTopParamNew gacha)
{
    public int Cost => gacha.Cost;

    public int StepIndex => gacha.step_index;

    public int StepMax => gacha.step_num;

    public int TicketNum => gacha.ticket_num;

    public int ExecNum => gacha.num;

    public int AppealType => gacha.appeal_type;

    public string ButtonText => gacha.btext;

    public string AppealText => gacha.appeal_message;

    public bool IsShowStepup => !gacha.is_hide;

    public bool IsNoUseFree => gacha.IsFreePause;

    public GachaCostType CostType => gacha.CostType;

    public GachaCategory Category => gacha.Category;

    public int CostDiscount => gacha.DiscountCost;

    public string DiscountItem => gacha.discount_item;

    public bool IsDailyFree => gacha.is_daily_free;

    public bool IsGoodNow => gacha.advice != SummonAdvice.None;

    /// <summary>The player may say who is featured, and hasn't yet.</summary>
    public bool AwaitsChoice => gacha is { IsUsePickupSelect: true, IsSelectedPickup: false };

    public bool FeaturesNewcomers => gacha.FeaturesNewcomers;

    public string ItemIname => gacha.item_iname;

    public bool IsDiscount => CostDiscount >= 0;

    public int FixCost => IsDiscount ? CostDiscount : Cost;

    public bool IsStepUp => StepMax > 0;

    /// <summary>The player's free summons apply to this button.</summary>
    public bool HasFreeDraws => Category != GachaCategory.NONE && ExecNum == 1 && CostType != GachaCostType.COIN_P && !IsNoUseFree;

    /// <summary>A discount down to nothing shows as a price of 0, not as free.</summary>
    public bool IsFree(PlayerData player) => Category switch
    {
        GachaCategory.DEFAULT_RARE => gacha.IsDefaultRareFree && player.CheckFreeGachaCoin(),
        GachaCategory.DEFAULT_NORMAL => ExecNum == 1 && player.CheckFreeGachaGold(),
        _ => IsDailyFree || !IsDiscount && Cost == 0,
    };
}
