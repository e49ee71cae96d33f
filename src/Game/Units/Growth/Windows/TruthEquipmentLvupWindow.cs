namespace VIDA;

/// <summary>Shows what the next level of a unit's own equipment takes, before the player agrees.</summary>
public class TruthEquipmentLvupWindow : Popup
{
    public GrowthRow m_ListItemTemplate;
    public Label m_Zenny;

    /// <summary>The price, unless it is free.</summary>
    public GameObject m_NeedZennyObj;

    /// <summary>Tell what is short; gold before materials.</summary>
    public GameObject m_CautionZenny, m_CautionItem;
    public VIDA_Button m_LvupButton;

    protected TruthEquipmentData m_CurrentTruthEquipmentData;
    protected eVerifyCanLvupResult m_VerifyCanLvupResult;

    protected enum eVerifyCanLvupResult
    {
        OK = 0,
        NotEnoughZenny = 1,
        NotEnoughItem = 2,
        OtherError = 3,
    }

    /// <summary>By how many levels it is to rise.</summary>
    protected virtual int AddLevel => 1;

    /// <param name="onDecide">Gets the number of levels.</param>
    public void Initialize(UnitData unit, Action<int> onDecide)
    {
        m_CurrentTruthEquipmentData = unit.TruthEquipmentData!;
        Refresh(1);
        BindClosing(m_LvupButton, () => onDecide(AddLevel));
    }

    protected virtual void Refresh(int levels)
    {
        int gold = 0;
        Dictionary<string, int>? items = null;
        m_CurrentTruthEquipmentData.GetNextLvRecipe(ref gold, ref items, levels);
        m_ListItemTemplate.Repeat(items ?? [], static (row, item) =>
        {
            DataSource.Bind(row.GameObject, new CostData(item.Value, Hub.Player.GetItemAmount(item.Key)));
            row.ShowNeed(Hub.MasterParam.GetItemParam(item.Key)!, item.Value);
        });
        m_Zenny.Text = Written.Number(gold);
        m_NeedZennyObj.SetActive(gold > 0);
        m_VerifyCanLvupResult = VerifyCanLvup(levels);
        m_LvupButton.Interactable = m_VerifyCanLvupResult == eVerifyCanLvupResult.OK;
        RefreshCautionEnable();
    }

    protected virtual void RefreshCautionEnable()
    {
        m_CautionZenny.SetActive(m_VerifyCanLvupResult == eVerifyCanLvupResult.NotEnoughZenny);
        m_CautionItem.SetActive(m_VerifyCanLvupResult == eVerifyCanLvupResult.NotEnoughItem);
    }

    private eVerifyCanLvupResult VerifyCanLvup(int levels)
    {
        m_CurrentTruthEquipmentData.CanLvup(out var lack, levels);
        return !lack.HasError() ? eVerifyCanLvupResult.OK
            : lack.Contains(eTruthEquipmentCanLvupError.NotEnoughZenny) ? eVerifyCanLvupResult.NotEnoughZenny
            : lack.Contains(eTruthEquipmentCanLvupError.NotEnoughItem) ? eVerifyCanLvupResult.NotEnoughItem
            : eVerifyCanLvupResult.OtherError;
    }

    /// <summary>For parts of a row that tell what a level takes of one thing.</summary>
    public sealed record CostData(long NeedNum, long HaveNum)
    {
        public bool HaveEnougthItems => HaveNum >= NeedNum;
    }
}

/// <summary>The same for several levels at once.</summary>
public class TruthEquipmentLvupWindow2 : TruthEquipmentLvupWindow
{
    public CountSlider LevelSlider;
    public Label SelectLevelText;

    /// <summary>For a level that the player can pay for, and one that is out of reach.</summary>
    public Color EnoughColor = Color.White, ShortColor = Color.White;

    protected override int AddLevel => LevelSlider.Value;

    protected override void Awake()
    {
        base.Awake();
        LevelSlider.OnChange = Refresh;
    }

    protected override void Refresh(int levels)
    {
        int most = m_CurrentTruthEquipmentData.Param!.MaxLv - m_CurrentTruthEquipmentData.Lv;
        LevelSlider.Show(levels = Math.Clamp(levels, 1, most), most, least: 1);
        SelectLevelText.Text = LocalizedText.Get("sys.UE_HEIRLOOM_LEVEL", m_CurrentTruthEquipmentData.Lv + levels, m_CurrentTruthEquipmentData.Param.MaxLv);
        base.Refresh(levels);
    }

    protected override void RefreshCautionEnable()
    {
        base.RefreshCautionEnable();
        SelectLevelText.Color = m_VerifyCanLvupResult == eVerifyCanLvupResult.OK ? EnoughColor : ShortColor;
    }
}
