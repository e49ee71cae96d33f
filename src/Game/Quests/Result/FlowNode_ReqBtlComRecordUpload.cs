using static VIDA.Network;

namespace VIDA;

/// <summary>Shows others with which party the quest was won.</summary>
[NodeType("System/ReqBtlCom/ReqBtlComRecordUpload")]
[Pin(1, "Request", PinTypes.Input)]
[Pin(100, "Success", PinTypes.Output, 10)]
[Pin(101, "Failed", PinTypes.Output, 11)]
[Pin(102, "クエストクリア編成情報機能メンテナンス中", PinTypes.Output, 12)]
[Pin(103, "クエストクリア編成情報アップロード制限中", PinTypes.Output, 13)]
public class FlowNode_ReqBtlComRecordUpload : RequestNode<object>
{
    protected override (int Input, int Output) Way => (1, 100);

    protected override WebAPI Ask()
    {
        var battle = SceneBattle.Instance!.Battle!;
        var record = battle.GetQuestRecord()!;
        int[] missions = [.. Enumerable.Range(0, record.bonusCount).Select(i => record.allBonusFlags >> i & 1)];
        return new ReqBtlComRecordUpload(
            Player.FUID, battle.BtlID, AchievedIn(battle), 0, BtlResultTypes.Win, record.drops, record.item_steals, record.gold_steals, missions,
            record.used_items, ResponseCallback);
    }

    protected override void Take(object body) => GlobalVars.PartyUploadFinished = true;

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.RecordLimitUpload => Leave(103),
        EErrCode.BattleRecordMaintenance => Leave(102),
        _ => Refuse,
    };

    /// <summary>What others see beside the party: 1 if the machine won it alone, if nobody fell, and if each of the quest's missions was fulfilled.</summary>
    internal static int[] AchievedIn(BattleCore battle)
    {
        var record = battle.GetQuestRecord()!;
        bool all = Enumerable.Range(0, record.bonusCount).All(i => (record.allBonusFlags >> i & 1) != 0);
        return [battle.PlayByManually ? 0 : 1, battle.IsAllAlive() ? 1 : 0, all ? 1 : 0];
    }
}
