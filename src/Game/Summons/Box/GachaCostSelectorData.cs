using static VIDA.Showing;

namespace VIDA;

/// <summary>How often the player can draw from a box now, what each draw costs, and the words around the choice.</summary>
public class GachaCostSelectorData(BoxGachaManager.BoxGachaStatus box)
{
    /// <summary>The most that can be drawn at once.</summary>
    public int max => BoxGachaManager.SELECT_MAX;

    /// <summary>The same with what is left in the box, and what the player can pay.</summary>
    public int fix_max { get; } = Math.Max(box.CalcMaxExec(BoxGachaManager.SELECT_MAX), 1);

    /// <summary>What the draws are paid with.</summary>
    public ItemData? item { get; } = PlayerNow.FindItemDataByItemID(box.CostIname);

    public int init_select_value => Math.Clamp(box.LastSelectedValue, 1, fix_max);

    public int consume_num => box.CostValue;

    public string title_name => Words("sys.BOXGACHA_TITLE");

    public string cost_index_text => Words("sys.BOXGACHA_COST_INDEX_TEXT");

    public string confirm_text => Words("sys.BOXGACHA_CONFIRM_TEXT", item?.Param?.name ?? "");

    public string caution_text => Words("sys.BOXGACHA_CAUTION_TEXT", max);
}
