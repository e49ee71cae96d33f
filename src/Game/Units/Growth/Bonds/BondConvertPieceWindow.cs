/*
 * Lists, friend by friend, the items that stand in for missing shards. On its input pin it takes
 * the needs from the open BondGroupReinforcementWindow and lets BondData.ChoosePieces spread the
 * player's stock over them again.
 */
namespace VIDA;

/// <summary>Says for which friends something else than their own shards has to be given.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input)]
[Pin(PIN_OUTPUT_ERROR_GO_HOME, "エラー", PinTypes.Output)]
public class BondConvertPieceWindow : Popup
{
    public const string PATH = "UI/Bond/BondConvertPiece";
    public const int PIN_INPUT_INIT = 1, PIN_OUTPUT_ERROR_GO_HOME = 110;

    public CommonConvertItem mContentTemplate;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT) Initialize();
    }

    private void Initialize()
    {
        // Needs the reinforcement window to be alive, as its Instance is read without a check.
        var chosen = BondData.ChoosePieces(BondGroupReinforcementWindow.Instance!.mCurrentPieces, out bool isEnough);
        if (!isEnough)
        {
            DebugUtility.LogError("BondConvertPieceWindow => Initialize() : 素材がそもそも足りないのに来た");
            Fire(PIN_OUTPUT_ERROR_GO_HOME);
            return;
        }
        mContentTemplate.Repeat(
            from friend in chosen
            from piece in friend.mats.Skip(1)
            where piece.num > 0
            select (Own: friend.mats[0].iname, StandIn: piece),
            static (line, row) => line.Show(Master.GetItemParam(row.Own)!, row.StandIn.num / row.StandIn.rate, Master.GetItemParam(row.StandIn.iname)!, row.StandIn.num));
    }
}
