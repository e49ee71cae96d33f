/*
 * Shows one rune and turns the pins of its buttons into calls on the manager given to Setup. Setup
 * must come first; CloseSelf clears the rune, and while there is none, Refresh and Activated do
 * nothing. To equip or unequip, the card first tells the manager what is wanted and then fires pin
 * 20, which lets the graph go on.
 */
namespace VIDA;

/// <summary>A card about one rune, with what can be done to it. One shows what the unit wears, the other what it could wear.</summary>
[Pin(10, "Strengthen", PinTypes.Input)]
[Pin(11, "Equip", PinTypes.Input)]
[Pin(12, "Unequip", PinTypes.Input)]
[Pin(13, "Awaken", PinTypes.Input)]
[Pin(14, "Change the values", PinTypes.Input)]
[Pin(20, "Ask", PinTypes.Output)]
[Pin(100, "Others are worn", PinTypes.Input)]
[Pin(101, "Favourites changed", PinTypes.Input)]
public class RuneEquipWindow : Screen
{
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
        // The favourite request gets its rune now, so that it is ready before the player can press
        // anything.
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
        // A card may have no equip button. A rune without data compares null with false, which is
        // not equal, so the button is disabled then too.
        mEquipButton.OrNull()?.Interactable = rune.Rune?.IsUsedInGvG == false;
        // Just one of the two buttons shows. A rune due to awaken that cannot yet do so still
        // shows the awaken button, but disabled.
        mEnhanceButton.GameObject.SetActive(!rune.IsEvoNext);
        mEvoButton.GameObject.SetActive(rune.IsEvoNext);
        mEvoButton.Interactable = rune.IsCanEvo;
    }

    public override void Activated(int pinID)
    {
        if (RuneData is not { } rune) return;
        switch (pinID)
        {
            case 10:
                mRuneManager!.OpenOnlyRuneEnhanceWindow(rune);
                break;
            case 11:
                Equip(rune);
                break;
            case 12:
                RuneUnequip(rune);
                break;
            case 13:
                mRuneManager!.OpenOnlyRuneEvoWindow(rune);
                break;
            case 14:
                mRuneManager!.OpenRuneResetStatusWindow(rune);
                break;
            case 100:
                mRuneManager!.RefreshRuneEquipFinished();
                break;
            case 101:
                mRuneManager!.RefreshGrown(rune);
                break;
        }
    }

    /// <summary>Asks before it takes a rune from another unit, or the place of another rune.</summary>
    private void Equip(BindRuneData rune)
    {
        // Another owner is checked first, so at most one question is asked. If the rune is on
        // another unit and the slot here is also full, only the question about the owner appears.
        string? question = rune.GetOwner is { } owner && owner.UnitID != mUnit!.UnitID ? LocalizedText.Get("sys.RUNE_EQUIP_ANOTHER_UNIT_CONFIRM", owner.UnitParam.name)
            : mUnit!.EquipRune(rune.Rune!.Slot) != null ? LocalizedText.Get("sys.RUNE_EQUIP_CONFIRM")
            : null;
        // A free rune for an empty slot goes straight through; otherwise only a yes leads on.
        if (question is null) RuneEquip(rune);
        else UIUtility.ConfirmBox(question, _ => RuneEquip(rune), null);
    }

    private void RuneEquip(BindRuneData rune)
    {
        // Set before the pin fires, since the graph may act on it at once.
        mRuneManager!.SetDoEquipment(rune);
        Fire(20);
    }

    private void RuneUnequip(BindRuneData rune)
    {
        mRuneManager!.SetDoUnEquipment(rune);
        Fire(20);
    }
}
