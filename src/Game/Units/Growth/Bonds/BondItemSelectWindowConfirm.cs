namespace VIDA;

/// <summary>All that a bond's next level takes, before the player agrees.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input)]
[Pin(PIN_OUTPUT_OK, "決定", PinTypes.Output)]
public class BondItemSelectWindowConfirm : ItemStacksWindow
{
    public const string PATH = "UI/Bond/BondItemSelectConfirm";
    public const int PIN_INPUT_INIT = 1, PIN_OUTPUT_OK = 111;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT) Initialize();
    }

    /// <summary>Several friends may take the same thing, which is then listed once.</summary>
    private void Initialize()
    {
        var chosen = BondItemSelectWindow.Instance!;
        var pieces = chosen.BondLvUpMaterials.SelectMany(static friend => friend.mats).Select(static piece => (piece.iname, piece.num));
        Show(pieces.Concat(chosen.NeedItems).Select(static stack => (Master.GetItemParam(stack.Item1)!, stack.Item2)), () => Fire(PIN_OUTPUT_OK));
    }
}
