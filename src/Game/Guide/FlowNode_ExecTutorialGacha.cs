using System.Collections;
using static VIDA.Network;

namespace VIDA;

/// <summary>Draws for the first summon as often as the player likes, or keeps the last draw.</summary>
[NodeType("Gacha/ExecTutorialGacha")]
[Pin(PIN_IN_DRAW, "Request", PinTypes.Input)]
[Pin(PIN_IN_KEEP, "Request(チュートリアル引き直し確定)", PinTypes.Input)]
[Pin(PIN_OUT_DRAWN, "Success", PinTypes.Output)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output)]
[Pin(PIN_OUT_KEPT, "Success(引き直し確定)", PinTypes.Output)]
[Pin(PIN_OUT_PENDING, "Pending(保留中の召喚がある)", PinTypes.Output)]
public class FlowNode_ExecTutorialGacha : RequestNode<Json_GachaResult>
{
    public const int PIN_IN_DRAW = 0, PIN_IN_KEEP = 1, PIN_OUT_DRAWN = 10, PIN_OUT_FAILED = 11, PIN_OUT_KEPT = 12, PIN_OUT_PENDING = 13;

    public string TutorialGachaID = "";

    private List<GachaDropData> drops = [];

    public enum ExecType : byte
    {
        NONE = 0,
        DEFAULT = 1,
        DECISION = 2,
    }

    public override void OnActivate(int pinID)
    {
        if (Enabled || pinID is not (PIN_IN_DRAW or PIN_IN_KEEP)) return;
        if (pinID == PIN_IN_DRAW && FlowNode_Variable.Get(GachaResultData.PendingVariable) == "1")
        {
            FlowNode_Variable.Set(GachaResultData.PendingVariable, "");
            ActivateOutputLinks(PIN_OUT_PENDING);
            return;
        }
        if (TutorialGachaID == "")
        {
            DebugUtility.LogError("チュートリアル召喚で使用したいIDが指定されていません");
            return;
        }
        Send(() => new ReqGachaExec(TutorialGachaID, ResponseCallback, 0, 0, pinID, 0, 0), pinID == PIN_IN_KEEP ? PIN_OUT_KEPT : PIN_OUT_DRAWN);
    }

    protected override void Take(Json_GachaResult body)
    {
        Hub.Deserialize(body);
        drops = GachaDropData.ReadAll(body.add);
        var receipt = new GachaReceiptData();
        receipt.Deserialize(body.receipt);
        GachaResultData.Init(drops, null, null, null, receipt, false, body.is_pending, body.rest);
        if (Outcome != PIN_OUT_DRAWN || drops.Count > 0) return;
        DebugUtility.LogError("召喚結果が存在しません");
        Outcome = PIN_OUT_FAILED;
    }

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.GachaLimitCntOver => Leave(PIN_OUT_KEPT), // whoever has had this summon has kept its result
        EErrCode.NoGacha => OnFailed,
        _ => Refuse,
    };

    protected override void Done(int pin)
    {
        if (pin == PIN_OUT_KEPT) JoinParty();
        if (pin == PIN_OUT_DRAWN) StartTask(Fetch(drops));
        else base.Done(pin);
    }

    /// <summary>Whoever has been welcomed takes the first free place, which is in reserve.</summary>
    private void JoinParty()
    {
        var party = Player.FindPartyOfType(PlayerPartyTypes.Normal)!;
        int place = Enumerable.Range(0, party.MAX_UNIT).FirstOrDefault(i => party.GetUnitUniqueID(i) == 0, -1);
        if (place < 0 || Player.FindUnitDataByUnitID(drops.FirstOrDefault()?.unit?.iname) is not { } newcomer) return;
        party.SetUnitUniqueID(place, newcomer.UniqueID);
        PlayerData.KeepFirstTeams(party, isFormed: false);
    }

    private IEnumerator Fetch(List<GachaDropData> drops)
    {
        yield return GachaDownloads.Of(drops);
        bool failed = AssetDownloader.HasError;
        if (failed) AssetDownloader.Reset();
        Finish(failed ? PIN_OUT_FAILED : PIN_OUT_DRAWN);
    }
}

/// <summary>Reports how often the player drew again, and who came.</summary>
[Pin(PIN_IN_REDRAW, "OnRedrawGacha", PinTypes.Input)]
[Pin(PIN_IN_ACCEPTED, "OnGachaAccepted", PinTypes.Input)]
public class FlowNode_AnalyticsTrackerTutorialGacha : FlowNode
{
    public const int PIN_IN_REDRAW = 0, PIN_IN_ACCEPTED = 1;

    private int _gachaRedrawCount;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_REDRAW) DebugUtility.Log($"[Analytics] RedrawCount{++_gachaRedrawCount}");
        if (pinID != PIN_IN_ACCEPTED) return;
        var drop = GachaResultData.drops.FirstOrDefault();
        if (drop is null) DebugUtility.LogError("[Analytics] Unable to get info on tutorial gacha unit --> Summon result does not exist");
        AnalyticsManager.TrackAnalyticsEventGachaRedrawCount(_gachaRedrawCount);
        AnalyticsManager.TrackAnalyticsEventGachaFinalDraw(drop?.unit?.name?.ToLowerInvariant() ?? "");
    }
}
