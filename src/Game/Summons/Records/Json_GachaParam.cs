namespace VIDA;

/// <summary>One summon on offer, as the server tells of it. Flags count only when they are exactly 1.</summary>
public class Json_GachaParam
{
    public string iname;
    public string ticket;
    public string cat;
    public long startat;
    public long endat;
    public Json_GachaCost? cost;
    public int num;
    [Words] public string msg;
    [Words] public string name;
    public string movie;
    public string bg;
    public string asset_bg;
    public string asset_title;
    public string detail_url;
    public string[]? units;
    public string[]? ext_type;
    public Json_GachaExtParam? ext_param;
    public string group;
    [Words] public string btext;
    [Words] public string confirm;
    public Json_GachaBonus[]? bonus_items;
    public string[]? pickup_art;
    public int disabled;
    [Words] public string bonus_msg;
    public Json_GachaAppealParam? appeal;
    public int isHide;
    public int isLoop;
    public int isFreePause;
    public int isDiscount;
    public Json_GachaCost? cost_discount;
    public int isRateViewOff;
    public int isDailyFree;

    /// <summary>A <see cref="SummonAdvice"/>.</summary>
    public int advice;

    /// <summary>So many units can come that the crew lacks.</summary>
    public int newcomers;
    public int isSimpleAnim;
    public int isPickupViewOff;
    public int pickup_select_type;
    public int pickup_select_num;
    public Json_GachaSelectedPickup[]? pickup_selected;
}

public class Json_GachaList
{
    public Json_GachaParam[]? gachas;
    public Json_GachaOption? options;

    /// <summary>The summon that brings the pennies which are still missing for somebody rare, when they soon lapse. It may be one of the little kiln.</summary>
    public string? penny_source;

    /// <summary>Whether the player has pennies that lapse soon, and a stall that takes them.</summary>
    public int pennies_lapse;
}

public class Json_GachaAppealParam
{
    public int type;
    [Words] public string message;
}

public class Json_GachaBonus
{
    public string iname;
    public int num;
}

public class Json_GachaSelectedPickup
{
    public string itype;
    public string iname;
    public int num;
}
