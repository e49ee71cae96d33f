/*
 * Sends the finished battle's party record to the server. Ask builds the request from the scene's
 * battle, Take notes the success in GlobalVars, and On gives the upload limit and maintenance
 * their own exits while other errors go to Refuse. AchievedIn sums up the battle for others to
 * see.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Shows others with which party the quest was won.</summary>
[NodeType("System/ReqBtlCom/ReqBtlComRecordUpload")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 11)]
[Pin(PIN_OUT_MAINTENANCE, "クエストクリア編成情報機能メンテナンス中", PinTypes.Output, 12)]
[Pin(PIN_OUT_UPLOAD_LIMIT, "クエストクリア編成情報アップロード制限中", PinTypes.Output, 13)]
public class FlowNode_ReqBtlComRecordUpload : RequestNode<object>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 100, PIN_OUT_FAILED = 101, PIN_OUT_MAINTENANCE = 102, PIN_OUT_UPLOAD_LIMIT = 103;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI Ask()
    {
        // Scene, battle and record must still be there: the marks silence the compiler and check
        // nothing at run time.
        var battle = SceneBattle.Instance!.Battle!;
        var record = battle.GetQuestRecord()!;
        // One number per mission, lowest bit first: with three missions, flags 0b101 become 1, 0,
        // 1.
        int[] missions = [.. Enumerable.Range(0, record.bonusCount).Select(i => record.allBonusFlags >> i & 1)];
        return new ReqBtlComRecordUpload(
            Player.FUID, battle.BtlID, AchievedIn(battle), 0, BtlResultTypes.Win, record.drops, record.item_steals, record.gold_steals, missions,
            record.used_items, ResponseCallback);
    }

    protected override void Take(object body) => GlobalVars.PartyUploadFinished = true;

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.RecordLimitUpload => Leave(PIN_OUT_UPLOAD_LIMIT),
        EErrCode.BattleRecordMaintenance => Leave(PIN_OUT_MAINTENANCE),
        _ => Refuse,
    };

    /// <summary>What others see beside the party: 1 if the machine won it alone, if nobody fell, and if each of the quest's missions was fulfilled.</summary>
    internal static int[] AchievedIn(BattleCore battle)
    {
        var record = battle.GetQuestRecord()!;
        // A quest without missions counts as fulfilled, since All is true for an empty range.
        bool all = Enumerable.Range(0, record.bonusCount).All(i => (record.allBonusFlags >> i & 1) != 0);
        return [battle.PlayByManually ? 0 : 1, battle.IsAllAlive() ? 1 : 0, all ? 1 : 0];
    }
}
