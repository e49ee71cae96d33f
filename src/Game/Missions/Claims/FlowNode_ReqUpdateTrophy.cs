/*
 * Claims missions with ReqUpdateTrophy: Take passes the whole answer to TakePayment, binds the
 * summary and opens one web page. The static Deserialize stands apart from that flow; it adds what
 * cards bring to the reward in GlobalVars.LastReward, so that reward has to be set before the
 * call.
 */
namespace VIDA;

/// <summary>Claims the chosen missions with the request that also reports them.</summary>
[NodeType("Trophy/ReqUpdateTrophy", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public partial class FlowNode_ReqUpdateTrophy : FlowNode_MissionClaim<Json_TrophyPlayerDataAll>
{
    protected override WebAPI Ask() => new ReqUpdateTrophy(BeginClaim(), ResponseCallback, true, Packed);

    protected override void Take(Json_TrophyPlayerDataAll paid)
    {
        TakePayment(paid);
        BindSummary();
        // Objectives are tried in order until one has a page; the rest are ignored.
        MissionLinks.Open(Objectives.Select(PageOf).FirstOrDefault(static page => page != null));
    }

    protected override Action On(Network.EErrCode code) => code == Network.EErrCode.TrophyStarMission_Future ? OnFailed : base.On(code);

    /// <summary>Notes cards that came with a reward, and the units that they bring.</summary>
    public static void Deserialize(Json_TrophyConceptCards? cards)
    {
        if (cards == null) return;
        var reward = GlobalVars.LastReward.Get();
        if (cards.mail is { Length: > 0 } && reward != null) reward.IsOverLimit = true;
        if (cards.direct is { Length: > 0 }) Hub.Player.OnDirtyConceptCardData();
        // Either list may be missing. Without a last reward the unit isn't added to one, but its
        // card is still passed on for display.
        foreach (var card in (cards.mail ?? []).Concat(cards.direct ?? []).Where(static card => !string.IsNullOrEmpty(card.unit)))
        {
            reward?.AddReward(Hub.MasterParam.GetItemParam(card.unit), 1);
            FlowNode_ConceptCardGetUnit.AddConceptCardData(ConceptCardData.CreateConceptCardDataForDisplay(card.iname));
        }
    }
}
