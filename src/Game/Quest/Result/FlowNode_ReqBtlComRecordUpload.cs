/*
 * Sends the record of a won battle to the server and turns the outcome into an output pin. Offline
 * it reports success without sending. Two refusals, the upload limit and maintenance, have pins of
 * their own, and every other error goes to OnRetry. Success also marks the upload as finished in
 * GlobalVars.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Shows others with which party the quest was won.</summary>
[NodeType("System/ReqBtlCom/ReqBtlComRecordUpload")]
[Pin(1, "Request", PinTypes.Input)]
[Pin(100, "Success", PinTypes.Output, 10)]
[Pin(101, "Failed", PinTypes.Output, 11)]
[Pin(102, "クエストクリア編成情報機能メンテナンス中", PinTypes.Output, 12)]
[Pin(103, "クエストクリア編成情報アップロード制限中", PinTypes.Output, 13)]
public class FlowNode_ReqBtlComRecordUpload : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        if (Mode == EConnectMode.Offline) ActivateOutputLinks(100);
        else RequestUpload();
    }

    public override void OnSuccess(WWWResult www)
    {
        if (IsError)
        {
            int pin = ErrCode switch { EErrCode.RecordLimitUpload => 103, EErrCode.BattleRecordMaintenance => 102, _ => 0 };
            if (pin == 0)
            {
                OnRetry();
                return;
            }
            // The request and its error are cleared before the output fires, so that the next node
            // can start its own.
            RemoveAPI();
            ResetError();
            ActivateOutputLinks(pin);
            return;
        }
        GlobalVars.PartyUploadFinished = true;
        RemoveAPI();
        ActivateOutputLinks(100);
    }

    private void RequestUpload()
    {
        var battle = SceneBattle.Instance!.Battle!;
        var record = battle.GetQuestRecord()!;
        // Turns the bits into one number per mission, lowest first: flags 5 with 3 missions give
        // 1, 0, 1.
        int[] missions = [.. Enumerable.Range(0, record.bonusCount).Select(i => record.allBonusFlags >> i & 1)];
        // A quest that is unknown or has no missions counts as having all of them done.
        bool all = GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID) is not { bonusObjective: not null } || !missions.Contains(0);
        int[] achieved = [battle.PlayByManually ? 0 : 1, battle.IsAllAlive() ? 1 : 0, all ? 1 : 0];
        ExecRequest(new ReqBtlComRecordUpload(
            GameManager.Instance.Player.FUID, battle.BtlID, achieved, 0, BtlResultTypes.Win, record.drops, record.item_steals, record.gold_steals, missions,
            record.used_items, ResponseCallback));
    }
}
