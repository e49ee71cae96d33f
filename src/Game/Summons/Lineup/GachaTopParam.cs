/*
 * Offers two read-only views of GachaParam. GachaTopParam2 copies one summon when it is made, so
 * later changes to the record's simple fields don't reach it. GachaTopParam keeps the records
 * themselves and builds its arrays again at each access, by way of Each. An index means the same
 * summon in all those arrays, and sort lists the indices in the order of display.
 */
namespace VIDA;

/// <summary>A summon as the lists by kind hold it.</summary>
public class GachaTopParam2(GachaParam gacha)
{
    public readonly string iname = gacha.iname, category = gacha.category, ticket = gacha.ticket_iname, type = "", group = gacha.group;
    public readonly string asset_title = gacha.asset_title, asset_bg = gacha.asset_bg, btext = gacha.btext, confirm = gacha.confirm;
    public readonly int coin = gacha.coin, coin_p = gacha.coin_p, gold = gacha.gold, gold_p, num = gacha.num, ticket_num = gacha.ticket_num;
    public readonly bool step = gacha.step, limit = gacha.limit;
    public readonly int step_num = gacha.step_num, step_index = gacha.step_index, limit_num = gacha.limit_num, limit_stock = gacha.limit_stock;
    /// <summary>
    /// The list itself is shared with the record, not copied.
    /// </summary>
    public readonly List<UnitParam>? units = gacha.units;
}

/// <summary>Up to four summons that share a page.</summary>
public class GachaTopParam(params GachaParam[] gachas)
{
    public const int Slots = 4;

    public string?[] iname => Each(static gacha => gacha.iname);
    public string?[] category => Each(static gacha => gacha.category);
    public int[] coin => Each(static gacha => gacha.coin);
    public int[] gold => Each(static gacha => gacha.gold);
    public int[] coin_p => Each(static gacha => gacha.coin_p);
    public int[] num => Each(static gacha => gacha.num);
    public string?[] ticket => Each(static gacha => gacha.ticket_iname);
    public int[] ticket_num => Each(static gacha => gacha.ticket_num);
    public bool[] step => Each(static gacha => gacha.step);
    public int[] step_num => Each(static gacha => gacha.step_num);
    public int[] step_index => Each(static gacha => gacha.step_index);
    public bool[] limit => Each(static gacha => gacha.limit);
    public int[] limit_num => Each(static gacha => gacha.limit_num);
    public int[] limit_stock => Each(static gacha => gacha.limit_stock);
    public string?[] btext => Each(static gacha => gacha.btext);
    public string?[] confirm => Each(static gacha => gacha.confirm);

    /// <summary>
    /// Units and artwork come from the last summon, the group from the first. At least one summon
    /// is needed, or these throw.
    /// </summary>
    public List<UnitParam>? units => gachas[^1].units;
    public string type => "";
    public string asset_bg => gachas[^1].asset_bg;
    public string asset_title => gachas[^1].asset_title;
    public string group => gachas[0].group;

    /// <summary>The slots in the order in which they show: those for bought gems first.</summary>
    public List<int> sort => [.. Enumerable.Range(0, gachas.Length).Where(IsPaid).Reverse(), .. Enumerable.Range(0, gachas.Length).Where(slot => !IsPaid(slot))];

    /// <summary>
    /// A price of 0 or -1 doesn't count as paid. If slots 0 and 2 of four are paid, sort gives 2,
    /// 0, 1, 3: the paid ones backwards, then the rest forwards.
    /// </summary>
    private bool IsPaid(int slot) => gachas[slot].coin_p >= 1;

    private T[] Each<T>(Func<GachaParam, T> value)
    {
        // Slots without a summon keep the default: null, 0 or false. A 0 there is no price,
        // therefore. A fifth summon would run past the end and throw.
        var slots = new T[Slots];
        foreach (var (i, gacha) in gachas.Index()) slots[i] = value(gacha);
        return slots;
    }
}
