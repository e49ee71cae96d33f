/*
 * Sends the chosen missions as a claim and takes over what the server pays. OnActivate gets the
 * states from BeginClaim and sends them; OnSuccess sorts out refusals and errors, and on payment
 * shows the summary and ends the claim. The static Deserialize handles cards among the rewards.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Claims the chosen missions with the request that also reports them.</summary>
[NodeType("Trophy/ReqUpdateTrophy", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public partial class FlowNode_ReqUpdateTrophy : FlowNode_MissionClaim
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        var states = BeginClaim();
        ExecRequest(new ReqUpdateTrophy(states, ResponseCallback, true, SerializeCompressMethod));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        // The node may have been destroyed while waiting; then only the request is removed.
        if (!this)
        {
            Network.RemoveAPI();
            return;
        }
        var paid = ReadBody(www, static (MP_TrophyPlayerDataAllResponse answer) => answer.body);
        // This error is kept from the retry when the answer is not compressed; without a payment
        // it ends in OnFailed.
        bool isHopeless = Network.ErrCode == Network.EErrCode.TrophyStarMission_Future && !IsJsonSerializeCompressSelected(SerializeCompressMethod);
        if (IsRefused) OnBack();
        else if (Network.IsError && !isHopeless) OnRetry();
        else if (paid == null) OnFailed();
        else if (TakePayment(paid))
        {
            BindSummary();
            // Opens the page of the first objective that has one.
            MissionLinks.Open(Objectives.Select(PageOf).FirstOrDefault(static page => page != null));
            EndClaim(1);
        }
    }

    /// <summary>Notes cards that came with a reward, and the units that they bring.</summary>
    public static void Deserialize(Json_TrophyConceptCards? cards)
    {
        if (cards == null) return;
        var reward = GlobalVars.LastReward.Get();
        // Cards in mail mark the reward as over the limit, while direct ones make the player's
        // card data stale.
        if (cards.mail is { Length: > 0 } && reward != null) reward.IsOverLimit = true;
        if (cards.direct is { Length: > 0 }) Hub.Player.OnDirtyConceptCardData();
        foreach (var card in (cards.mail ?? []).Concat(cards.direct ?? []).Where(static card => !string.IsNullOrEmpty(card.unit)))
        {
            // Without a LastReward the unit is still queued for presentation.
            reward?.AddReward(Hub.MasterParam.GetItemParam(card.unit), 1);
            FlowNode_ConceptCardGetUnit.AddConceptCardData(ConceptCardData.CreateConceptCardDataForDisplay(card.iname));
        }
    }
}
