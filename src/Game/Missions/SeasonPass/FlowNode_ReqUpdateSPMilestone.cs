namespace VIDA;

/// <summary>Claims the chosen milestone of the season.</summary>
[NodeType("SeasonPass/ReqUpdateMilestone", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public partial class FlowNode_ReqUpdateSPMilestone : RequestNode<Json_TrophyPlayerDataAll>
{
    private SeasonPassMilestone mMilestone = new();

    protected override WebAPI? Ask()
    {
        if (Hub.GetSPMilestone(GlobalVars.SelectedMilestone) is not { } milestone) return null;
        mMilestone = milestone;
        GlobalVars.PlayerExpOld.Set(Player.Exp);
        return new ReqSeasonPassMilestoneClaim(milestone.seasonID, milestone.iname, ResponseCallback);
    }

    protected override void Take(Json_TrophyPlayerDataAll paid)
    {
        MissionClaims.Take(paid.player, paid.items, paid.units);
        FlowNode_ReqUpdateTrophy.Deserialize(paid.concept_cards);
        MissionClaims.CountRewards(mMilestone.ToTrophyParam());
        mMilestone.Claim();
        Player.OnSeasonTaskClaim();
        Player.SeasonPassData?.SetDataDirty();
        Player.SeasonPassData?.ClaimMilestone();
    }
}
