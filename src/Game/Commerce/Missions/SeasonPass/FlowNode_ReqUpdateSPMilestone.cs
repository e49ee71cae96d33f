/*
 * Sends a claim for the milestone selected in GlobalVars and enters what the server pays for it.
 * OnActivate keeps the milestone in mMilestone, so the answer is booked on the one that was asked
 * for even if the selection changes meanwhile. OnSuccess sorts out refusals, errors and missing
 * bodies, and Take books the rest.
 */
namespace VIDA;

/// <summary>Claims the chosen milestone of the season.</summary>
[NodeType("SeasonPass/ReqUpdateMilestone", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public partial class FlowNode_ReqUpdateSPMilestone : FlowNode_Network
{
    private SeasonPassMilestone mMilestone = new();

    private static GameManager Hub => GameManager.Instance;

    public override void OnActivate(int pinID)
    {
        // An enabled node ignores the pin, so a second start cannot replace mMilestone while a
        // claim is under way.
        if (pinID != 0 || Enabled || Hub.GetSPMilestone(GlobalVars.SelectedMilestone) is not { } milestone) return;
        mMilestone = milestone;
        // Saved before the rewards are entered, because they may raise the experience.
        GlobalVars.PlayerExpOld.Set(Hub.Player.Exp);
        ExecRequest(new ReqSeasonPassMilestoneClaim(milestone.seasonID, milestone.iname, ResponseCallback) { serializeCompressMethod = SerializeCompressMethod });
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        if (!this)
        {
            Network.RemoveAPI();
            return;
        }
        var paid = ReadBody(www, static (MP_TrophyPlayerDataAllResponse answer) => answer.body);
        // A refusal must be tested before IsError, or it would be retried like other errors.
        if (FlowNode_MissionClaim.IsRefused) OnBack();
        else if (Network.IsError) OnRetry();
        else if (paid == null) OnFailed();
        else Take(paid);
    }

    private void Take(Json_TrophyPlayerDataAll paid)
    {
        // If entering the rewards throws, the method leaves before the milestone is marked as
        // claimed.
        try
        {
            Hub.TakeRewards(paid.player, paid.items, paid.units);
            FlowNode_ReqUpdateTrophy.Deserialize(paid.concept_cards);
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            OnFailed();
            return;
        }
        Network.RemoveAPI();
        FlowNode_MissionClaim.CountRewards(mMilestone.ToTrophyParam());
        mMilestone.Claim();
        Hub.Player.SeasonPassData?.SetDataDirty();
        Hub.Player.SeasonPassData?.ClaimMilestone();
        Finish(1);
    }
}
