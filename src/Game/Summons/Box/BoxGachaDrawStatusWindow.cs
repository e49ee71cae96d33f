/*
 * Writes the title and allows the reset button from state that is set elsewhere: the list has to
 * be filled before the pin fires, as its step reads 1 until then, and without a current box
 * resetting isn't allowed.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>What is left in the present box.</summary>
[NodeType("UI/BoxGachaDrawStatusWindow", DefaultNodeColor), Pin(InShow, "ラインナップ更新", PinTypes.Input), Pin(Shown, "ラインナップ更新終了", PinTypes.Output)]
public class BoxGachaDrawStatusWindow : FlowNodePersistent
{
    public const int InShow = 100, Shown = 101;

    public BoxGachaLineupListWindow List;
    public Label? ListTitle;
    public Button? ResetBtn;

    public override void OnActivate(int pinID)
    {
        Put(ListTitle, Words("sys.GENESIS_GACHA_CURRENT_TEXT", List.step));
        Allow(ResetBtn, BoxGachaManager.CurrentBoxGachaStatus?.IsReset == true);
        ActivateOutputLinks(Shown);
    }
}
