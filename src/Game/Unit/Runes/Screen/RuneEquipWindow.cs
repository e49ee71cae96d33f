namespace VIDA;

/// <summary>A card about one rune, with what can be done to it.</summary>
public class RuneEquipWindow : Component
{
    public RuneDrawInfo mRuneDrawInfo;
    public VIDA_Button mEnhanceButton, mEvoButton, mResetButton, mFavorite;

    /// <summary>A card has one of the two.</summary>
    public VIDA_Button? mEquipButton, mUnEquipButton;

    public FlowNode_ReqRuneFavorite mReqFavoriteNode;

    /// <summary>The row of buttons. Only the chosen rune has one; the other card is there to compare.</summary>
    public GameObject Actions;

    private RuneManager? mRuneManager;
    private BindRuneData mRuneData = new();

    public void Setup(RuneManager manager, BindRuneData? rune, bool isChosen)
    {
        GameObject.SetActive(rune is not null);
        if (rune is null) return;
        (mRuneManager, mRuneData) = (manager, rune);
        mRuneDrawInfo.SetDrawParam(rune);
        mReqFavoriteNode.SetRuneData(rune);
        Actions.SetActive(isChosen);
        mEquipButton.OrNull()?.Interactable = rune.Rune?.IsUsedInGvG == false;
        mEnhanceButton.GameObject.SetActive(!rune.IsEvoNext);
        mEvoButton.GameObject.SetActive(rune.IsEvoNext);
        mEvoButton.Interactable = rune.IsCanEvo;
    }

    protected override void Awake()
    {
        Popup.Bind(mEquipButton, () => mRuneManager!.Equip(mRuneData));
        Popup.Bind(mUnEquipButton, () => mRuneManager!.Unequip(mRuneData));
        Popup.Bind(mEnhanceButton, () => mRuneManager!.OpenOnlyRuneEnhanceWindow(mRuneData));
        Popup.Bind(mEvoButton, () => mRuneManager!.OpenOnlyRuneEvoWindow(mRuneData));
        Popup.Bind(mResetButton, () => mRuneManager!.OpenRuneResetStatusWindow(mRuneData));
        Popup.Bind(mFavorite, () => mReqFavoriteNode.Send(mRuneManager!.Refresh));
    }
}
