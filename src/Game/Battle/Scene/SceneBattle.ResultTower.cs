namespace VIDA;

// The ends of battles that leave wounds behind: a tower's floor, and a world boss.
public partial class SceneBattle
{
    private void SubmitWorldRaidResultCallback(WWWResult www)
    {
        if (!Network.IsError) GameManager.Instance.RecentWorldRaidBtlEndParam = FlowNode_Network.ReadBody<ReqWorldRaidBtlEnd.Response>(www);
        SubmitResultCallback(www);
    }

    private void SubmitTowerResultCallback(WWWResult www)
    {
        if (FlowNode_Network.HasCommonError(www) || TowerErrorHandle.Error()) return;
        if (FlowNode_Network.ReadBody<Json_TowerBtlResult>(www) is { } json)
        {
            var climb = GameManager.Instance.TowerResuponse;
            climb.Deserialize(json.pdeck);
            climb.Deserialize(json.ranking);
            (climb.arrived_num, climb.clear) = (json.arrived_num, json.clear);
            if (mCurrentQuest!.HasMission())
                foreach (var (i, value) in (Core.GetQuestRecord()!.takeoverProgressList ?? []).Index()) mCurrentQuest.SetMissionValue(i, value);
        }
        SubmitResultCallback(www);
    }
}
