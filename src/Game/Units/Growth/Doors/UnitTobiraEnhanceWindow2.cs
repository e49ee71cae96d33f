/*
 * Lets the player pick how many levels to raise an open door and shows the price and gain of that
 * choice. Initialize takes the unit and door, and each move of the slider sets mTargetLevel and
 * runs Refresh, which works out cost, marks, status and the shortfall in mSubPieces. Decide puts
 * the number of levels into GlobalVars, asks for a confirmation if other shards must fill a gap,
 * then closes and calls OnCallback.
 */
namespace VIDA;

/// <summary>Opens a door further, by one level or by several at once.</summary>
public class UnitTobiraEnhanceWindow2 : MaterialWindow
{
    public const string PATH = "UI/UnitTobiraEnhanceWindow";

    public ImageArray TobiraIcons;
    public Label TitleText, MessageText;
    public CountSlider Levels;
    public UnitTobiraParamLevel[] mLevelIcons = [];
    public StatusList Status;

    private UnitData mCurrentUnit;
    private TobiraData mCurrentTobira;
    private int mTargetLevel;
    private int mSubPieces;

    public Action? OnCallback { get; set; }

    private TobiraParam.Category Category => mCurrentTobira.Param!.TobiraCategory;

    /// <summary>
    /// The door must be below the level cap: at the cap, the lower bound of the Clamp in the
    /// slider's handler would exceed the upper one, and Clamp throws.
    /// </summary>
    public void Initialize(UnitData unit, TobiraData tobira)
    {
        (mCurrentUnit, mCurrentTobira, mTargetLevel) = (unit, tobira, tobira.Lv + 1);
        TitleText.Text = LocalizedText.Get("sys.TOBIRA_ENHANCE_ITEM_BTN_ENHANCE_TITLE", TobiraParam.GetCategoryName(Category));
        MessageText.Text = LocalizedText.Get("sys.TOBIRA_ENHANCE_ITEM_BTN_ENHANCE_MESSAGE", TobiraParam.GetCategoryName(Category));
        TobiraIcons.ImageIndex = (int)Category - 1;
        Levels.OnChange = count =>
        {
            // The slider counts levels as players see them, one lower than stored, so a count of 3
            // means a target of 4. The target stays at least one level above the present one.
            mTargetLevel = Math.Clamp(count + 1, mCurrentTobira.Lv + 1, Master.FixParam.TobiraLvCap);
            Refresh();
        };
        Refresh();
    }

    /// <summary>A unit's shards of the second kind make up for what its own lack.</summary>
    protected override int Stock(ItemParam item) => base.Stock(item)
        + (item.iname == mCurrentUnit.UnitParam.piece && !string.IsNullOrEmpty(mCurrentUnit.UnitParam.subPiece) ? Player.GetItemAmount(mCurrentUnit.UnitParam.subPiece) : 0);

    protected override void Decide()
    {
        // Set before either branch, since Go may run only later, from the confirmation. From level
        // 2 to a target of 5 this is 3.
        GlobalVars.SelectedUnitDoorLevelUpCount.Set(mTargetLevel - mCurrentTobira.Lv);
        if (mSubPieces == 0) Go();
        else Open<UnitTobiraCommonItemConfirmWindow>(UnitTobiraCommonItemConfirmWindow.PATH, this)?.Initialize(mCurrentUnit, mSubPieces, Go);

        void Go()
        {
            Close();
            OnCallback?.Invoke();
        }
    }

    private void Refresh()
    {
        var (gold, materials) = TobiraUtility.CostOf(mCurrentUnit, Category, mCurrentTobira.Lv, mTargetLevel);
        ShowCost(gold, materials);
        string piece = mCurrentUnit.UnitParam.piece;
        // What the unit's own shards fail to cover: 50 needed and 30 owned leaves 20, while 60
        // owned gives 0. Decide relies on this number, so it must follow each change of target.
        mSubPieces = Math.Max(0, materials.FirstOrDefault(need => need.Item.iname == piece).Num - Player.GetItemAmount(piece));
        Levels.Show(mTargetLevel - 1, Master.FixParam.TobiraLvCap - 1, least: mCurrentTobira.Lv);
        // The marks count in visible levels too, hence ViewLv and the target less one.
        foreach (var mark in mLevelIcons) mark.LevelUp(mCurrentTobira.ViewLv, mTargetLevel - 1);
        var (add, scale) = (new BaseStatus(), new BaseStatus());
        TobiraUtility.CalcTobiraParameter(mCurrentUnit.UnitID!, Category, mTargetLevel, add, scale);
        Status.SetValues(add, scale);
    }
}
