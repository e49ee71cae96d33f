/*
 * Prices a rise of one or several levels for a unit's own equipment and hands the agreed number to
 * the caller. Initialize stores the equipment and calls Refresh, which asks it for the recipe and
 * for whatever is lacking, then fills the rows, the cost and the button. The second class
 * overrides Refresh and AddLevel so that a slider sets the number, and its Awake hooks the slider
 * to that same Refresh.
 */
namespace VIDA;

/// <summary>Shows what the next level of a unit's own equipment takes, before the player agrees.</summary>
public class TruthEquipmentLvupWindow : Popup
{
    public GrowthRow m_ListItemTemplate;
    public Label m_Zenny, m_Caution;
    public VIDA_Button m_LvupButton;

    protected TruthEquipmentData m_CurrentTruthEquipmentData;

    /// <summary>By how many levels it is to rise.</summary>
    protected virtual int AddLevel => 1;

    /// <param name="onDecide">Gets the number of levels.</param>
    public void Initialize(UnitData unit, Action<int> onDecide)
    {
        m_CurrentTruthEquipmentData = unit.TruthEquipmentData!;
        Refresh(1);
        // AddLevel is read when the action runs, not here, so the caller gets the number that the
        // slider has by then.
        BindClosing(m_LvupButton, () => onDecide(AddLevel));
    }

    protected virtual void Refresh(int levels)
    {
        int gold = 0;
        Dictionary<string, int>? items = null;
        m_CurrentTruthEquipmentData.GetNextLvRecipe(ref gold, ref items, levels);
        m_ListItemTemplate.Repeat(items ?? [], static (row, item) => row.ShowNeed(Hub.MasterParam.GetItemParam(item.Key)!, item.Value));
        m_Zenny.Text = Written.Number(gold);
        m_LvupButton.Interactable = m_CurrentTruthEquipmentData.CanLvup(out var lack, levels);
        // Gold is named first when both gold and items are lacking.
        m_Caution.Text = !lack.HasError() ? ""
            : LocalizedText.Get(lack.Contains(eTruthEquipmentCanLvupError.NotEnoughZenny) ? "sys.GOLD_NOT_ENOUGH" : "sys.ITEM_NOT_ENOUGH");
    }
}

/// <summary>The same for several levels at once.</summary>
public class TruthEquipmentLvupWindow2 : TruthEquipmentLvupWindow
{
    public CountSlider LevelSlider;
    public Label SelectLevelText;

    protected override int AddLevel => LevelSlider.Value;

    protected override void Awake()
    {
        base.Awake();
        LevelSlider.OnChange = Refresh;
    }

    protected override void Refresh(int levels)
    {
        // There must be a level left, since Math.Clamp throws when most is below 1. At level 7 of
        // 10 most is 3, so a wish for 5 becomes 3 and the label shows 10 of 10.
        int most = m_CurrentTruthEquipmentData.Param!.MaxLv - m_CurrentTruthEquipmentData.Lv;
        LevelSlider.Show(levels = Math.Clamp(levels, 1, most), most, least: 1);
        SelectLevelText.Text = LocalizedText.Get("sys.UE_HEIRLOOM_LEVEL", m_CurrentTruthEquipmentData.Lv + levels, m_CurrentTruthEquipmentData.Param.MaxLv);
        base.Refresh(levels);
    }
}
