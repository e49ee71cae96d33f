namespace VIDA;

/// <summary>A card about one rune, with what can be done to it. One shows what the unit wears, the other what it could wear.</summary>
[Pin(INPUT_ENHANCE, "強化", PinTypes.Input)]
[Pin(INPUT_EQUIP, "装備", PinTypes.Input)]
[Pin(INPUT_UNEQUIP, "装備解除", PinTypes.Input)]
[Pin(INPUT_EVO, "覚醒", PinTypes.Input)]
[Pin(INPUT_RESET_STATUS, "ステータス変更", PinTypes.Input)]
[Pin(OUTPUT_EQUIP_START, "装備通信開始", PinTypes.Output)]
[Pin(INPUT_EQUIP_FINISH, "装備通信完了後の描画更新", PinTypes.Input)]
[Pin(INPUT_FAVORITE_FINISH, "お気に入り通信完了後の描画更新", PinTypes.Input)]
public class RuneEquipWindow : Screen
{
    public const int INPUT_ENHANCE = 10, INPUT_EQUIP = 11, INPUT_UNEQUIP = 12, INPUT_EVO = 13, INPUT_RESET_STATUS = 14;
    public const int OUTPUT_EQUIP_START = 20, INPUT_EQUIP_FINISH = 100, INPUT_FAVORITE_FINISH = 101;

    public RuneDrawInfo mRuneDrawInfo;
    public VIDA_Button mEnhanceButton, mEvoButton;
    public VIDA_Button? mEquipButton;
    public FlowNode_ReqRuneFavorite mReqFavoriteNode;
    public GameObject Actions;

    private RuneManager? mRuneManager;
    private UnitData? mUnit;

    /// <summary>The rune on show; none while the card is closed.</summary>
    public BindRuneData? RuneData { get; private set; }

    public void Setup(RuneManager manager, UnitData unit, BindRuneData rune)
    {
        (mRuneManager, mUnit, RuneData) = (manager, unit, rune);
        mReqFavoriteNode.SetRuneData(rune);
        GameObject.SetActive(true);
        Refresh();
    }

    public void CloseSelf()
    {
        RuneData = null;
        GameObject.SetActive(false);
    }

    public void Refresh()
    {
        if (RuneData is not { } rune) return;
        mRuneDrawInfo.SetDrawParam(rune);
        mEquipButton.OrNull()?.Interactable = rune.Rune?.IsUsedInGvG == false;
        mEnhanceButton.GameObject.SetActive(!rune.IsEvoNext);
        mEvoButton.GameObject.SetActive(rune.IsEvoNext);
        mEvoButton.Interactable = rune.IsCanEvo;
    }

    public override void Activated(int pinID)
    {
        if (RuneData is not { } rune) return;
        switch (pinID)
        {
            case INPUT_ENHANCE:
                mRuneManager!.OpenOnlyRuneEnhanceWindow(rune);
                break;
            case INPUT_EQUIP:
                Equip(rune);
                break;
            case INPUT_UNEQUIP:
                RuneUnequip(rune);
                break;
            case INPUT_EVO:
                mRuneManager!.OpenOnlyRuneEvoWindow(rune);
                break;
            case INPUT_RESET_STATUS:
                mRuneManager!.OpenRuneResetStatusWindow(rune);
                break;
            case INPUT_EQUIP_FINISH:
                mRuneManager!.RefreshRuneEquipFinished();
                break;
            case INPUT_FAVORITE_FINISH:
                mRuneManager!.RefreshGrown(rune);
                break;
        }
    }

    /// <summary>Asks before it takes a rune from another unit, or the place of another rune. A rune that the unit wears already stays where it is.</summary>
    private void Equip(BindRuneData rune)
    {
        if (mUnit!.IsEquipRune(rune.iid)) return;
        string? question = rune.GetOwner is { } owner && owner.UnitID != mUnit.UnitID ? LocalizedText.Get("sys.RUNE_EQUIP_ANOTHER_UNIT_CONFIRM", owner.UnitParam.name)
            : mUnit.EquipRune(rune.Rune!.Slot) != null ? LocalizedText.Get("sys.RUNE_EQUIP_CONFIRM")
            : null;
        if (question is null) RuneEquip(rune);
        else UIUtility.ConfirmBox(question, _ => RuneEquip(rune), null);
    }

    private void RuneEquip(BindRuneData rune)
    {
        mRuneManager!.SetDoEquipment(rune);
        Fire(OUTPUT_EQUIP_START);
    }

    private void RuneUnequip(BindRuneData rune)
    {
        mRuneManager!.SetDoUnEquipment(rune);
        Fire(OUTPUT_EQUIP_START);
    }
}
