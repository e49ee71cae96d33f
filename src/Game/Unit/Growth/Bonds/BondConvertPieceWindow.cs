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
        // Shared by all needs, so that an item spent on one friend is no longer there for the
        // next.
        var materials = new Dictionary<string, int>();
        var rows = new List<(string Piece, int Num, string StandIn, int StandIns)>();
        foreach (var need in BondGroupReinforcementWindow.Instance!.mCurrentPieces)
        {
            var mats = need.GetBondLvUpMaterials().mats;
            int left = need.Num;
            BondData.CalcNeedMaterial(mats[0].iname, mats[0].rate, ref left, materials);
            foreach (var piece in mats.Skip(1))
            {
                int before = left;
                BondData.CalcNeedMaterial(piece.iname, piece.rate, ref left, materials);
                if (left < before) rows.Add((mats[0].iname, before - left, piece.iname, (before - left) * piece.rate));
            }
            if (left == 0) continue;
            DebugUtility.LogError("BondConvertPieceWindow => Initialize() : 素材がそもそも足りないのに来た");
            Fire(PIN_OUTPUT_ERROR_GO_HOME);
            return;
        }
        mContentTemplate.Repeat(rows, static (line, row) => line.Show(Master.GetItemParam(row.Piece)!, row.Num, Master.GetItemParam(row.StandIn)!, row.StandIns));
    }
}
