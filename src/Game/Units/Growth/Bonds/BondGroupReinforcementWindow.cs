/*
 * Shows the price of the next level and decides where the level-up button leads. Initialized works
 * out the needs once and keeps them: the button reads the two flags, and BondConvertPieceWindow
 * reads mCurrentPieces through Instance. A group that is out of term, shut or without a next level
 * leads to the error pin instead.
 */
namespace VIDA;

/// <summary>What the next level of the chosen bond takes, before the player chooses the shards for it.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input)]
[Pin(PIN_OUTPUT_CONVERT_PIECE, "欠片変換へ", PinTypes.Output)]
[Pin(PIN_OUTPUT_GOTO_LEVELUP, "レベルアップへ", PinTypes.Output)]
[Pin(PIN_OUTPUT_ERROR_GO_HOME, "エラー", PinTypes.Output)]
public class BondGroupReinforcementWindow : Popup
{
    public const string PATH = "UI/Bond/BondReinforcement";
    public const int PIN_INPUT_INIT = 1, PIN_OUTPUT_CONVERT_PIECE = 101, PIN_OUTPUT_GOTO_LEVELUP = 102, PIN_OUTPUT_ERROR_GO_HOME = 110;

    public GrowthRow mContentTemplate;

    /// <summary>The one thing that the level takes besides.</summary>
    public GrowthRow mItemIconObj;
    public Label Gains, mRequireGoldTxt;
    public GameObject mMaterialShortage;
    public VIDA_Button mLevelUpBtn;

    /// <summary>Somebody's own shards are too few, so that others have to stand in for them.</summary>
    private bool mConvertFactor;
    /// <summary>
    /// Covers gold, items and recipe too, not only pieces, as it comes from IsCanLvUpCheck.
    /// </summary>
    private bool mIsSufficientPiece;

    public static BondGroupReinforcementWindow? Instance { get; private set; }

    /// <summary>Whose shards are needed, and how many.</summary>
    public List<BondPieceMatsParam> mCurrentPieces { get; private set; } = [];

    private static BondTop Room => BondTop.Instance!;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT) Initialized();
    }

    protected override void Awake()
    {
        base.Awake();
        Instance = this;
        Bind(mLevelUpBtn, OnClickBranchYesBtn);
    }

    protected override void OnDestroy()
    {
        // Another window may have taken over Instance in its Awake; that one must not be cleared.
        if (ReferenceEquals(Instance, this)) Instance = null;
    }

    private void OnClickBranchYesBtn() => Fire(mIsSufficientPiece && mConvertFactor ? PIN_OUTPUT_CONVERT_PIECE : PIN_OUTPUT_GOTO_LEVELUP);

    private void Initialized()
    {
        // NextLevel is null for a shut bond as well as for a finished one.
        if (Room.SelectBondGroup is not { IsOpenPropperTerm: true } group || group.NextLevel is not { } target)
        {
            Fire(PIN_OUTPUT_ERROR_GO_HOME);
            return;
        }
        Gains.Text = target.Expr;
        mItemIconObj.GameObject.SetActive(!string.IsNullOrEmpty(target.NeedItemIname));
        if (Master.GetItemParam(target.NeedItemIname, false) is { } item) mItemIconObj.ShowNeed(item, target.NeedItemNum);
        mRequireGoldTxt.Text = Written.Number(target.NeedGoldNum);
        mRequireGoldTxt.Color = Player.Gold < target.NeedGoldNum ? mContentTemplate.ShortColor : mContentTemplate.EnoughColor;
        Room.CreateMaterilaList(target, mContentTemplate);
        // Units that the master data does not know are left out, as in IsLevelUpMaterialEnough;
        // GetUnitParam below relies on it.
        mCurrentPieces = (target.GetBondPieceParam?.Materials ?? []).FindAll(static need => Master.ContainsUnitID(need.UnitIname));
        mConvertFactor = mCurrentPieces.Exists(static need => Player.GetItemAmount(Master.GetUnitParam(need.UnitIname).piece, noCap: true) < need.Num);
        // The target is the next level, so passing its number finds the same level as passing 0
        // would.
        mIsSufficientPiece = group.IsCanLvUpCheck(target.Level);
        mMaterialShortage.SetActive(!mIsSufficientPiece);
        mLevelUpBtn.Interactable = mIsSufficientPiece;
    }
}
