using static VIDA.Network;
using static VIDA.PinTypes;

namespace VIDA;

public partial class ReqMultiRank(string quest) : WebAPI("btl/usedunit", ("iname", quest));

/// <summary>Asks whom players take along into the chosen quest.</summary>
[Pin(PIN_IN_REQUEST, "Request", Input), Pin(PIN_OUT_SUCCESS, "Finish", Output), Pin(PIN_OUT_ERROR, "Error", Output)]
public class FlowNode_MultiUnitRank : RequestNode<ReqMultiRank.Json_MultiRank>
{
    public const int PIN_IN_REQUEST = 100, PIN_OUT_SUCCESS = 200, PIN_OUT_ERROR = 201;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI Ask() => new ReqMultiRank(GlobalVars.SelectedQuestID ?? "");

    protected override void Take(ReqMultiRank.Json_MultiRank body) => Hub.Deserialize(body);

    protected override Action On(EErrCode code) => Leave(PIN_OUT_ERROR);
}

/// <summary>Shows them, the most frequent first.</summary>
[Pin(1, "Refresh", Input)]
public class MultiPlayUnitRank : Screen
{
    public UsageRateRankingItem? ItemTemplate;

    /// <summary>Shown as long as there is nobody to show.</summary>
    public GameObject? NotDataObj;

    public override void Activated(int pinID)
    {
        GameUtility.SetGameObjectActive(NotDataObj, Hub.MultiUnitRank.Count == 0);
        ItemTemplate.Repeat(Hub.MultiUnitRank.Index(), static (row, place) =>
            row.Refresh(place.Index + 1, new RankingUnitData { unit_iname = place.Item.unit, job_iname = place.Item.job }));
    }
}
