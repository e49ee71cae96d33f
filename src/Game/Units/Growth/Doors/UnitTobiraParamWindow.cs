namespace VIDA;

/// <summary>What the chosen door gives now and once it is wide open, what it still asks for, and its next step.</summary>
public class UnitTobiraParamWindow : Widget
{
    public Label TobiraTitleText, StatusTitle, AdditionalLevelCap;
    public UnitTobiraParamLevel[] TobiraParamIconLevels = [];
    public StatusList Status;
    public UnitTobiraConditionsItem mTobiraConditionsTemplate;
    public GrowthRow MasterBonusTemplate;

    /// <summary>Shown for a closed door, and for an open one.</summary>
    public GameObject mLockedLayout, mUnlockedLayout;

    /// <summary>The door is as wide open as it goes.</summary>
    public GameObject mTobiraMasterEbaleLayout;
    public VIDA_Button TobiraOpenButton, TobiraLevelUpButton;

    /// <summary>On the buttons, while the next step can be taken.</summary>
    public GameObject TobiraOpenHilight, TobiraLevelUpHilight;

    /// <summary>For a closer look at what the door asks for.</summary>
    public VIDA_Button ConditionsButton;

    public void Refresh(UnitData unit, TobiraParam.Category category)
    {
        var door = unit.GetTobiraData(category);
        bool isOpen = door is { IsUnlocked: true }, isMax = door is { IsMaxLv: true };
        TobiraTitleText.Text = TobiraParam.GetCategoryName(category);
        AdditionalLevelCap.Text = LocalizedText.Get("sys.TEXT_UNITAWAKE_RESULT_LV", Master.FixParam.TobiraUnitLvCapBonus);
        foreach (var mark in TobiraParamIconLevels) mark.Refresh(door?.ViewLv ?? 0);
        StatusTitle.Text = LocalizedText.Get(isOpen ? "sys.TOBIRA_GIVES" : "sys.TOBIRA_WILL_GIVE");
        var (add, scale) = (new BaseStatus(), new BaseStatus());
        TobiraUtility.CalcTobiraParameter(unit.UnitID!, category, Math.Max(door?.Lv ?? 0, 1), add, scale);
        Status.SetValues(add, scale, isSecret: !isOpen);
        mLockedLayout.SetActive(!isOpen);
        mUnlockedLayout.SetActive(isOpen);
        mTobiraMasterEbaleLayout.SetActive(isMax);
        TobiraOpenButton.GameObject.SetActive(!isOpen);
        TobiraLevelUpButton.GameObject.SetActive(isOpen && !isMax);
        if (isOpen) UnlockView(unit, category);
        else LockView(unit, category);
    }

    private void LockView(UnitData unit, TobiraParam.Category category)
    {
        mTobiraConditionsTemplate.RepeatFor(unit, category);
        TobiraOpenButton.Interactable = TobiraUtility.IsClearAllToboraConditions(unit, category);
        TobiraOpenHilight.SetActive(TobiraOpenButton.Interactable);
    }

    private void UnlockView(UnitData unit, TobiraParam.Category category)
    {
        MasterBonusTemplate.Repeat(TobiraUtility.BonusOf(unit, category), static (row, bonus) => row.Show(null, bonus.Title, bonus.About));
        TobiraLevelUpHilight.SetActive(TobiraUtility.CanGoOn(unit, category));
    }
}
