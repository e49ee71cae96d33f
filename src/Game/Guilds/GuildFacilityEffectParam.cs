namespace VIDA;

/// <summary>What a building brings from a level on.</summary>
public partial class GuildFacilityEffectParam
{
    public int lv;
    public int training_limit; // replaces that of lower levels; the other numbers add up
    public string[]? buff_effect;
    public int member_count;
    public int sub_master;
    public int shop_count;

    /// <summary>How many kinds of things it adds.</summary>
    public int GetEffectCount() => new[] { member_count, sub_master, shop_count }.Count(static added => added > 0);

    public bool Deserialize(JSON_GuildFacilityEffectParam? json)
    {
        if (json == null) return false;
        lv = json.lv;
        training_limit = json.training_limit;
        buff_effect = json.buff is { Length: > 0 } buffs ? [.. buffs] : null;
        member_count = json.mem_cnt;
        sub_master = json.sub_mas;
        shop_count = json.shop_cnt;
        return true;
    }
}
